/*
 * Lays out a page with a book on it, whose contents sit inside the book's picture and so move and
 * scale with it. `mBox` carries the scale and starts hidden, as do `lab_time` and `img_letter`,
 * while the two loading texts are not hidden themselves; whoever fills the page has to switch them
 * over. Names given as `var` are also the keys by which the state at the end changes a node, so a
 * node renamed in one place must be renamed in the other.
 */
import { stageOf } from '../../component/look/page'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, button, image, label, richText, states, view } from '../../core/layout/makers'
import { button_runTime } from '../../runtime/button_runTime'
import { FitBox } from '../../runtime/FitBox'
import { art, feast, tapHint } from './parts'

/** The book's picture; its contents are placed from its middle. */
const BOOK = { width: 1880, height: 1120 }

/**
 * Spread before a label's own fields, so that a colour written after it wins, as the white one of
 * `lab_title` does.
 */
const words = { font: FONT, color: INK }
/**
 * Text breaks at the label's width, so the three labels that use this set one: 500, 400 and 600.
 */
const paragraph = { ...words, wordWrap: true }
/**
 * Shared by photo and letter. It is centred in its box and not on the picture: in `box_photo` it
 * stands at 240 of 480, while `img_photo` runs from 119 to 421 and has its middle at 270.
 */
const loading = { text: '加载中...', ...words, color: SOFT, fontSize: 36, centerX: 0, centerY: 0 }

/** A book of memories: photo and trophy on the left page, the teacher's letter on the right one. */
export const upgrade_book = layout((v) => {
  // Used for both axes, so the book keeps its proportions: 0.7 makes 1880 by 1120 into 1316 by
  // 784.
  const scale = v(0.7, 1)
  // The first argument is the page with everything on it, the second what `noLetter` changes.
  // Without the letter the trophy moves from `centerX` -406 to 360, and the share box goes up from
  // 875 to 749. That still clears the trophy, whose 309 units around 540 end at about 695. The
  // photo's box can come down by 83, from -121 to -38, since the trophy's box no longer begins
  // right under it at 679.
  return states(
    view(
      stageOf(v),
      image({ var: 'img_bg', ...feast }),
      box(
        {
          var: 'mBox',
          runtime: FitBox,
          ...BOOK,
          anchorX: 0.5,
          anchorY: 0.5,
          centerX: 0,
          centerY: -15,
          scaleX: scale,
          scaleY: scale,
          mouseThrough: false,
          visible: false,
        },
        image(
          { skin: art('box_book'), centerX: 0, centerY: 0, ...BOOK },
          label({
            var: 'lab_title',
            ...paragraph,
            color: '#FFFFFF',
            fontSize: 38,
            align: 'center',
            valign: 'middle',
            centerX: 0,
            y: 142,
            width: 500,
            height: 84,
            leading: 2,
          }),
          box(
            { var: 'box_photo', width: 600, height: 480, centerX: -393, centerY: -121 },
            label({ text: '砥砺前行，未来可期', ...words, fontSize: 38, centerX: 0, y: 60 }),
            image({ skin: art('img_photobg'), centerX: 0, y: 102 }),
            image({ var: 'img_photo', width: 500, height: 302, centerX: 0, y: 119 }),
            label({ var: 'lab_photoLoad', ...loading }),
            label({ var: 'lab_time', ...words, fontSize: 24, centerX: 0, bottom: 20, visible: false }),
          ),
          image({ var: 'img_line', skin: art('img_line'), centerX: -390, centerY: 110 }),
          box(
            { var: 'box_trophy', width: 742, height: 309, centerX: -406, centerY: 274 },
            image({
              var: 'img_trophy',
              width: 274,
              height: 220,
              scaleX: 0.8,
              scaleY: 0.8,
              anchorX: 0.5,
              anchorY: 0.5,
              x: 180,
              y: 116,
            }),
            label({ var: 'lab_trophy', ...words, fontSize: 42, x: 308, y: 34, width: 400 }),
            label({ var: 'lab_trophy_desc', ...paragraph, fontSize: 30, x: 308, y: 92, width: 400 }),
            label({
              var: 'lab_word',
              ...paragraph,
              color: SOFT,
              fontSize: 25,
              underline: true,
              text: '青栗寄语：希望宝贝在新的一年继续加油，和青栗精灵一起探索更多未知的世界，继续我们的冒险之旅',
              x: 96,
              y: 222,
              width: 600,
            }),
          ),
          box(
            { var: 'box_letter', width: 700, height: 700, centerX: 390, centerY: 0 },
            richText({ var: 'html_title', ...words, fontSize: 32, x: 140, y: 58, width: 700 }),
            richText({ var: 'html_sub', ...words, fontSize: 28, x: 222, y: 104, width: 500 }),
            button({
              var: 'btn_speaker',
              runtime: button_runTime,
              stateNum: 1,
              skin: art('img_speaker'),
              width: 104,
              height: 112,
              centerX: -275,
              bottom: 540,
            }),
            label({ var: 'lab_letterLoad', ...loading }),
            image({ var: 'img_letter', width: 400, height: 550, centerX: 0, bottom: 0, visible: false }),
          ),
          box(
            { var: 'box_share', width: 700, height: 170, centerX: 390, y: 875 },
            image({ skin: art('txt_share'), centerX: 0, y: 0 }),
            button({
              var: 'btn_share',
              runtime: button_runTime,
              stateNum: 1,
              skin: art('btn_share'),
              width: 360,
              height: 112,
              centerX: 0,
              bottom: 0,
            }),
            box({ var: 'box_pos2', x: 455, y: 132 }),
          ),
          button({
            var: 'btn_close',
            runtime: button_runTime,
            stateNum: 1,
            skin: art('btn_close'),
            width: 116,
            height: 126,
            centerX: 760,
            y: 160,
          }),
          box({ var: 'box_pos1', x: 1400, y: 650 }, box({ var: 'box_tap', scaleX: 0.5, scaleY: 0.5 }, tapHint())),
        ),
      ),
    ),
    {
      // The trophy takes the right page.
      noLetter: {
        box_letter: { visible: false },
        img_line: { visible: false },
        box_trophy: { centerX: 360, centerY: -20 },
        box_photo: { centerY: -38 },
        box_share: { y: 749 },
      },
    },
  )
})
