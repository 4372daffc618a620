import { TextInput } from '../engine/input/text_input'

/** What some keyboards leave in a field while a letter is being made. */
const UNFINISHED = '\u2006'

/** A field to type in, whose dots are small while nobody edits a password. */
export class text_input extends TextInput {
  constructor() {
    super()
    this.on('blur', this, this.shrink)
    this.on('focus', this, this.grow)
  }

  private shrink() {
    const { type, text } = this
    if (type !== 'password' || !text) this.scale(1)
    else if (text !== UNFINISHED) this.scale(0.6)
  }

  private grow() {
    if (this.type === 'password') this.scale(1)
  }
}
