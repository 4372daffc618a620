import { Page } from '../../../core/layout/page'
import { review_deomo as layout } from '../../../ui/mini_game/reviewdemo/review_deomo'

/** A layout alone: nothing opens it, and its buttons do nothing. */
export class review_deomo extends Page(layout) {}
