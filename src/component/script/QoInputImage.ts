import { FontClip } from '../../engine/nodes/font_clip'
import { Image } from '../../engine/nodes/image'
import type { Pointing } from '../../engine/pointer/pointing'
import { QoKeyboardEvent } from './QoKeyboardEvent'
import { SelectBox } from './SelectBox'

/** Where a cell's keyboard opens; named after the side of the keyboard that touches the cell. */
export const EDIR = { UP: 1, DOWN: 2, LEFT: 3, RIGHT: 4 } as const

/** An answer cell of an `InputBox`: tapped, it glows, opens its keyboard and takes the keys. */
export class QoInputImage extends Image {
  /** How many characters it holds. In a cell for one, each key replaces the last. */
  place = 1
  /** Keyboards of the same camp serve it; −1 and "-1" are the same. */
  camp: number | string | undefined
  /** The side on which its keyboard opens, one of `EDIR`; any other: over it. */
  arrowDirection: number | string = 0
  /** Look of the glow while it is selected. */
  filterColor = '#ffff00'
  /** Shows what was typed. */
  readonly fontClip: FontClip
  private mFilterBlur = 5
  private mIsSelected = false

  constructor() {
    super()
    this.size(120, 120)
    this.anchorX = this.anchorY = 0.5
    this.fontClip = new FontClip()
    // Above the frame, which the layout adds later.
    Object.assign(this.fontClip, { name: 'fontClip', align: 'center', centerX: 0, centerY: 0, zOrder: 1 })
    this.addChild(this.fontClip)
    this.on('click', this, this.onClick)
    this.once('display', this, () => (this.name ||= `input${this.parent?.childIndex(this)}`))
  }

  /** What was typed. A cell for several characters holds a space after its last one was deleted. */
  get fontClipValue(): string {
    return this.fontClip.value
  }
  set fontClipValue(value: string) {
    this.fontClip.value = value
  }

  /** Picture of its characters, and which they are, in their order. */
  get fontClipSkin(): string {
    return this.fontClip.skin
  }
  set fontClipSkin(path: string) {
    this.fontClip.skin = path
  }
  get sheet(): string {
    return this.fontClip.sheet
  }
  set sheet(characters: string) {
    if (characters) this.fontClip.sheet = characters
  }

  /** Between two characters. */
  get spaceX(): number {
    return this.fontClip.spaceX
  }
  set spaceX(value: number) {
    this.fontClip.spaceX = value
  }

  /** Size of the characters. */
  get fontScaleX(): number {
    return this.fontClip.scaleX
  }
  set fontScaleX(value: number) {
    this.fontClip.scaleX = value
  }
  get fontScaleY(): number {
    return this.fontClip.scaleY
  }
  set fontScaleY(value: number) {
    this.fontClip.scaleY = value
  }

  get filterBlur(): number {
    return this.mFilterBlur
  }
  set filterBlur(value: number) {
    this.mFilterBlur = value
    this.setSelected(this.mIsSelected)
  }

  /** Whether it glows. */
  get isSelected(): boolean {
    return this.mIsSelected
  }
  set isSelected(value: boolean) {
    this.setSelected(value)
  }

  setSelected(value: boolean) {
    this.mIsSelected = value
    this.glow = value ? { color: this.filterColor, blur: this.mFilterBlur } : undefined
  }

  /** The tap ends here: on the stage it would hide the keyboard. */
  onClick(pointing: Pointing) {
    pointing.stop()
    const { parent } = this
    if (!(parent instanceof SelectBox)) return
    this.setSelected(true)
    parent.onClick(this)
    const keyboards = QoKeyboardEvent.instance()
    // The cell that had the keys may belong to another group.
    keyboards.offAll(QoKeyboardEvent.KEY_CLICK)
    keyboards.on(QoKeyboardEvent.KEY_CLICK, this, this.onInput)
    keyboards.event(QoKeyboardEvent.KEYBOARD_SHOW, this, parent.toStage(this.x, this.y))
  }

  /** Takes no more keys. */
  clearEvent() {
    QoKeyboardEvent.instance().off(QoKeyboardEvent.KEY_CLICK, this, this.onInput)
  }

  /** Takes a key. */
  onInput(output: string) {
    const text = this.fontClipValue.trim()
    const deletes = output === 'del' || output === 'clear'
    if (this.place === 1) {
      this.fontClipValue = deletes ? '' : output
      return
    }
    if (!deletes && text.length >= this.place) return
    if (!deletes) this.fontClipValue = text + output
    else if (output === 'clear') this.fontClipValue = ' '
    else this.fontClipValue = text && (text.slice(0, -1) || ' ')
    QoKeyboardEvent.instance().event(QoKeyboardEvent.INPUT_LATER)
  }

  protected override releaseHeld() {
    this.clearEvent()
    super.releaseHeld()
  }
}
