import type { Variant } from '../../core/layout/layout'
import { openAs } from '../../core/layout/page'
import { getIsSmall } from '../../core/tools/device'
import { HomeData } from '../../model/home/HomeData'

/** The variant that the home itself was opened in. */
export const homeVariant = (): Variant => (HomeData.instance().isIpad ? 'pad' : getIsSmall() ? 'small' : 'wide')

/** Builds a part of the home for the screen that the home itself was opened for. */
export const asHome = <T>(make: () => T): T => openAs(homeVariant(), make)
