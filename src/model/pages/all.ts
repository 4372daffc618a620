import { type Opening, type PageRequest, requestOf } from '../../core/layout/opens'
import { notes } from '../../core/tools/notes'
import { background_image } from './background_image'
import { check_and_evaluate } from './check_and_evaluate'
import { common_module } from './common_module'
import { en_main_ui } from './en_main_ui'
import { home } from './home'
import { homepage } from './homepage'
import { live_lesson } from './live_lesson'
import { main_ui } from './main_ui'
import { achievement } from './mini_game/achievement'
import { arena } from './mini_game/arena'
import { class_exercise } from './mini_game/class_exercise'
import { common_win } from './mini_game/common_win'
import { nibos_mall } from './mini_game/nibos_mall'
import { park } from './mini_game/park'
import { pk_sudoku } from './mini_game/pk_sudoku'
import { qlSprite } from './mini_game/qlSprite'
import { store_pages } from './mini_game/store'
import { sudoku_new } from './mini_game/sudoku_new'
import { task } from './mini_game/task'
import { challenge } from './mini_game/upgrade'
import { watch_game } from './mini_game/watch_game'
import { myclass } from './myclass'
import { new_login } from './new_login'
import { new_main } from './new_main'
import { record } from './record'
import { upgrade } from './upgrade'

/** How each page opens, and what it is given. A room's pages are in the file of its name. */
export const PAGES = {
  ...notes,
  ...background_image,
  ...check_and_evaluate,
  ...common_module,
  ...en_main_ui,
  ...home,
  ...homepage,
  ...live_lesson,
  ...main_ui,
  ...myclass,
  ...new_login,
  ...new_main,
  ...record,
  ...upgrade,

  // The playground
  ...achievement,
  ...arena,
  ...challenge,
  ...class_exercise,
  ...common_win,
  ...nibos_mall,
  ...park,
  ...pk_sudoku,
  ...qlSprite,
  ...store_pages,
  ...sudoku_new,
  ...task,
  ...watch_game,
}

export type PageName = keyof typeof PAGES
/** What a page is given. */
export type Given<N extends PageName> = (typeof PAGES)[N] extends Opening<infer P> ? P : never
type More = Parameters<typeof requestOf>[3]
/** Whether a page can do without: it needs nothing, or none of it. */
type IsFree<P> = undefined extends P ? true : Record<never, never> extends P ? true : false
/** What a page is given, and what is different this time. */
export type GivenTo<N extends PageName> =
  IsFree<Given<N>> extends true ? [params?: Given<N>, more?: More] : [params: Given<N>, more?: More]

/** What asks for a page, for those who don't open it at once. */
export const pageRequest = <N extends PageName>(page: N, ...[params, more]: GivenTo<N>): PageRequest =>
  requestOf(PAGES[page] as Opening, page, params, more)

/** The same without what it is given, for those who only bring or close it. */
export const placeOf = (page: PageName): PageRequest => requestOf(PAGES[page] as Opening, page)
