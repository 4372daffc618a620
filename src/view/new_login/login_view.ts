import { Page } from '../../core/layout/page'
import { login_view as layout } from '../../ui/new_login/login_view'

/** Where a child signs in. */
export class login_view extends Page(layout) {}
