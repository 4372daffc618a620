import { gridOf } from '../../../component/look/controls'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { image, label, list, panel, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { main, shared } from './parts'
import { mallWindow } from './window'

const WINDOW = { width: 1877, height: 1155 }
const CONTENT = { x: 300, y: 190, width: 1510, height: 900 }
const TAB = { width: 230, height: 300 }

/** A tab at the window's edge; its words stand below each other. */
const tab = <const N extends string>(name: N, place: number, text: string, visible: boolean) =>
  view(
    { var: name, runtime: SelectableObj, isChange: false, ...TAB, x: 150, y: 160 + place * 320, visible },
    image({ skin: shared('img_34'), sizeGrid: gridOf('button'), ...TAB }),
    image({ name: 'bg', skin: shared('img_33'), sizeGrid: gridOf('button'), ...TAB }),
    label({
      text,
      ...wordsOn('orange', 46),
      width: 56,
      wordWrap: true,
      leading: 2,
      align: 'center',
      centerX: 0,
      centerY: -6,
    }),
  )

/** The rules of stars and coins. */
export const convert_rule = layout((v) =>
  mallWindow(
    v,
    { ...WINDOW, skin: 'img_22', close: 'btn_close' },
    label({ text: '商城规则', font: FONT, fontSize: 70, color: INK, centerX: 0, y: 62 }),
    view(
      { var: 'selBox', runtime: SelectBox, selCount: 1, y: 180, x: 10, width: 290, height: 680 },
      tab('selObjStar', 0, '星星规则', false),
      tab('selQlbType', 1, '青栗币规则', true),
    ),
    list(
      { var: 'rulelist', ...CONTENT, repeatX: 1, spaceY: 20, vScrollBarSkin: '', elasticEnabled: true, visible: false },
      view(
        { width: CONTENT.width, height: 124 },
        image({ skin: shared('img_36'), sizeGrid: gridOf('row'), width: CONTENT.width, height: 124 }),
        label({ var: 'lab_title', text: '------', font: FONT, fontSize: 52, color: INK, x: 50, y: 34 }),
        label({
          var: 'lab_content',
          visible: false,
          font: FONT,
          fontSize: 42,
          color: INK,
          leading: 16,
          wordWrap: true,
          x: 60,
          y: 150,
          width: CONTENT.width - 120,
        }),
        image({
          var: 'btn_open',
          runtime: ImageRunTime,
          skin: main('img_21'),
          x: CONTENT.width - 80,
          y: 62,
          width: 60,
          height: 60,
          touchAreas: [{ x: -40, y: -40, width: 140, height: 140 }],
        }),
      ),
    ),
    panel({ var: 'panRuleImg', direction: 'y', ...CONTENT }, image({ var: 'imgRule', width: CONTENT.width })),
  ),
)
