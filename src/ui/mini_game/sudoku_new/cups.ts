import { box, image } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { share } from './corners'

/** Three cups beside a game's clock; each solved puzzle lights one. */
export const cups = (x: number, y: number) =>
  box(
    { var: 'ImgXinAdd', x, y, width: 219, height: 73 },
    ...[0, 1, 2].map((i) =>
      image(
        { skin: share('sudu_jiangbei_di'), x: i * 73, width: 73, height: 73 },
        image({ name: 'bg', skin: share('sudu_jiangbei_1'), width: 73, height: 73, visible: false }),
      ),
    ),
    box({ var: 'qosAni1', runtime: QoSkeleton, url: 'game_res/start_pk/spine/tx_bao.sk', visible: false }),
  )
