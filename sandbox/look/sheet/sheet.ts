/*
 * Puts a page with a row of tabs on the stage and fills it with one part, chosen by name. The glob
 * gives a loader for each file, so the tabs need only the file names, and just the chosen part is
 * loaded. A tab changes the address instead of swapping nodes, so each part starts on a fresh
 * page.
 */
import { layout } from '../../../src/core/layout/layout'
import { box, hbox, label, view } from '../../../src/core/layout/makers'
import { Page } from '../../../src/core/layout/page'
import type { Node } from '../../../src/engine/node'
import { Label } from '../../../src/engine/nodes/label'
import { Drawing } from '../../../src/engine/nodes/shapes'
import { stage } from '../../../src/engine/stage'

/** Each file beside this one shows one subject: a function `show` that gives a node of 1840 × 850. */
const parts = import.meta.glob<{ show(): Node }>(['./*.ts', '!./sheet.ts', '!./exhibit.ts'])

const frame = layout((v) =>
  view(
    { width: v(1920, 2048), height: v(1000, 1536), left: 0, right: 0, top: 0, bottom: 0 },
    hbox({ var: 'tabs', x: 40, y: 34, space: 36 }),
    box({ var: 'hall', x: 40, y: 130 }),
    label({ var: 'title', x: 40, y: 130, fontSize: 36 }),
  ),
)

class Sheet extends Page(frame) {}

/** Shows the sheet of controls: `?page=sheet&part=lists`. */
export async function showSheet(part = 'pictures') {
  const sheet = new Sheet()
  // Goes in at index 0 to lie behind the tabs and the hall.
  sheet.addChildAt(new Drawing().drawRect(0, 0, 2048, 1640, { fillColor: '#EAF7FF' }), 0)
  stage.addChild(sheet)
  for (const file of Object.keys(parts)) {
    // './text.ts' becomes 'text'.
    const name = file.slice(2, -3)
    const tab = sheet.tabs.addChild(new Label())
    const chosen = name === part
    Object.assign(tab, { text: name, fontSize: 36, color: chosen ? '#EF713A' : '#36515B', bold: chosen })
    // Setting `location.search` reloads the page; starting from the present query keeps its other
    // parameters.
    tab.on('click', tab, () => {
      const query = new URLSearchParams(location.search)
      query.set('part', name)
      location.search = query.toString()
    })
  }
  // An unknown name finds no loader, and the title says so.
  const load = parts[`./${part}.ts`]
  if (load) sheet.hall.addChild((await load()).show())
  else sheet.title.text = `There is no part "${part}"`
}
