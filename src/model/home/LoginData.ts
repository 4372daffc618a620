/** What a sign-in leaves for the home page. */
export class LoginData {
  private static one: LoginData | undefined

  /** The account was made just now. */
  isNewUser = false

  static instance(): LoginData {
    return (LoginData.one ??= new LoginData())
  }
}
