import type { Flow } from './flow'

/** From the home over the playground's map to the pet's door, which lies at its right end. */
export async function visitPet(flow: Flow, page: string) {
  await flow.see('home_enter/box_tab/2')
  await flow.step(2000)
  await flow.tapFor('home_enter/box_tab/2', 'page_study/btn_playGround')
  await flow.tap('page_study/btn_playGround')
  await flow.page.getByRole('button', { name: 'All downloaded' }).click()
  await flow.see('property/boxClick/5')
  await flow.step(2500)
  await flow.client.evaluate(() => {
    const { find } = (window as unknown as { client: { find(path: string): { node: { x: number } } } }).client
    find('property/map').node.x = -980
  })
  await flow.tapFor('property/boxClick/5', page)
}

/** The film that plays ends. */
export const seen = (flow: Flow) => flow.page.getByRole('button', { name: 'Seen or closed' }).click()
