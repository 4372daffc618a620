/*
 * Takes a child from the home over the playground's map into the arena, draws the prize there and
 * goes back to the study page, once for each of three devices. The way in is tried several times,
 * and the errors that the flow has gathered are looked at last.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import type { Found } from '../src/start/inspect'
import { type Flow, test } from './flow'

type ClientWindow = Window & { client: { find(path: string): Found | undefined } }

const disk = { cookie_info: cookieOf(newFamily().children[0]) }

/** A tap is lost as long as clouds lie over the map, or a window opens there: then the child taps once more. */
async function enterArena(flow: Flow) {
  for (let tries = 0; tries < 6; tries++) {
    await flow.tap('property/boxClick/3')
    await flow.step(1000)
    // A wait that times out gives undefined instead of throwing, so the loop goes on to the next
    // tap. After six vain tries the function returns quietly, and the test's own wait for
    // `btnDraw` has to notice it.
    const stands = await flow.client
      .waitForFunction(() => !!(window as unknown as ClientWindow).client.find('new_pkmain'), undefined, {
        timeout: 5000,
      })
      .catch(() => undefined)
    if (stands) return
  }
}

for (const device of ['phone', 'pad', 'pc'] as const)
  test(`from the home over the playground's map into the arena and back: ${device}`, async ({ open }) => {
    const flow = await open({ disk, host: { device } })
    await flow.see('page_class/panel_list/0')
    await flow.tap('home_enter/box_tab/2')
    await flow.tap('page_study/btn_playGround')
    await flow.page.getByRole('button', { name: 'All downloaded' }).click()
    await flow.see('property/boxClick/3')
    await flow.step(2000)
    await enterArena(flow)
    // The child has won something meanwhile.
    await flow.see('new_pkmain/btnDraw')
    await flow.step(2000)
    await flow.tap('new_pkmain/btnDraw')
    await flow.gone('new_pkmain/btnDraw')
    await flow.step(1000)
    await flow.tap('new_pkmain/btnBack')
    await flow.see('property/btnBack')
    await flow.step(2000)
    await flow.tap('property/btnBack')
    await flow.see('page_study')
    expect(flow.errors).toEqual([])
  })
