/*
 * Lays out the arena in four layers, each drawn over the one before: the ground picture, the scene
 * with gates, ticket booth, podiums and rankings, the controls at the screen's edges, and a reward
 * box that covers everything once shown. The ground has a CoverBox to itself while the scene sits
 * in a FitBox, so the two are sized apart. Gates come from one helper that reads size and place
 * from a table. Upgrade, king, reward and the cheering figure start hidden.
 */
import { stretched } from '../../../component/look/controls'
import { SPRINGING, veil } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, fontClip, image, label, view } from '../../../core/layout/makers'
import { CoverBox } from '../../../runtime/CoverBox'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAGE, said } from '../common_win/parts'
import { count } from '../counts'

const art = (name: string) => `game_res/start_pk/page/${name}.png`

/**
 * Makes x and y the middle of a picture, for those that turn or glow on the spot.
 */
const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }
/**
 * Size of a gate before scaling. The mask over its opening uses it unscaled, because the box
 * around the mask is scaled already.
 */
const GATE = { width: 400, height: 480 }
/** How large gates are drawn, and where the middle of each stands: what is still shut needs less room. */
const GATES = [
  { scale: 1.17, x: 262 },
  { scale: 1.17, x: 744 },
  { scale: 1.17, x: 1226 },
  { scale: 0.85, x: 1644 },
] as const
/** Where they stand on the ground. */
const FOOT = 945

/** The way into a game. Light passes behind the opening of its arch now and then. */
const gate = <const N extends string>(name: N, skin: string, place: 0 | 1 | 2 | 3) => {
  // The places leave 14 between neighbours: the third gate ends at 1226 + 234 = 1460, and the
  // last, 340 wide, begins at 1644 - 170 = 1474. A new scale needs a new x.
  const { scale, x } = GATES[place]
  // At 1.17 a gate is 468 by 561.6, at 0.85 it is 340 by 408.
  const [width, height] = [GATE.width * scale, GATE.height * scale]
  // y is the middle, so half the height is taken off FOOT: 664.2 for a large gate and 741 for the
  // small one, and both end at 945. Inside, the mask's -100, -60 cancels the offset of aniBox, so
  // mask and gate share their top left corner at any scale. The light's middle waits 189 above
  // that edge, before scaling. aniBox and light have names, not vars, as each gate repeats them;
  // aniBox takes no taps, so they reach the gate.
  return image(
    { var: name, runtime: ImageRunTime, mCanScale: false, skin: art(skin), width, height, x, y: FOOT - height / 2 },
    box(
      {
        name: 'aniBox',
        x: 100 * scale,
        y: 60 * scale,
        scaleX: scale,
        scaleY: scale,
        mouseEnabled: false,
        visible: false,
      },
      image({ renderType: 'mask', skin: art('gate_opening'), x: -100, y: -60, ...GATE }),
      image({ name: 'light', skin: art('beam'), ...MIDDLE, x: 79, y: -249, rotation: 38 }),
    ),
  )
}

/** The arena: a gate into each game, tickets, rankings, and somebody who cheers. */
export const new_pkmain = layout({
  // Whatever is put into the scene should stay between 234 and 1302, the part given to FitBox: the
  // led begins at 246 and the booth ends at 1118 + 175 = 1293. imgTalk starts with scale and alpha
  // 0 and is anchored at its lower edge near the left, so it grows up and to the right from there.
  // In inBox the later centre, width and height win over the two spreads.
  pad: () =>
    view(
      PAGE,
      box(
        { var: 'ground', runtime: CoverBox },
        image({ skin: 'game_res/start_pk/arena.jpg', width: 2048, height: 1536 }),
      ),
      box(
        // All that stands before the scene must be seen, also on low phones.
        {
          var: 'map',
          runtime: FitBox,
          room: { part: { top: 234, bottom: 1302, left: 0, right: 2048 } },
          width: 2048,
          height: 1536,
        },
        image({ var: 'led', skin: art('led'), x: 640, y: 246 }),
        image({ skin: art('title'), x: 660, y: 264 }),
        gate('btnSodoku', 'gate_sudoku', 0),
        gate('btnObserve', 'gate_watch', 1),
        gate('btnCalculate', 'gate_count', 2),
        gate('btnMemory', 'gate_memory', 3),

        image(
          { var: 'btnBuy', runtime: ImageRunTime, skin: art('booth'), x: 260, y: 1118, width: 320, height: 350 },
          image(
            { skin: art('count'), x: -16, y: 230, width: 330, height: 110 },
            ...count('ticketNum', 'ticket', ''),
            image({ skin: art('plus'), x: 226, y: 0, width: 104, height: 110 }),
          ),
        ),

        image({ var: 'spineLight', skin: art('halo'), x: 900, y: 1096, ...MIDDLE, alpha: 0 }),
        image({ skin: art('podium_green'), x: 736, y: 1158 }),
        box({
          var: 'sk',
          runtime: QoSkeleton,
          url: 'game_res/start_pk/spine/pk_ui.sk',
          curAniName: 'in',
          x: 900,
          y: 1194,
          skeX: 0,
          skeY: 0,
          visible: false,
        }),
        image({
          var: 'imgTalk',
          skin: art('talk'),
          x: 1040,
          y: 1080,
          anchorX: 0.1,
          anchorY: 1,
          scaleX: 0,
          scaleY: 0,
          alpha: 0,
        }),

        image({ skin: art('podium_yellow'), x: 1466, y: 1148 }),
        image({ var: 'btnList', runtime: ImageRunTime, skin: art('cup'), x: 1630, y: 1068, width: 240, height: 250 }),
        image({
          var: 'btnList2',
          runtime: ImageRunTime,
          skin: art('rankings'),
          x: 1630,
          y: 1220,
          width: 220,
          height: 92,
        }),
      ),
      box(
        { var: 'boxS', top: 0, bottom: 0, left: 0, right: 0 },
        image({ var: 'btnBack', runtime: ImageRunTime, skin: art('back'), x: 130, y: 110, width: 150, height: 156 }),
        image({ skin: art('count'), right: 200, top: 46, width: 270, height: 110 }, ...count('starNum', 'star', '')),
        image({
          var: 'btnRule',
          runtime: ImageRunTime,
          skin: art('rules'),
          right: 40,
          top: 30,
          width: 140,
          height: 146,
        }),
        image(
          {
            var: 'btnUpGrade',
            runtime: ImageRunTime,
            skin: art('btn_upgrade'),
            right: 24,
            top: 170,
            width: 200,
            height: 200,
            visible: false,
          },
          image(
            { ...stretched('badge', 'white'), x: -10, y: 192, width: 220, height: 64 },
            label({ var: 'labDay', text: '', font: FONT, fontSize: 30, color: INK, centerX: 0, centerY: -4 }),
          ),
        ),
        image({
          var: 'btnSudoKing',
          runtime: ImageRunTime,
          skin: art('btn_king'),
          right: 24,
          top: 420,
          width: 200,
          height: 200,
          visible: false,
        }),
      ),
      box(
        { var: 'drawUpgradeReward', top: 0, bottom: 0, left: 0, right: 0, visible: false },
        image({ ...veil }),
        image(
          {
            var: 'inBox',
            ...SPRINGING,
            ...stretched('board', 'white'),
            centerX: 0,
            centerY: 0,
            width: 1040,
            height: 700,
          },
          said('labPrize', '升学挑战', { width: 900, height: 90, fontSize: 60, centerY: -254 }),
          said('rankIcon', '参与奖', { width: 900, height: 130, fontSize: 96, centerY: -140 }),
          image({ skin: art('star'), x: 320, y: 306, width: 150, height: 150 }),
          fontClip({ var: 'reward', skin: art('reward_digits'), x: 490, y: 322, width: 300, height: 120 }),
          pressable('btnDraw', '收下星星', { colour: 'orange', width: 480, height: 180, centerX: 0, y: 568 }),
        ),
      ),
    ),
})
