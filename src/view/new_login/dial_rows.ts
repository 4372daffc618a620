import type { Area } from '../../common/area_code'
import { EVENT_SMS_UPDATE } from '../../common/events'
import { INK } from '../../component/look/words'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { List } from '../../engine/nodes/list'
import type { Pointing } from '../../engine/pointer/pointing'
import { type AreaGroup, titlePlaces } from '../../model/new_login/dial_codes'

const GREEN = '#149D7D'
const PLAIN = 'pages/new_login/assets/img_bg_4.png'
const CHOSEN = 'pages/new_login/assets/img_bg_3.png'

/** What a row shows in its cell, and the code that it stands for; titles have none. */
export interface DialRow {
  labName: object
  labSMS: object | ''
  imgBg: object
  areaCode?: string
}

/** Sizes and weights of titles and names, and what stands before a code. */
export interface DialLook {
  hot: object
  letter: object
  name: object
  sign: '+' | ''
}

/** Rows of a list of all dial codes. The present code is marked wherever it stands. */
export function dialRows(groups: readonly AreaGroup[], { hot, letter, name, sign }: DialLook): DialRow[] {
  const present = CPlayerInfo.instance().getCode()
  const row = ({ country, areaCode }: Area): DialRow => {
    const isPresent = areaCode === present
    const color = isPresent ? GREEN : INK
    return {
      labName: { text: country, color, ...name },
      labSMS: { text: sign + areaCode, color },
      imgBg: { visible: true, skin: isPresent ? CHOSEN : PLAIN },
      areaCode,
    }
  }
  return groups.flatMap(({ title, areas }, i) => [
    { labName: { text: title, color: INK, ...(i ? letter : hot) }, labSMS: '', imgBg: { visible: false } },
    ...areas.map(row),
  ])
}

/** Lets the index lead to the groups' titles; a finger may also slide along it. */
export function fillIndex(index: List, list: List, groups: readonly AreaGroup[], hot: string) {
  const places = titlePlaces(groups)
  index.array = groups.map(({ title }, i) => ({ labelCh: i ? title : hot }))
  index.onPointer((event: Pointing, i) => {
    const isSliding = event.type === 'over' && event.native.buttons > 0
    if (isSliding || event.type === 'press' || event.type === 'click') list.scrollTo(places[i])
  })
}

/** Takes a code for the whole client. Pages that show it hear of it. */
export function takeCode(code: string) {
  CPlayerInfo.instance().updateCode(code)
  EventNotice.instance().Emit(EVENT_SMS_UPDATE)
}
