import type { Flow } from './flow'
import { openPark } from './home_tabs'

/** From the home over the playground's map to the pet's door, which lies at its right end. */
export async function visitPet(flow: Flow, page: string) {
  await openPark(flow, 5)
  await flow.client.evaluate(() => {
    const { find } = (window as unknown as { client: { find(path: string): { node: { x: number } } } }).client
    find('property/map').node.x = -980
  })
  await flow.tapFor('property/boxClick/5', page)
}

/** The film that plays ends. */
export const seen = (flow: Flow) => flow.page.getByRole('button', { name: 'Seen or closed' }).click()
