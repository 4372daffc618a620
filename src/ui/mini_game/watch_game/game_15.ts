import { FONT } from '../../../component/look/words'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image, label, panel, rect, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game, page, spine } from './parts'

const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }
const HOLE = { skin: page('gc15_pic_dong'), width: 270, height: 110, ...MIDDLE }
/** One of those who live in the holes; its skin can be changed. */
const someone = { runtime: QoSkeleton, url: spine('gk_15'), bChangeSkin: true, skeX: 0, skeY: 0 }

const hole = (x: number, y: number) =>
  box(
    { runtime: SelectableObj, x, y, width: 255, height: 235 },
    // From its hat to where the next one's begins.
    rect({ renderType: 'hit', y: -41, width: 255, height: 230 }),
    image({ ...HOLE, x: 128, y: 168 }),
    // Down to the hole's front edge. Several move at a time, for which masks would take a pass each.
    panel(
      { name: 'box', x: 6, y: -41, width: 240, height: 214 },
      box({ ...someone, name: 'sk', curAniName: 'sheng', x: 122, y: 216 }),
    ),
    box({ runtime: QoSkeleton, name: 'sk', url: spine('xing'), skeX: 0, skeY: 0, x: 129, y: 60, visible: false }),
  )

/** Nine holes, whom to hit, and how often. */
export const game_15 = layout({
  pad: () =>
    view(
      { left: 0, right: 0, top: 0, bottom: 0, coversStage: true },
      game(
        'gc15_pic_bj.png',
        [70, 500, 1350, 720],
        image({ skin: page('gc15_board'), x: 70, y: 570, width: 420, height: 620 }),
        image({ ...HOLE, x: 280, y: 930 }),
        box({
          ...someone,
          var: 'sk',
          curAniName: 'idle',
          skinName: 'haidaoshu',
          x: 280,
          y: 940,
          scaleX: 1.2,
          scaleY: 1.2,
        }),
        label({
          var: 'labCount',
          text: '3',
          x: 290,
          y: 1010,
          width: 130,
          height: 130,
          font: FONT,
          fontSize: 110,
          color: '#EF713A',
          align: 'center',
          valign: 'middle',
        }),
        box(
          { var: 'selectBox', runtime: SelectBox, selCount: 1, x: 530, y: 540, width: 900, height: 660 },
          ...[120, 350, 580].flatMap((y) => [140, 450, 760].map((x) => hole(x, y))),
        ),
      ),
      box(
        { var: 'chuizi', width: 100, height: 100, ...MIDDLE },
        box({ var: 'cz', runtime: QoSkeleton, url: spine('gk_15'), curAniName: 'cz', skeX: 0, skeY: 0, x: 150, y: 70 }),
      ),
    ),
})
