/*
 * Shows a row of cards over a veil, with one button below to confirm the choice. The list holds a
 * single cell as a pattern; its picture has no skin and its text is empty here, so both have to be
 * filled for each card. The frame `img_light` starts hidden.
 */
import { stretched } from '../../../component/look/controls'
import { veil } from '../../../component/look/note'
import { FULL } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { FitBox } from '../../../runtime/FitBox'
import { PAGE } from '../common_win/parts'

/**
 * Two cards and the gap of 40 make 1440, which is the width of both board and list; change the gap
 * in all three places together.
 */
const CARD = { width: 700, height: 640 }

/** Two maps for two difficulties; one has to be chosen. */
export const diff_select = layout({
  // `img_light` fills the cell behind a white board set in by 16 on each side, so once visible it
  // shows as a rim.
  pad: () =>
    view(
      PAGE,
      image(veil),
      box(
        { var: 'board', runtime: FitBox, width: CARD.width * 2 + 40, height: 800, centerX: 0, centerY: 0 },
        list(
          {
            var: 'cardList',
            width: CARD.width * 2 + 40,
            height: CARD.height,
            spaceX: 40,
            repeatY: 1,
            centerX: 0,
            centerY: -80,
          },
          view(
            CARD,
            image({ var: 'img_light', skin: 'class_exercise/page/win/img_difKuang.png', visible: false, ...FULL }),
            image({ ...stretched('board', 'white'), x: 16, y: 16, width: CARD.width - 32, height: CARD.height - 32 }),
            image({ var: 'img_pic', x: 56, y: 58, width: 588, height: 340 }),
            label({
              var: 'lab_doc',
              text: '',
              x: 40,
              y: 410,
              width: 620,
              height: 170,
              wordWrap: true,
              leading: 12,
              font: FONT,
              fontSize: 40,
              color: INK,
              align: 'center',
              valign: 'middle',
            }),
          ),
        ),
        pressable('btnGo', '选择', { colour: 'orange', centerX: 0, centerY: 314, width: 480, height: 170 }),
      ),
    ),
})
