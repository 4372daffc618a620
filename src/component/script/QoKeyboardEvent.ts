import { Emitter } from '../../engine/emitter'

/** What a keyboard needs to know of the cell that it serves. */
export interface AnswerCell {
  readonly camp: number | string | undefined
  readonly arrowDirection: number | string
  readonly width: number
  readonly height: number
}

interface KeyboardEvents {
  show: [cell: AnswerCell, middle: { x: number; y: number }]
  hideKeyboards: []
  qoKeyClick: [output: string]
  inputLater: []
}

/** Joins keys, answer cells and keyboards, which know nothing of each other. */
export class QoKeyboardEvent extends Emitter<KeyboardEvents> {
  /** A cell was tapped and wants its keyboard. */
  static readonly KEYBOARD_SHOW = 'show'
  /** Hides every keyboard that isn't fixed. */
  static readonly HIDE_KEYBOARDS = 'hideKeyboards'
  /** A key was tapped. */
  static readonly KEY_CLICK = 'qoKeyClick'
  /** A cell for several characters took a key. */
  static readonly INPUT_LATER = 'inputLater'
  /** On the app's event bus, not here: a keyboard has hidden itself. */
  static readonly KEYBOARD_HIDE = 'hide'
  private static one: QoKeyboardEvent | undefined

  static instance(): QoKeyboardEvent {
    return (QoKeyboardEvent.one ??= new QoKeyboardEvent())
  }
}
