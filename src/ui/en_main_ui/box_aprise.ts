import { gridOf } from '../../component/look/controls'
import { FONT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'

/** Something that can be said of a lesson, as wide as its words. */
export const TAG = { width: 193, height: 87 }
export const TAG_SKIN = { open: 'en_student_res/en_public/img_7.png', chosen: 'en_student_res/en_public/img_8.png' }

export const box_aprise = layout({
  pad: () =>
    view(
      TAG,
      image({ var: 'ImgBg', skin: TAG_SKIN.open, sizeGrid: gridOf('row'), ...TAG }),
      label({ var: 'labNameType', font: FONT, fontSize: 30, color: '#3C505A', centerX: 0, centerY: 0 }),
    ),
})
