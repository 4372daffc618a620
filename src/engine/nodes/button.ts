import type { Texture } from 'pixi.js'
import { cut } from '../loader/cut'
import type { Pointing } from '../pointer/pointing'
import { Image } from './image'
import { Label } from './label'

/** How it looks: at rest, under a mouse, pressed. */
type State = 0 | 1 | 2

/** Rows of the picture for the three states, by the number of rows. */
const ROWS: Record<number, readonly number[]> = { 1: [0, 0, 0], 2: [0, 1, 1], 3: [0, 1, 2] }

/** A picture with a look for each state, and a text on it. */
export class Button extends Image {
  private rows = 3
  private state: State = 0
  private words: Label | undefined
  private colors = ['#000000']

  constructor() {
    super()
    this.on('over', this, this.hover)
    this.on('press', this, this.push)
    this.on('release', this, this.hover)
    this.on('out', this, this.rest)
  }

  /** How many looks its picture holds, one below the other: 1, 2 (at rest, touched) or 3 (at rest, under a mouse, pressed). */
  get stateNum(): number {
    return this.rows
  }
  set stateNum(value: number) {
    this.rows = value
    this.refresh()
  }

  get label(): string {
    return this.words?.text ?? ''
  }
  set label(value: string) {
    if (value || this.words) this.text.text = value
  }

  get labelSize(): number {
    return this.text.fontSize
  }
  set labelSize(value: number) {
    this.text.fontSize = value
  }

  get labelFont(): string {
    return this.text.font
  }
  set labelFont(value: string) {
    this.text.font = value
  }

  get labelBold(): boolean {
    return this.text.bold
  }
  set labelBold(value: boolean) {
    this.text.bold = value
  }

  /** One colour for all states, or one for each: "at rest,under a mouse,pressed". */
  get labelColors(): string {
    return this.colors.join()
  }
  set labelColors(value: string) {
    this.colors = value.split(',')
    this.change(this.state)
  }

  /** Width of the text's outline. */
  get labelStroke(): number {
    return this.text.stroke
  }
  set labelStroke(value: number) {
    this.text.stroke = value
  }

  get labelStrokeColor(): string {
    return this.text.strokeColor
  }
  set labelStrokeColor(value: string) {
    this.text.strokeColor = value
  }

  get labelAlign(): 'left' | 'center' | 'right' {
    return this.text.align
  }
  set labelAlign(value: 'left' | 'center' | 'right') {
    this.text.align = value
  }

  protected override part(source: Texture): Texture | undefined {
    return cut(source, 1, this.rows)[(ROWS[this.rows] ?? ROWS[1])[this.state]]
  }

  /** Made when it is first needed: most buttons have no text. */
  private get text(): Label {
    if (this.words) return this.words
    const text = new Label()
    this.words = text
    text.align = 'center'
    text.valign = 'middle'
    text.color = this.colors[0]
    text.left = text.right = text.top = text.bottom = 0
    return this.addChild(text)
  }

  private change(state: State) {
    this.state = state
    if (this.words) this.words.color = this.colors[state] ?? this.colors[0]
    if (this.rows > 1) this.refresh()
  }

  private hover({ native }: Pointing) {
    // A finger that has left hovers nowhere.
    this.change(native instanceof PointerEvent && native.pointerType === 'touch' ? 0 : 1)
  }

  private push() {
    this.change(2)
  }

  private rest() {
    this.change(0)
  }
}
