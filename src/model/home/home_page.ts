import { E_HOME_TAB_ITEM } from '../../common/home'
import { pageRequest, placeOf } from '../pages/all'

/** The home page, for those who close it or put another in its place. */
export const HOME = placeOf('home_enter')

/**
 * What opens the home page, on a tab or on the one that it chooses itself. It stands apart from the home's models, which
 * come with the page: whoever only leads there does without them.
 */
export const homePage = (tabId?: E_HOME_TAB_ITEM) => pageRequest('home_enter', { tabId })

/** What opens the home page for a child who has just signed in: it begins with its classes. */
export const firstHomePage = () => homePage(E_HOME_TAB_ITEM.CLASS)
