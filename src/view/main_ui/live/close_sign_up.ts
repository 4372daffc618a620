import { closeIfOpen } from '../../../model/open_page'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'

/** The sign-up that lies beneath has come to its end. */
export const closeSignUp = () => closeIfOpen({ model: 'main_ui', page: 'big_live_sign', type: E_UI_TYPE.TIPS })
