import { closeIfOpen } from '../../../model/open_page'

/** The sign-up that lies beneath has come to its end. */
export const closeSignUp = () => closeIfOpen('big_live_sign')
