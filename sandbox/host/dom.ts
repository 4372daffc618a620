/** Makes an element with its properties and what it holds. */
export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  props: Partial<HTMLElementTagNameMap[Tag]> = {},
  ...children: (Node | string)[]
) {
  const made: HTMLElementTagNameMap[Tag] = document.createElement(tag)
  Object.assign(made, props)
  // Children go in after the properties, as a `textContent` set later would wipe them out.
  made.append(...children)
  return made
}

/** A row of buttons of which one is chosen. */
export function choice<Value extends string>(
  labels: Record<Value, string>,
  chosen: Value,
  choose: (value: Value) => void,
) {
  const row = element('div', { className: 'choice' })
  for (const value of Object.keys(labels) as Value[]) {
    const button = element('button', { textContent: labels[value], ariaPressed: String(value === chosen) })
    button.onclick = () => {
      // The buttons themselves hold which one is chosen. The mark moves before `choose` runs, and
      // a click on the chosen button calls it again.
      for (const other of row.children) other.ariaPressed = String(other === button)
      choose(value)
    }
    row.append(button)
  }
  return row
}

/** A select box with its label. */
export function select<Value>(
  label: string,
  options: [string, Value][],
  chosen: Value,
  choose: (value: Value) => void,
) {
  const box = element('select', {}, ...options.map(([text]) => element('option', {}, text)))
  // A value that isn't among the options gives -1, which becomes 0: the first option shows, but
  // `choose` isn't called for it.
  box.selectedIndex = Math.max(
    0,
    options.findIndex(([, value]) => value === chosen),
  )
  // The option elements carry only text, so the value is found by its position.
  box.onchange = () => choose(options[box.selectedIndex][1])
  return element('label', {}, label, box)
}
