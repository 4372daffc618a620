/*
 * Turns a click on the search image, or the input's enter event, into one event that carries the
 * typed text, raised on the node that was given. An empty field brings a hint instead. The text is
 * read from the field at that moment and kept nowhere else.
 */
import type { NodesOf } from '../../core/layout/layout'
import { onShowTips } from '../../core/tools/overlays'
import type { Node } from '../../engine/node'
import { MyClassConst } from '../../model/myclass/MyClassConst'
import type { myclass_child } from '../../ui/myclass/myclass_child'

/** Words to look for. The page hears of them by an event of its own. */
export class SearchBox {
  constructor(
    private readonly on: Node & Pick<NodesOf<typeof myclass_child>, 'img_cancel' | 'img_search' | 'input_search'>,
  ) {
    on.img_cancel.on('click', this, this.onClearSearch)
    on.img_search.on('click', this, this.onSearchConfirm)
    on.input_search.on('enter', this, this.onSearchConfirm)
  }

  private onClearSearch() {
    // No event goes out, so lessons that were found before stay on show.
    this.on.input_search.text = ''
  }

  private onSearchConfirm() {
    const { text } = this.on.input_search
    if (text) this.on.event(MyClassConst.EVENT_UI_SEACHE_BOX, text)
    else onShowTips('请输入搜索关键字!', true)
  }
}
