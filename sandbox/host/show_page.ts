/*
 * Gathers the host's pages from the pages folder when the module loads and shows one of them over
 * the client. A module may export one page or a record of pages; both end in one map by name. A
 * shown page has a button for each outcome, and a click takes the page away and settles the
 * promise with that outcome's messages.
 */
import { element } from './dom'
import type { HostPage, Message } from './host_page'

type Found = HostPage | Record<string, HostPage>
const files = import.meta.glob<Found>('./pages/*.ts', { eager: true, import: 'default' })

const isPage = (found: Found): found is HostPage => typeof found.outcomes === 'function'
/**
 * A single page from './pages/login.ts' is named 'login', while a record brings its own keys; of
 * two equal names the later one wins.
 */
const pages = new Map<string, HostPage>(
  Object.entries(files).flatMap(([file, found]) =>
    isPage(found) ? [[file.slice('./pages/'.length, -'.ts'.length), found]] : Object.entries(found),
  ),
)

export const findHostPage = (name: string): HostPage | undefined => pages.get(name)

/** Shows a host page over the client until one of its outcomes is chosen. */
export function showHostPage(over: HTMLElement, name: string, page: HostPage, param: unknown): Promise<Message[]> {
  return new Promise((choose) => {
    const buttons = Object.entries(page.outcomes(param)).map(([label, messages]) =>
      element('button', {
        textContent: label,
        onclick: () => {
          cover.remove()
          choose(messages)
        },
      }),
    )
    const asked = element(
      'details',
      {},
      element('summary', {}, name),
      element('pre', {}, JSON.stringify(param, null, 2) ?? ''),
    )
    const card = element('article', {}, element('h2', {}, page.title), element('p', {}, page.about), asked)
    card.append(element('footer', {}, ...buttons))
    const cover = element('div', { className: 'host-page' }, card)
    over.append(cover)
  })
}
