/*
 * Shows the child's own topic courses through a `TopicCards`, which is built when the page gets
 * its data and asked to refresh then and again at each unfold.
 */
import { Page } from '../../../core/layout/page'
import { askMyTopics, type TopicCourse } from '../../../model/en_main_ui/topics'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { en_topic_my_list as layout } from '../../../ui/en_main_ui/en_topic_course/en_topic_my_list'
import { TopicCards } from './TopicCards'

/** The topic courses that the child has booked. */
export class en_topic_my_list extends Page(layout) {
  private cards!: TopicCards<TopicCourse[]>

  override setPageData(open: ParamRespOpenUI) {
    // The answer to `askMyTopics` is already the list of courses, so `coursesOf` hands it on as it
    // is.
    const source = { isOwn: true, ask: askMyTopics, coursesOf: (answer: TopicCourse[]) => answer }
    this.cards = new TopicCards(this, this, open, source)
    this.cards.refresh()
  }

  override onPageUnfold() {
    this.cards.refresh()
  }
}
