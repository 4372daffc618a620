import { Page } from '../../core/layout/page'
import type { Pointing } from '../../engine/pointer/pointing'
import { gm_panel as layout } from '../../ui/gm/gm_panel'

/** A button of the panel, and what it does. */
export interface Command {
  label: string
  run?: () => void
}

/** Buttons for testers, a field for orders, and a place for short answers. */
export class gm_panel extends Page(layout) {
  /** `orders` are run when somebody types their name. */
  constructor(
    private readonly buttons: readonly Command[] = [],
    private readonly orders: Readonly<Record<string, () => void>> = {},
  ) {
    super()
    this.mouseEnabled = true
    this.list_gm.array = buttons
    this.list_gm.onPointer(this.press)
    this.btn_sure.on('click', this, this.order)
    this.txt_input.on('enter', this, this.order)
    this.img_clear.on('click', this, this.clear)
  }

  private readonly press = ({ type }: Pointing, index: number) => {
    if (type !== 'click') return
    const { label, run } = this.buttons[index]
    if (run) run()
    else console.error(`GM ${label} 方法配置为空`)
  }

  private order() {
    const { text } = this.txt_input
    if (Object.hasOwn(this.orders, text)) this.orders[text]()
    else this.lab_tips.text = '该指令暂时没配置内容'
  }

  private clear() {
    this.txt_input.text = ''
  }
}
