import type { Flow } from './flow'

/** Opens the arena over the home. */
export const enterArena = (flow: Flow) =>
  openOver(flow, { model: 'mini_game.pk_sudoku', page: 'new_pkmain', type: 2, resolution: 0 })

/** Opens a page over the home. */
export async function openOver(flow: Flow, page: object) {
  await flow.see('home_enter/page_class/panel_list/0')
  await flow.client.evaluate(
    (page) =>
      (window as unknown as { client: { terrok: { openUI(page: object): unknown } } }).client.terrok.openUI(page),
    page,
  )
  await flow.step(1100)
}

/** Takes the stars that wait for the child at its first visit. */
export async function takePrize(flow: Flow) {
  await flow.see('new_pkmain/btnDraw')
  // It springs open first.
  await flow.step(500)
  await flow.tap('new_pkmain/btnDraw')
}
