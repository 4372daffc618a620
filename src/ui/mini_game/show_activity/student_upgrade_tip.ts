/*
 * Describes a pop-up that sends the child to the parents: a heading, a request, and a pet with an
 * arrow pointing to a code to scan. Every word and picture is fixed here, so nothing has to be
 * filled in before it is shown.
 */
import { stretched } from '../../../component/look/controls'
import { cross } from '../../../component/look/note'
import { FONT, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { popUp, said } from '../common_win/parts'

/**
 * Takes a bare name, without folder or ending.
 */
const art = (name: string) => `game_res/show_activity/page/${name}.png`

/** The rest of the gift waits in the parents' own app. */
export const student_upgrade_tip = layout({
  // The white card has to come before the code, which lies on it with a margin of 20: 590 + 20 =
  // 610 and 250 - 2 × 20 = 210. The words below share the card's middle, 500 + 215 = 590 + 125 =
  // 715, and start 10 under its lower edge at 556.
  pad: () =>
    popUp(
      { width: 1100, height: 700 },
      said('labTitle', '领取神秘礼物', { width: 900, height: 90, fontSize: 64, centerY: -254 }),
      said('labText', '神秘礼物需要到家长端APP 进行查收哦~赶快告诉爸爸妈妈吧~', {
        width: 940,
        height: 140,
        fontSize: 44,
        centerY: -140,
      }),
      image({ skin: art('pet'), x: 130, y: 330, width: 300, height: 300 }),
      image({ skin: art('arrow'), x: 450, y: 430, width: 110, height: 90 }),
      image({ ...stretched('row', 'white'), x: 590, y: 306, width: 250, height: 250 }),
      image({ skin: art('code'), x: 610, y: 326, width: 210, height: 210 }),
      label({
        text: '扫码下载青栗思维\n家长端即可查收',
        x: 500,
        y: 566,
        width: 430,
        height: 90,
        align: 'center',
        leading: 6,
        font: FONT,
        fontSize: 32,
        color: SOFT,
      }),
      cross('btnClose', 1060, 40),
    ),
})
