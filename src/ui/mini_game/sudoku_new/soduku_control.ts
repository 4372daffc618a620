import { layout } from '../../../core/layout/layout'
import { box, image, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { clockFace, cornerButtons, share } from './corners'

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
        ...cornerButtons,
        box(
          { var: 'boxTime', width: 616, height: 122, anchorX: 1 },
          ...clockFace,
          box(
            { var: 'ImgXinAdd', x: 363, y: 20, width: 219, height: 73 },
            ...cups,
            box({ var: 'qosAni1', runtime: QoSkeleton, url: 'game_res/start_pk/spine/tx_bao.sk', visible: false }),
          ),
        ),
      ),
    ),
})
