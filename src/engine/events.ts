import type { Pointing } from './pointer/pointing'

/** The engine's own events and what their listeners get. Pages raise others as they like. */
export interface NodeEvents {
  /** Pointer: press, then release, then click; each on the node that was hit, then on its parents up to the stage. */
  press: [Pointing]
  release: [Pointing]
  click: [Pointing]
  /** In place of release and click: the system took the finger away, or another one took its place. */
  cancel: [Pointing]
  move: [Pointing]
  over: [Pointing]
  out: [Pointing]
  wheel: [Pointing]
  /** A finger came down on it or on anything in it, deaf nodes included; `stop` doesn't end it. For what scrolls. */
  grab: [Pointing]
  /** While it follows the pointer: the first movement, each one, and coming to rest after the finger left. */
  dragstart: [Pointing]
  dragmove: [Pointing]
  dragend: []
  /** On the stage only: the pointer left the window. */
  leave: []
  /** Put on the stage, every time; children before their parents. */
  display: []
  /** Taken off the stage, every time. */
  undisplay: []
  /** Its own size changed. On the stage: the window did. */
  resize: []
  /** A picture, template or sound has arrived, or failed to. */
  loaded: []
  failed: []
  /** A text's letters may have other widths, as a font has come. */
  renewed: []
  /** Text fields. `input` is never raised by a text set in code. */
  input: []
  focus: []
  blur: []
  enter: []
  keydown: [KeyboardEvent]
  keyup: [KeyboardEvent]
  /** A skeleton's clip ended or was stopped. */
  stopped: []
  /** A link of a rich text was tapped. */
  link: [href: string]
}
