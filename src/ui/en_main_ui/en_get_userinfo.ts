/*
 * Asks for a child's level of English and an English name on one blue board. From top to bottom
 * there are the koala's words, a list of levels in two columns, the row with the name and the
 * button that submits. The whole board is drawn at one size and scaled as one piece, so the
 * numbers inside it are the same on every screen. The texts for welcome, birthday, level and name
 * are left open and have to be filled from outside.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'

/**
 * The name is any string to the compiler, so a misspelt picture shows up only when the screen
 * runs.
 */
const art = (name: string) => `en_student_res/get_userinfo/${name}.png`
/**
 * The list depends on it without saying so: 70 on either side leaves 1040, which is two cells of
 * 510 and a gap of 20. The close button and the koala's words do follow a change here.
 */
const WIDTH = 1180
const MIDDLE = WIDTH / 2
/** The koala says it. */
const said = { x: 346, width: WIDTH - 346 - 40, font: FONT, valign: 'middle' } as const

/** How much English does the child know, and what is it called there? */
export const en_get_userinfo = layout((v) => {
  // Applied to the whole board around its middle, because both anchors are 0.5: 1180 by 980
  // becomes 1062 by 882 on wide screens and 1593 by 1323 on pads.
  const scale = v(0.9, 1.35)
  // The parts are stacked by fixed numbers: the list ends at 640, boxTwo runs from 648 to 764 and
  // boxThree from 772 to 932, so a higher part means moving those below it. The list shows two
  // rows of 196. In a cell the order matters: imgSel covers the white row when a level is chosen,
  // and the picture, the words and the mark imgRao must come after it to stay visible.
  return view(
    stageOf(v),
    image(veil),
    box(
      {
        var: 'boxScale',
        runtime: FitBox,
        width: WIDTH,
        height: 980,
        centerX: 0,
        centerY: 0,
        anchorX: 0.5,
        anchorY: 0.5,
        scaleX: scale,
        scaleY: scale,
        mouseThrough: true,
      },
      image({ ...stretched('board', 'blue'), ...FULL, mouseThrough: false }),
      image({ skin: art('koala'), x: 76, y: 62, width: 250, height: 190 }),
      label({ var: 'labWelcome', ...said, y: 46, height: 70, fontSize: 46, color: INK }),
      box(
        { var: 'boxBirthday', x: said.x, y: 120, width: 480, height: 50 },
        label({ text: '生日', font: FONT, fontSize: 36, color: SOFT, x: 0, y: 4 }),
        label({ var: 'labBirthday', font: FONT, fontSize: 40, color: INK, x: 96, y: 2, width: 300 }),
      ),
      label({ text: '宝贝会多少英语呢？', ...said, y: 168, height: 70, fontSize: 56, color: INK }),
      list(
        { var: 'listStr', x: 70, y: 248, width: 1040, height: 392, repeatX: 2, spaceX: 20, vScrollBarSkin: '' },
        box(
          { width: 510, height: 196 },
          image({ ...stretched('row', 'white'), width: 510, height: 186, mouseEnabled: true }),
          image({ var: 'imgSel', ...stretched('row', 'orange'), width: 510, height: 186, visible: false }),
          image({ var: 'imgGrade', x: 20, y: 18, width: 180, height: 150 }),
          label({
            var: 'labAss',
            font: FONT,
            fontSize: 48,
            color: INK,
            // Five characters.
            width: 250,
            wordWrap: true,
            x: 216,
            height: 186,
            valign: 'middle',
          }),
          image({ var: 'imgRao', skin: art('chosen'), x: 434, y: 12, width: 64, height: 64, visible: false }),
        ),
      ),
      box(
        { var: 'boxTwo', x: 140, y: 648, width: 900, height: 116, mouseThrough: true },
        label({ text: '英文名', font: FONT, fontSize: 42, color: INK, x: 30, y: 34 }),
        image({ ...stretched('field', 'white'), x: 190, y: 8, width: 400, height: 100 }),
        label({
          var: 'labEngName',
          font: FONT,
          fontSize: 50,
          color: INK,
          x: 200,
          y: 16,
          width: 380,
          height: 84,
          align: 'center',
          valign: 'middle',
        }),
        pressable('btnSelName', '选一个', { colour: 'blue', x: 750, y: 58, width: 280, height: 120 }),
      ),
      box(
        { var: 'boxThree', y: 772, width: WIDTH, height: 160, mouseThrough: true },
        pressable('btnSubmit', '选好啦', { final: true, colour: 'orange', x: MIDDLE, y: 78, width: 520, height: 156 }),
      ),
      cross('btnClose', WIDTH - 36, 40),
    ),
  )
})
