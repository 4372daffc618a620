/** Codes in answers to the clients that send for themselves. The framework has its own list of the same name. */
export enum E_RESP_CODE {
  /** Only this one is a success. */
  SUCCESS = 200,
  /** The login has expired. */
  COOKIE_OUTDATA = 401,
  SERVER_NO_RESP = 500,
  NO_NETWORK = 1000,
  NO_NETWORK_2 = -5201314,
  /** Nothing came back, not even a status. */
  NO_NETWORK_3 = 0,
}
