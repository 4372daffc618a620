import { type Opening, requestOf } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { closeRequests, openRequest } from '../open_request'
import type { GivenTo } from '../pages/all'
import { new_login } from '../pages/new_login'

/** `openPage` for what lies over the login page, which comes without the tables of all other rooms. */
export const openForm = <N extends keyof typeof new_login>(form: N, ...[params, more]: GivenTo<N>): Promise<boolean> =>
  openRequest(requestOf(new_login[form] as Opening, form, params, more))

/** Closes what lies over the login page, or over the home: all of it was for signing in. */
export const closeForms = () =>
  closeRequests(...[E_UI_TYPE.TIPS, E_UI_TYPE.LAYER_2, E_UI_TYPE.LAYER_1].map((type) => ({ type })))
