import { expect } from 'vitest'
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

/** What was used or bought, by its number in the store. */
export const sent = async (flow: Flow, path: string) =>
  (await flow.requests())
    .filter((one) => one.path.endsWith(path))
    .map(({ body }) => (body as { item_id: number }).item_id)

/** Visits the pet for the first time, with the film that greets a child then. */
export async function comeHome(flow: Flow, home: string) {
  await visitPet(flow, `${home}/panel`)
  await flow.step(1100)
  await seen(flow)
  await flow.step(4500)
}

/** Opens a room of the pet's by its door. */
export async function enter(flow: Flow, from: string, door: string, room: string) {
  await flow.step(1500)
  await flow.tapFor(`${from}/${door}`, `${room}/mList/0`)
  await flow.step(1500)
}

/** Lays the first thing of the tray on the plate, and gives it to the pet. */
export async function give(flow: Flow, room: string, times: number) {
  await flow.tap(`${room}/mList/0`)
  await flow.step(1500)
  await flow.tap(`${room}/plateHit`)
  await expect.poll(async () => (await sent(flow, 'useItem')).length).toBe(times)
  for (let i = 0; i < 5; i++) await flow.step(2000)
}
