/*
 * Lays out a page for choosing a level: a background, a strip with a sideways list between two
 * arrows, and a head with the counters and the way back. The list repeats the single `level` box
 * for its cells, so what is written there is only a starting look, and each cell has to be given
 * its own number, stars and score when it is filled.
 */
import { FULL } from '../../../component/look/page'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { CoverBox } from '../../../runtime/CoverBox'
import { ImageNoCursirRunTime, ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { count } from '../counts'

/**
 * Only for the PNG pictures of this page: main('back') gives "watch_game/main/back.png". The
 * background is a JPG and has its path written out.
 */
const main = (name: string) => `watch_game/main/${name}.png`
/**
 * With this, x and y mean the middle of a part, so it grows and shrinks in place when it is
 * scaled.
 */
const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }

/**
 * One of the three places for a won star, which starts with the `kongxin` picture. The places are
 * 60 apart for a width of 58, and the second is at 134, the middle of a cell 268 wide.
 */
const star = <const N extends string>(name: N, x: number) =>
  image({ var: name, skin: main('kongxin'), x, y: 218, width: 58, height: 58, ...MIDDLE })

/** A level: its number, the stars that were won, and the best score. Small stars lead to it from the one before. */
const level = box(
  { width: 268, height: 350, final: true },
  box({
    var: 'lowLight',
    runtime: QoSkeleton,
    url: 'watch_game/spine/xh.sk',
    curAniName: 'idle',
    bLoop: true,
    x: 134,
    y: 169,
    skeX: 0,
    skeY: 0,
    // The strip cuts nothing off it.
    scaleX: 0.85,
    scaleY: 0.85,
  }),
  image(
    { var: 'star', skin: main('lightStar'), x: -39, y: 156, width: 48, height: 48, ...MIDDLE },
    image({ skin: main('lightStar'), x: -12, y: 38, width: 30, height: 30 }),
    image({ skin: main('lightStar'), x: 30, y: 38, width: 30, height: 30 }),
  ),
  image({ var: 'board', skin: main('level_open'), x: 134, y: 169, width: 236, height: 256, ...MIDDLE }),
  label({ var: 'level', text: '1', x: 134, y: 130, ...MIDDLE, font: FONT, fontSize: 100, color: '#EF713A' }),
  star('h1', 74),
  star('h2', 134),
  star('h3', 194),
  image({ var: 'scoreBoard', skin: main('board'), x: 134, y: 302, width: 200, height: 70, ...MIDDLE }),
  label({ var: 'score', text: '得分:0', x: 134, y: 299, font: FONT, fontSize: 28, color: INK, ...MIDDLE }),
)

/** The levels of the watch games, in a strip along the lower edge. */
export const difficult_select = layout({
  // A cell and its gap take 268 + 78 = 346, so the list's 1580 holds four whole cells and part of
  // a fifth. The small stars of a cell are centred at x = -39, half of that gap to its left, so
  // `spaceX` and that number belong together. Both arrows use the same picture, and `scaleX: -1`
  // turns the right one round.
  pad: () =>
    view(
      FULL,
      box({ var: 'all', runtime: CoverBox }, image({ skin: 'watch_game/main/bg.jpg', ...FULL })),
      image(
        { var: 'boards', skin: main('mask'), left: 0, right: 0, bottom: 0, height: 500 },
        list(
          {
            var: 'levelList',
            centerX: 0,
            bottom: 44,
            width: 1580,
            height: 350,
            direction: 'x',
            repeatY: 1,
            spaceX: 78,
          },
          level,
        ),
        image({
          var: 'btnLeft',
          runtime: ImageNoCursirRunTime,
          skin: main('left'),
          left: 40,
          y: 280,
          width: 130,
          height: 140,
        }),
        image({
          var: 'btnRight',
          runtime: ImageNoCursirRunTime,
          skin: main('left'),
          right: 40,
          y: 280,
          width: 130,
          height: 140,
          scaleX: -1,
        }),
      ),
      box(
        { var: 'boxBtn', ...FULL },
        image({ skin: main('topic'), centerX: 0, top: 24, width: 440, height: 130 }),
        image({
          var: 'btnBack',
          runtime: ImageRunTime,
          skin: main('back'),
          left: 44,
          top: 40,
          width: 150,
          height: 156,
        }),
        image(
          { skin: 'game_res/start_pk/page/count.png', right: 430, top: 58, width: 270, height: 110 },
          ...count('starNum', 'star', ''),
        ),
        image(
          {
            var: 'btnBuy',
            runtime: ImageRunTime,
            skin: 'game_res/start_pk/page/count.png',
            right: 60,
            top: 58,
            width: 330,
            height: 110,
          },
          ...count('ticketNum', 'ticket', ''),
          image({ skin: 'game_res/start_pk/page/plus.png', x: 226, y: 0, width: 104, height: 110 }),
        ),
      ),
    ),
})
