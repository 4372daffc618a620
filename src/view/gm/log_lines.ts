/** So many lines are kept, until a tester asks for more. */
const STEPS = [100, 500, 1000]

/** The lines of the log that the console keeps, and which of them it shows. */
export class LogLines {
  /** When there are so many, the next one begins afresh. */
  most = STEPS[0]
  private lines: string[] = []
  private matches = (_line: string) => true

  add(line: string) {
    if (this.lines.length >= this.most) this.clear()
    this.lines.push(line)
  }

  clear() {
    this.lines = []
  }

  /** Shows only lines that match a regular expression, whatever their case. One that isn't valid is plain text. */
  set filter(filter: string) {
    const pattern = regExp(filter)
    const text = filter.toLowerCase()
    this.matches = (line) => (pattern ? pattern.test(line) : line.toLowerCase().includes(text))
  }

  /** Keeps more lines, or few again. */
  stepMost() {
    this.most = STEPS[STEPS.indexOf(this.most) + 1] ?? STEPS[1]
  }

  /** What is shown. */
  get text(): string {
    return this.lines.filter(this.matches).join('')
  }
}

function regExp(source: string): RegExp | undefined {
  try {
    return new RegExp(source, 'i')
  } catch {
    return undefined
  }
}
