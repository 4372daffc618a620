/*
 * Builds a page where a thinking figure stands with a row of three cards, one of which can be
 * chosen, and a judge button.
 */
import { layout } from '../../../core/layout/layout'
import { changing, pictures, row, thinker } from './choices'
import { game, judgeButton, spine, tappingFinger } from './parts'

/**
 * With a pitch of 420, cards of this width have 44 between them.
 */
const CARD = { width: 376, height: 390 }

/** Somebody thinks of one of three pictures. */
export const game_3 = layout({
  pad: () =>
    game(
      'gc2_pic_bj.png',
      [200, 300, 1260, 930],
      ...thinker(changing(spine('pphs_ce_03'), 570, 800, 1.6)),
      row(
        { ...CARD, count: 3, pitch: 420, selCount: 1, shown: 1 },
        pictures(CARD.width, CARD.height),
        tappingFinger(210, 300),
      ),
      judgeButton(),
    ),
})
