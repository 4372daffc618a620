/** How and where the browser's field has to lie so that its text stands exactly where the canvas shows it. */
export interface FieldLook {
  password: boolean
  /** Which keyboard a phone opens. */
  keyboard: 'text' | 'numeric' | 'tel' | 'decimal'
  font: string
  color: string
  align: string
  letterSpacing: number
  /** Pixels from one line to the next. */
  pitch: number
  width: number
  height: number
  /** From these pixels to the surface's. */
  matrix: readonly number[]
  alpha: number
}

/** What a field tells its node. */
export interface FieldListener {
  /** The text changed; `composing` while an input method still works on it. */
  typed(value: string, caret: number, composing: boolean): void
  key(event: KeyboardEvent): void
  /** Whether a tap on the canvas is one on the field: its node may be larger. */
  holds(event: PointerEvent): boolean
  /** Somebody tapped elsewhere, or the browser took the focus away. */
  left(): void
}

/**
 * The browser's own text field, which is in the page only while somebody types in it. So every keyboard and input
 * method works, nothing but the typed text can lie in the wrong order over the canvas, and no password stays behind.
 */
export class Field {
  private readonly element: HTMLInputElement | HTMLTextAreaElement
  private readonly ending = new AbortController()
  private composing = false
  private closing = false

  constructor(
    private readonly surface: HTMLElement,
    multiline: boolean,
    private readonly listener: FieldListener,
  ) {
    const element = (this.element = document.createElement(multiline ? 'textarea' : 'input'))
    element.autocomplete = 'off'
    element.spellcheck = false
    element.setAttribute('autocapitalize', 'off')
    element.setAttribute('autocorrect', 'off')
    element.setAttribute('enterkeyhint', multiline ? 'enter' : 'done')
    element.style.cssText =
      'position:absolute;left:0;top:0;margin:0;padding:0;border:0;outline:0;background:none;resize:none;' +
      'box-sizing:border-box;transform-origin:0 0;overflow:hidden auto;scrollbar-width:none;border-radius:0;' +
      'appearance:none;-webkit-appearance:none;-webkit-user-select:text;user-select:text'
    this.listen()
  }

  /** Must run inside the tap's own event, else a phone doesn't open its keyboard. */
  open(value: string) {
    this.surface.append(this.element)
    this.element.value = value
    this.element.focus({ preventScroll: true })
    this.element.setSelectionRange(value.length, value.length)
  }

  lay(look: FieldLook) {
    const { element } = this
    const css = element.style
    css.font = look.font
    css.lineHeight = `${look.pitch}px`
    css.color = css.caretColor = look.color
    css.textAlign = look.align
    css.letterSpacing = `${look.letterSpacing}px`
    css.width = `${look.width}px`
    css.height = `${look.height}px`
    css.transform = `matrix(${look.matrix.map((value) => value.toFixed(4)).join(',')})`
    css.opacity = `${look.alpha}`
    element.inputMode = look.keyboard
    // Never "number": that one takes an "e", has arrows, and hides its text from us while it is no number.
    if (element instanceof HTMLInputElement) element.type = look.password ? 'password' : 'text'
  }

  /** Replaces what stands in it. */
  write(value: string, caret = value.length) {
    if (this.element.value === value) return
    this.element.value = value
    this.element.setSelectionRange(caret, caret)
  }

  /** Takes it out of the page. Letters that an input method still worked on count as typed. */
  close() {
    if (this.closing) return
    this.closing = true
    this.element.blur()
    this.finish()
    this.ending.abort()
    this.element.value = ''
    this.element.remove()
    // The browser may have scrolled the page to show the field above the keyboard.
    this.surface.scrollTo(0, 0)
    scrollTo(0, 0)
  }

  private finish() {
    if (!this.composing) return
    this.composing = false
    this.tell()
  }

  private tell() {
    const { value, selectionStart } = this.element
    this.listener.typed(value, selectionStart ?? value.length, this.composing)
  }

  private listen() {
    const { element, surface, listener } = this
    const { signal } = this.ending
    const on = <E extends Event>(target: HTMLElement, type: string, heard: (event: E) => void, capture = false) =>
      target.addEventListener(type, heard as (event: Event) => void, { signal, capture })
    on(element, 'input', () => this.tell())
    on(element, 'compositionstart', () => (this.composing = true))
    on(element, 'compositionend', () => this.finish())
    on<KeyboardEvent>(element, 'keydown', (event) => listener.key(event))
    on<KeyboardEvent>(element, 'keyup', (event) => listener.key(event))
    on(element, 'blur', () => {
      // When the whole window loses the focus, it comes back to this field.
      if (!this.closing && document.activeElement !== element) listener.left()
    })
    // Taps and the wheel belong to the text here, not to the stage beneath.
    for (const type of ['pointerdown', 'wheel', 'contextmenu']) on(element, type, (event) => event.stopPropagation())
    on<PointerEvent>(
      surface,
      'pointerdown',
      (event) => {
        if (event.target !== element && !listener.holds(event)) listener.left()
      },
      true,
    )
    // A finger's tap ends with a made-up mouse press on the canvas, which would take the focus away again.
    on(surface, 'mousedown', (event) => {
      if (event.target !== element) event.preventDefault()
    })
  }
}
