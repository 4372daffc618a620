import type { Layout } from '../../../../core/layout/layout'
import { type Built, Page } from '../../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import type { HomeNodes, Spot } from './nodes'
import { type HomeParams, type HomeRules, PetHome } from './PetHome'

interface HomeActions {
  setPageData(open: ParamRespOpenUI, params: HomeParams): void
  /** All that it does. */
  readonly home: PetHome
  /** For the overlay: leaves the pet. */
  remove(): void
  /** For the overlay: the child has found the way to a room. */
  setSzTipShow(page: string): void
}

/** The pet's home as a page, for strong and for slow devices. */
export function HomePage<F>(layout: Layout<F>, rules: (page: F) => HomeRules): Built<F & HomeActions> {
  class Home extends (Page(layout as never) as Built) implements HomeActions {
    override readonly ready = 'later'
    readonly home = new PetHome(this as unknown as HomeNodes, rules(this as unknown as F))

    override setPageData(open: ParamRespOpenUI, params: HomeParams) {
      this.home.setPageData(open, params)
    }
    override onPageFold() {
      this.home.onPageFold()
    }
    override onPageUnfold(isAlone = false) {
      this.home.onPageUnfold(isAlone)
    }
    override onPageClose() {
      this.home.onPageClose()
    }
    remove() {
      this.home.remove()
    }
    setSzTipShow(page: string) {
      this.home.setSzTipShow(page as Spot)
    }
  }
  return Home as unknown as Built<F & HomeActions>
}
