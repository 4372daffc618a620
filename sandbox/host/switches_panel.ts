import { switches } from '../service/routes/app_config'
import { element } from './dom'

/** What the servers let the client show. A change starts the client again. */
export function switchesPanel(restart: () => void) {
  const boxes = switches.map((name) => element('input', { type: 'checkbox', name, onchange: tell }))
  const list = element('details', {}, element('summary', { textContent: 'Switches' }))
  list.append(...boxes.map((box) => element('label', {}, box, box.name)))
  // Read anew each time: a reset turns all of them on again.
  list.ontoggle = async () => {
    const off: string[] = await (await fetch('/sandbox/off')).json()
    for (const box of boxes) box.checked = !off.includes(box.name)
  }

  async function tell() {
    const off = boxes.filter(({ checked }) => !checked).map(({ name }) => name)
    await fetch('/sandbox/off', { method: 'POST', body: JSON.stringify(off) })
    restart()
  }
  return element('section', { className: 'switches' }, list)
}
