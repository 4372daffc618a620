import { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { E_FORMAT_DATE_TYPE } from '../../common/time'
import { CTimeTool } from '../../core/tools/CTimeTool'
import { formatDate } from '../../core/tools/dates'
import { openPage } from '../open_page'

/** A course of recorded lessons, as the lists of one entrance have it. */
export interface Camp {
  /** The service calls it `recordCid` where it asks for the chapters. */
  id: number
  campId: number
  name: string
  coverUrl: string
  /** "2021-03-05 19:30", in the server's zone. */
  openTime: string
  /** Until when it can be seen, in the service's words. */
  validity?: string
  isTimeOut?: boolean
  playNum?: number
  chapterCount?: number
  description?: string | null
}

/** What the list pages are given: a list or null, whether it is an answer of the service, and whose list it is. */
export type ListParams = [list: Camp[] | null, isAnswer: boolean, entrance: EENTRANCE_TYPE]

/** Opens a camp; one that is over can only be looked at. */
export const openCamp = (camp: Camp, entrance: EENTRANCE_TYPE, isExpired?: boolean) =>
  openPage('cousel_view', isExpired ? [null, false, camp, entrance, true] : [null, false, camp, entrance])

/** The day on which a camp opens. */
export const openDay = ({ openTime }: Camp) =>
  formatDate(new CTimeTool().getTimeFromLocalTime(openTime), E_FORMAT_DATE_TYPE.DATE)

/** The row's signs for what its lessons are. */
export const signsOf = (entrance: EENTRANCE_TYPE) => ({
  img_tx: { visible: entrance === EENTRANCE_TYPE.RECORD },
  img_ft: { visible: entrance !== EENTRANCE_TYPE.RECORD },
})

/** The arrow from card to card. */
export const arrowAt = (index: number, { length }: readonly unknown[]) =>
  index < length - 1 ? 'pages/record/chi_record/img_8.png' : ''
