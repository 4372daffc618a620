/*
 * Fills a drop-down list with the categories of the tab that is shown, and passes the number of a
 * tapped entry to `chosen`. The tab and the categories may come in either order: whichever comes
 * second finds the other and draws the list. Button, arrow and label are hidden together wherever
 * there is nothing to choose.
 */
import { E_GOODS_TYPE_LIST_VALUE } from '../../../common/playground/mall'
import { SENSOR } from '../../../core/analytics/sensor'
import type { Pointing } from '../../../engine/pointer/pointing'
import { tween } from '../../../engine/tween'
import { listOf } from '../../../model/answers'
import type { Category } from '../../../model/mini_game/nibos_mall/records'
import type { MallNodes } from './nodes'

const { NIBOS_MUSIC } = E_GOODS_TYPE_LIST_VALUE

/** Its board is as high as its entries need, and no higher than so many: beyond that they scroll. */
const ROWS = 7
const ROW = 88
const MARGIN = 105

/**
 * Stands first among the children of every group, and its label is what the button says after each
 * change of tab.
 */
const ALL = { label: '全部', value: 0 }
/** Stories have categories of their own. */
const STORIES: Category = {
  value: NIBOS_MUSIC,
  label: '故事音箱',
  children: [ALL, { label: '数理', value: 1 }, { label: '习惯', value: 3 }, { label: '情感', value: 6 }],
}

/** Narrows a tab to one of its categories. */
export class MallFilter {
  /** Called with the number of the category; 0 is all. */
  chosen?: (category: number) => void
  private groups: Category[] | undefined
  private tab: E_GOODS_TYPE_LIST_VALUE | undefined
  private current: Category | undefined

  constructor(private readonly page: MallNodes) {
    page.listSelType.onPointer(({ type }, row) => {
      if (type === 'click') this.choose(row)
    })
    page.btnSelType.on('click', page, () => this.toggle())
    // A tap anywhere else closes it.
    page.on('click', page, ({ target }: Pointing) => {
      // The button is left out because `toggle` answers it: closing here too would work against
      // it. Taps within the list belong to `choose`.
      if (target !== page.btnSelType && !isWithin(target, page.imgListSelType)) this.close()
    })
    this.visible = false
  }

  /** Whether the categories have come. */
  get isKnown(): boolean {
    return !!this.groups
  }

  setCategories(categories: readonly Category[]) {
    // The stories' own categories are used only if the answer has a group for them. Other groups
    // are copied, so the answer itself is not changed.
    this.groups = categories.map((group) =>
      group.value === NIBOS_MUSIC ? STORIES : { ...group, children: [ALL, ...listOf(group.children)] },
    )
    // A tab shown before the categories came had no rows, so it is drawn again.
    if (this.tab) this.show(this.tab)
  }

  groupOf = (tab: E_GOODS_TYPE_LIST_VALUE) => this.groups?.find(({ value }) => value === tab)

  /** Another tab is shown. */
  show(tab: E_GOODS_TYPE_LIST_VALUE) {
    this.close()
    this.tab = tab
    this.current = this.groupOf(tab)
    this.page.labSelTypeName.text = ALL.label
    const rows = this.current?.children ?? []
    // Four entries make 105 + 88 * 4 = 457 pixels; ten stop at seven rows, 721.
    this.page.imgListSelType.height = MARGIN + ROW * Math.min(rows.length, ROWS)
    this.page.listSelType.array = rows.map(({ label: labName }) => ({ row: { labName } }))
    // One entry is no choice.
    this.visible = rows.length > 1
  }

  set visible(value: boolean) {
    const { btnSelType, imgAngle, labSelTypeName } = this.page
    for (const node of [btnSelType, imgAngle, labSelTypeName]) node.visible = value
    // Without its button an open list could not be toggled shut.
    if (!value) this.close()
  }

  private toggle() {
    if (this.page.imgListSelType.visible) return this.close()
    SENSOR.NIBOSMALL['青栗商城（学生端）_模块点击']({ button_name: '青栗商城（学生端）-筛选类目' })
    this.page.imgListSelType.visible = true
    tween(this.page.imgAngle, { rotation: 180 }, 200)
  }

  close() {
    if (!this.page.imgListSelType.visible) return
    this.page.imgListSelType.visible = false
    tween(this.page.imgAngle, { rotation: 0 }, 200)
  }

  private choose(row: number) {
    // Rows were made from these children in the same order, so the row's number finds its
    // category.
    const category = this.current?.children?.[row]
    if (!category) return
    this.close()
    this.page.labSelTypeName.text = category.label
    this.chosen?.(category.value)
  }
}

function isWithin(node: Pointing['target'] | null, group: Pointing['target']): boolean {
  for (let at = node; at; at = at.parent) if (at === group) return true
  return false
}
