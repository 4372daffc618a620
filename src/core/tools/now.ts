import { CPlayerInfo } from '../session/CPlayerInfo'

/** Now, on the server's clock. Whatever must agree with the server's times reads this. */
export const getNowTime = (): Date => CPlayerInfo.instance().getNowDate()
