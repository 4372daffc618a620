/*
 * Shows a game's name, a score beside a star, a rank beside a cup, and a button to close. The
 * picture `wei` lies across the rank's row, y 375 to 475 against 350 to 500, so only one of the
 * two can be read at a time.
 */
import { pressable } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { fontClip, image } from '../../../core/layout/makers'
import { popUp } from './parts'

const art = (name: string) => `game_res/start_pk/startimg/${name}.png`
/**
 * Look of both numbers. The sheet has digits only, so a value can hold no sign, point or
 * separator.
 */
const digits = { skin: art('week_digits'), sheet: '0123456789', width: 420, height: 150 } as const

/** Last week's points and place in a game. */
export const week_clearing = layout({
  pad: () =>
    popUp(
      { width: 1040, height: 760, centerY: 50, peeks: 'fox' },
      image({ var: 'imgGameName', skin: art('tc_font_jsdr'), centerX: 0, y: 56, width: 480, height: 100 }),
      image({ skin: art('week_star'), x: 270, y: 180, width: 150, height: 150 }),
      fontClip({ var: 'fcScore', ...digits, x: 460, y: 180 }),
      image({ var: 'imgRank', skin: art('week_cup'), x: 270, y: 350, width: 150, height: 150 }),
      fontClip({ var: 'fcRank', ...digits, x: 460, y: 350 }),
      image({ var: 'wei', skin: art('week_none'), centerX: 0, y: 375, width: 640, height: 100 }),
      pressable('btnSure', '知道了', { colour: 'orange', width: 480, height: 180, centerX: 0, y: 620 }),
    ),
})
