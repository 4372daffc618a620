import { element } from './dom'

/** A growing list in the side panel, latest on top; a row opens to show its details. */
export class Feed {
  readonly view = element('section', { className: 'feed' })
  private readonly list = element('div', { className: 'rows' })

  constructor(title: string, empty: string, ...tools: HTMLElement[]) {
    this.list.dataset.empty = empty
    this.view.append(element('header', {}, element('h2', {}, title), ...tools), this.list)
  }

  /** Adds a row; `mark` makes it stand out. */
  add(text: string, details: unknown, note = '', mark = false) {
    const cut = text.lastIndexOf('/') + 1
    const summary = element(
      'summary',
      { title: text },
      element('span', {}, element('small', {}, text.slice(0, cut)), text.slice(cut)),
      element('em', {}, note),
    )
    const row = element('details', { className: mark ? 'marked' : '' }, summary)
    // The text is made when a row is first opened: most never are.
    row.ontoggle = () => {
      if (row.childElementCount === 1) row.append(element('pre', {}, JSON.stringify(details, null, 2) ?? ''))
    }
    this.list.prepend(row)
    while (this.list.childElementCount > 200) this.list.lastElementChild!.remove()
  }

  clear() {
    this.list.replaceChildren()
  }
}
