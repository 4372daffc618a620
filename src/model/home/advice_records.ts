/** What the service recommends: a picture, and where a tap on it leads. */
export interface AdviceContent {
  fileUrl?: string | null
  /** Shown instead, if it is a video. */
  videoCoverUrl?: string | null
  /** An `E_ADVICE_RUN_TYPE`, with the fields for each. */
  actionType?: number
  /** An `E_PAGE_TYPE`. */
  actionEvent?: number | string
  actionLink?: string
  /** The link wants to lie. */
  horizontalShow?: number | boolean
  appletAppid?: string
  appletPath?: string
  appletType?: number | string
  contentName?: string | null
  strategyName?: string | null
}

/** A place on a screen, in the screen's own pixels; it shows the first of its contents. */
export interface AdvicePlace {
  abscissa?: number
  ordinate?: number
  widthSize?: number
  heightSize?: number
  contentList?: AdviceContent[] | null
}

/** A board of recommended items. */
export interface AdviceScreen {
  pageName?: string
  /** Its place among the others, from 1. */
  pagePosition: number
  widthSize: number
  heightSize: number
  moduleList?: AdvicePlace[] | null
}

/** Boards by kind of device; an empty list if there are none. */
export type AdviceList = { [kind in 'pad' | 'pc' | 'phone']?: AdviceScreen[] | null } | unknown[]
