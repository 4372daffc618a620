/** Layers from the bottom to the top. Opening a page below `TIPS` hides the layers beneath its own. */
export enum E_UI_TYPE {
  /** Base screens: login, home. Stays when all pages are closed. */
  STATIC_BACK = 0,
  /** Full screens over the base. */
  LAYER_1 = 1,
  LAYER_2 = 2,
  LAYER_3 = 3,
  /** Dialogs; from here up, opening hides nothing. */
  TIPS = 4,
  /** Results and host pages. Stays when all pages are closed. */
  STATIC_TOP = 5,
  GUIDE = 6,
  /** Short notes that go by themselves. */
  ANIMA = 7,
  /** The transition between pages, and sheets that catch every tap. */
  TRANSLATE = 8,
  /** Number of layers. */
  MAX = 9,
}

/** Variants of a layout. */
export enum E_RESOLUTION_TYPE {
  RATIO_PAD = 0,
  RATIO_OTHER = 1,
  RATIO_SMALL = 2,
}

/** Subjects in messages to the host; the service's records have other numbers. */
export enum E_SUBJECT_TYPE {
  MATHEMATICS = 0,
  ENGLISH = 1,
  CHINESE = 2,
  MAX = 3,
}

/** How a page was opened. */
export enum E_PARAM_PASS_TYPE {
  /** By code. */
  DEVELOPER = 0,
  /** Again, after the host had shut the client down: the page brings its own state back. */
  RECOVER = 1,
}

/** Asks for a page. The record is kept with the page, and what it leaves out is filled in when it is opened. */
export interface ParamReqOpenUI<P extends object = object> {
  /** Always empty. */
  proto?: string
  /** The page's module, such as "home"; empty for a page that the host shows. */
  model: string
  page: string
  type: E_UI_TYPE
  /** Order within the layer, the lowest at the back; 0 if absent. */
  zOrder?: number
  /** For the page, and for the host. */
  params?: P
  /** Atlases that are loaded before the page is built, and held as long as it lives. */
  atlas?: string[]
  /** Pictures that the page uses; they load when they are shown. */
  image?: string[]
  /** Skeleton files that are loaded before the page is built, and held as long as it lives. */
  templet?: string[]
  /** Clouds cover the screen until the page reports that it is ready. */
  playTrans?: boolean
  /** Pages with a number are restored before the others of their layer, the lowest first; 0 is none. */
  recoverOrder?: number
  /** It belongs to the page that opened it. It isn't saved: after a restart that page opens it anew, if it still needs it. */
  isPart?: boolean
  /** Only the page that opened it knows what its answer is for. It isn't saved either; nor is what gets a function. */
  isQuestion?: boolean
  /** No tap has asked for it, and nobody misses it: if it can't be had the child doesn't hear of it. */
  comesByItself?: boolean
  /** Layout variant; that of the device if absent. */
  resolution?: E_RESOLUTION_TYPE
  /** Set by an open that named no `resolution`: a PC's window may have another shape when the page comes back. */
  isForThisScreen?: boolean
  subjectType?: E_SUBJECT_TYPE
  /** Asked when it has been loaded: a page that nobody waits for any more doesn't open. */
  isWanted?: () => boolean
  paramsPassType?: E_PARAM_PASS_TYPE
}

/** Asks to close a page, or all pages of a layer if `model` or `page` is empty. */
export interface ParamReqCloseUI {
  proto?: string
  model?: string
  page?: string
  type: E_UI_TYPE
}

/** Notes, sheets over everything and companions of another page come along with something else: nobody waits for them. */
export const comesBeside = ({ type, isPart, playTrans }: ParamReqOpenUI): boolean =>
  type >= E_UI_TYPE.ANIMA || (!!isPart && type === E_UI_TYPE.STATIC_TOP && !playTrans)

/** Whether a child has tapped for a page, and looks for it. */
export const isAskedFor = (request: ParamReqOpenUI): boolean =>
  !request.comesByItself && !comesBeside(request) && request.paramsPassType !== E_PARAM_PASS_TYPE.RECOVER
