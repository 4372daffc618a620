/** The region that the host was made for. */
export enum AREA_TYPE {
  EATH = 0,
  CHINA = 1,
  HONG_KONG = 2,
  /** The only one with rules of its own: the client's abroad mode. */
  OVER_SEAS = 10,
}
