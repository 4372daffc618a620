import { getIsPhone } from '../../core/tools/device'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { openPage } from '../open_page'

const FOLDER = 'en_student_res/enregisted'
const PICTURES = ['21', '22', '23', '24', '25', '26', '28', '29', 'g', 'e10', '012']

/** Opens the pages of the English course. */
export class CEnOpenPage {
  /** Presents the course to a child that has no account there. */
  static openNewRegisted() {
    openPage({
      proto: '',
      model: 'en_main_ui',
      page: getIsPhone() ? 'en_registed_phone' : 'en_registed',
      type: E_UI_TYPE.TIPS,
      atlas: [`${FOLDER}.atlas`],
      image: PICTURES.map((name) => `${FOLDER}/img_${name}.png`),
    })
  }
}
