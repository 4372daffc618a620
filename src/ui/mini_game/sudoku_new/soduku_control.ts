import { FONT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'

const share = (name: string) => `new_sudoku/config_share/${name}.png`
const digits = { font: FONT, fontSize: 54 }

/** Three cups beside the clock; each solved puzzle lights one. */
const cups = [0, 1, 2].map((i) =>
  image(
    { skin: share('sudu_jiangbei_di'), x: i * 73, width: 73, height: 73 },
    image({ name: 'bg', skin: share('sudu_jiangbei_1'), width: 73, height: 73, visible: false }),
  ),
)

/** A game of three puzzles. The board comes into `map`; what else there is keeps to the stage's corners. */
export const soduku_control = layout({
  pad: () =>
    view(
      { left: 0, right: 0, top: 0, bottom: 0 },
      box({ var: 'map', width: 2048, height: 1536 }),
      box(
        { var: 'boxS' },
        image({ var: 'btnAllBack', runtime: ImageRunTime, skin: share('btn_back'), x: 118, y: 114 }),
        image({ var: 'btnPlaySound', runtime: ImageRunTime, skin: share('btn_sound'), x: 118, y: 282 }),
        box(
          { var: 'boxTime', width: 616, height: 122, anchorX: 1 },
          image({ var: 'imgChangeBg', skin: share('sd1_pic_jsd'), width: 600, height: 122 }),
          image({ var: 'imgShu', skin: share('sd1_pic_shu'), x: 344, y: 24 }),
          label({ ...digits, var: 'labHours', text: '00', fontSize: 40, x: 115, y: 42, visible: false }),
          label({ ...digits, var: 'labMaoTwo', text: ':', fontSize: 40, x: 168, y: 39, visible: false }),
          label({ ...digits, var: 'labMin', text: '00', x: 123, y: 33 }),
          label({ ...digits, var: 'labColon', text: ':', x: 206, y: 32 }),
          label({ ...digits, var: 'labSecond', text: '00', x: 231, y: 33 }),
          box(
            { var: 'ImgXinAdd', x: 363, y: 20, width: 219, height: 73 },
            ...cups,
            box({ var: 'qosAni1', runtime: QoSkeleton, url: 'game_res/start_pk/spine/tx_bao.sk', visible: false }),
          ),
        ),
      ),
    ),
})
