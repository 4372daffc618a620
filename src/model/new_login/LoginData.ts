import { AreaConfig } from '../../core/session/AreaConfig'
import { AreaSearch } from '../../core/session/AreaSearch'

/** What a sign-in leaves for the home page, and what is known before it. */
export class LoginData {
  private static one: LoginData | undefined

  /** The account was made just now. */
  isNewUser = false
  /** Where the service thinks that the child is; "65" if it can't tell. */
  ipInfo: { areaCode?: number | string } | string | null | undefined

  static instance(): LoginData {
    return (LoginData.one ??= new LoginData())
  }

  /** The dial code that a form begins with. Abroad it is never the home's own. */
  get areaCode(): string {
    const found = typeof this.ipInfo === 'object' ? this.ipInfo?.areaCode : undefined
    const isHome = AreaConfig.instance().isAbroad && `${found}` === '86'
    return found && !isHome ? `${found}` : AreaSearch.findFirstHotAreaCode()
  }
}
