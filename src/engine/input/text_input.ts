import { clock } from '../../clock/clock'
import type { Node } from '../node'
import { hitTest } from '../pointer/hit_test'
import type { Area } from '../pointer/touch_area'
import { stage } from '../stage'
import { ascentOf, copyLook, fontOf } from '../text/measure'
import { BASELINE } from '../text/paint'
import { TextNode } from '../text/text_node'
import type { Run } from '../text/typeset'
import { Field, type FieldListener, type FieldLook } from './field'
import { admit } from './typing'

/** The one that has the keyboard. */
let typing: TextInput | undefined

/**
 * A field to type in. The canvas shows its text, so that it looks and lies like any label; while somebody types, the
 * browser's own field stands in its place.
 */
export class TextInput extends TextNode {
  /** Letters it takes, as in "0-9A-Za-z"; with "^" before them, those that it refuses. */
  restrict = ''
  /** How many letters it takes at most; 0 for any number. */
  maxChars = 0
  private value = ''
  private hint = ''
  private hintColor = '#A9A9A9'
  private kind: 'text' | 'password' | 'number' = 'text'
  private many = false
  private field: Field | undefined
  /** The browser's field shows letters, so the canvas must not. */
  private covered = false

  constructor() {
    super()
    this.overflow = 'hidden'
    this.valign = 'middle'
    this.cursor = 'text'
    this.on('click', this, this.focus)
  }

  /** Set by code it raises no event and is taken as it is. */
  get text(): string {
    return this.value
  }
  set text(value: string) {
    const text = `${value ?? ''}`
    if (text === this.value) return
    this.value = text
    this.field?.write(text)
    this.covered = !!this.field && text !== ''
    this.reset()
  }

  /** Shown while it is empty. */
  get prompt(): string {
    return this.hint
  }
  set prompt(value: string) {
    if (value === this.hint) return
    this.hint = value
    this.reset()
  }

  get promptColor(): string {
    return this.hintColor
  }
  set promptColor(value: string) {
    if (value === this.hintColor) return
    this.hintColor = value
    this.reset()
  }

  get type(): 'text' | 'password' | 'number' {
    return this.kind
  }
  set type(value: 'text' | 'password' | 'number') {
    if (value === this.kind) return
    this.kind = value
    this.reset()
    this.follow()
  }

  /** Several lines, of which the first stands at the top. */
  get multiline(): boolean {
    return this.many
  }
  set multiline(value: boolean) {
    if (value === this.many) return
    this.many = this.wordWrap = value
    this.valign = value ? 'top' : 'middle'
  }

  /** Whether it has the keyboard. */
  get focused(): boolean {
    return this.field !== undefined
  }

  /** Gives it the keyboard; on phones only within a tap. */
  focus() {
    if (this.field || !this.onStage) return
    typing?.blur()
    typing = this
    stage.typing = true
    this.field = new Field(stage.surface, this.many, this.listener)
    this.field.open(this.value)
    this.covered = this.value !== ''
    this.repaint()
    clock.loopTicks(1, this, this.follow)
    this.event('focus')
    this.follow()
  }

  /** Takes the keyboard away. */
  blur() {
    const { field } = this
    if (!field || typing !== this) return
    typing = undefined
    field.close()
    stage.typing = false
    // The keyboard takes a moment to go; a true change of the window meanwhile is made up for then.
    clock.once(1000, stage, stage.fill)
    this.field = undefined
    this.covered = false
    clock.clear(this, this.follow)
    this.repaint()
    this.event('blur')
  }

  protected override leaveStage() {
    this.blur()
    super.leaveStage()
  }

  protected override releaseHeld() {
    super.releaseHeld()
    this.value = ''
  }

  protected override wording(): readonly Run[] {
    if (!this.value) return [{ text: this.hint, look: copyLook(this, { color: this.hintColor }) }]
    if (this.kind !== 'password') return [{ text: this.value, look: this }]
    return [{ text: '•'.repeat([...this.value].length), look: copyLook(this, { letterSpacing: this.gap }) }]
  }

  override paintedArea(): Area | undefined {
    return this.covered ? undefined : super.paintedArea()
  }

  /** Keeps the browser's field where the node is, or ends it when the node can't be seen any more. */
  private readonly follow = () => {
    if (!this.field) return
    if (this.isInSight()) this.field.lay(this.fieldLook())
    else this.blur()
  }

  private isInSight(): boolean {
    for (let node: Node | null = this; node; node = node.parent) if (!node.visible) return false
    const { x, y } = this.toStage(this.width / 2, this.height / 2)
    const hit = hitTest(stage, x, y)?.node
    // Something of its own, or a page around it that takes no taps at the moment, doesn't cover it.
    return !hit || contains(this, hit) || contains(hit, this)
  }

  private fieldLook(): FieldLook {
    const { fontSize, leading } = this
    const { x, y, width } = this.textArea()
    const { ascent, descent } = ascentOf(this)
    const pitch = this.many ? fontSize + leading : Math.max(fontSize * 1.5, ascent + descent)
    // The browser centres a font's own height in each line; the canvas puts all fonts on one base line.
    const top = y + fontSize * BASELINE - (pitch - ascent - descent) / 2 - ascent
    const { zoom } = stage
    const origin = this.toStage(x, top)
    const right = this.toStage(x + 1, top)
    const down = this.toStage(x, top + 1)
    let alpha = 1
    for (let node: Node | null = this; node; node = node.parent) alpha *= node.alpha
    return {
      password: this.kind === 'password',
      keyboard: this.keyboard,
      font: fontOf(this),
      color: this.color,
      align: this.align,
      letterSpacing: this.gap,
      pitch,
      width: this.lineRoom ?? Math.max(width, fontSize) + fontSize,
      height: this.many ? this.height - top : pitch,
      matrix: [right.x - origin.x, right.y - origin.y, down.x - origin.x, down.y - origin.y, origin.x, origin.y].map(
        (value) => value * zoom,
      ),
      alpha,
    }
  }

  private get keyboard(): FieldLook['keyboard'] {
    if (/^[\d-]+$/.test(this.restrict)) return 'numeric'
    // A phone number's may begin with a "+".
    if (/^[\d+-]+$/.test(this.restrict)) return 'tel'
    return this.kind === 'number' ? 'decimal' : 'text'
  }

  /** Between two letters. A password's dots stand apart: close together they look like a line. */
  private get gap(): number {
    return this.letterSpacing + (this.kind === 'password' ? this.fontSize / 4 : 0)
  }

  private readonly listener: FieldListener = {
    typed: (typed, caret, composing) => {
      const { kind, maxChars } = this
      const restrict = this.restrict || (kind === 'number' ? '0-9.-' : '')
      const { text, caret: at } = admit(typed, caret, { restrict, maxChars })
      // An input method loses its thread when its unfinished letters are touched.
      if (!composing) this.field?.write(text, at)
      this.covered = (composing ? typed : text) !== ''
      this.repaint()
      if (text === this.value) return
      this.value = text
      this.reset()
      this.event('input')
    },
    key: (native) => {
      const { type, keyCode } = native
      // There is one field at a time, so the browser would jump out of the page.
      if (native.key === 'Tab') native.preventDefault()
      this.event(type, this.tellKey(native))
      // A listener that took the focus away has dealt with the key.
      if (type === 'keydown' && keyCode === 13 && !this.many && this.field) this.event('enter')
    },
    holds: ({ clientX, clientY }) => {
      const { x, y } = stage.pointAt(clientX, clientY)
      return this.isHit(x, y)
    },
    left: () => this.blur(),
  }

  /** The key alone: the browser's own event leads to the field and all that stands in it. */
  private tellKey({ type, key, code, keyCode }: KeyboardEvent): KeyboardEvent {
    const secret = this.kind === 'password' && key.length === 1
    return new KeyboardEvent(type, secret ? {} : { key, code, keyCode })
  }
}

function contains(outer: Node, inner: Node): boolean {
  for (let node: Node | null = inner; node; node = node.parent) if (node === outer) return true
  return false
}
