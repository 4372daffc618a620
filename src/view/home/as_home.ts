import { openAs } from '../../core/layout/page'
import { getIsSmall } from '../../core/tools/device'
import { HomeData } from '../../model/home/HomeData'

/** Builds a part of the home for the screen that the home itself was opened for. */
export const asHome = <T>(make: () => T): T =>
  openAs(HomeData.instance().isIpad ? 'pad' : getIsSmall() ? 'small' : 'wide', make)
