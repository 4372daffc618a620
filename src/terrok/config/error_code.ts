/** What the client tells the host about a failed action. */
export enum E_ERROR_CODE {
  SUCCESS = 0,
  TERROK_INIT_FAILED = 10,
  OPEN_UI_FAILED = 100,
}
