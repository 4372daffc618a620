/*
 * Fills a card with one course and opens its lesson list on a tap.
 */
import { SENSOR } from '../../core/analytics/sensor'
import { Page } from '../../core/layout/page'
import { omission } from '../../core/tools/texts'
import type { MyClassCategory } from '../../model/myclass/records'
import { openPage } from '../../model/open_page'
import { vip_card as layout } from '../../ui/myclass/vip_card'

/** A course of the child. A tap opens all of its lessons. */
export class vip_card extends Page(layout) {
  /**
   * Call it once per card, as cardOf does with a new one each time: each call adds a tap handler.
   */
  setCardData(course: MyClassCategory) {
    this.lab_title.text = omission(course.name || '未知主题', 14)
    this.lab_desc.text = omission(course.desc || '暂无介绍', 53)
    // Without a cover the icon keeps the picture it has.
    if (course.coverUrl) this.img_icon.skin = course.coverUrl
    this.img_bg.on('click', this, () => {
      SENSOR.STUDENT['点击课类-我的课程']({})
      openPage('course_list_v2', [course, false, course.id])
    })
  }
}
