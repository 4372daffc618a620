/*
 * Walks from the home over the playground's map into the arena and back out to the study page,
 * once for each of three devices. Each tapFor names the node that the next step builds on. The
 * errors gathered over the whole walk must be none.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { test } from '../flow'
import { openPark } from '../home_tabs'

const disk = { cookie_info: cookieOf(newFamily().children[0]) }

for (const device of ['phone', 'pad', 'pc'] as const)
  test(`from the home over the playground's map into the arena and back: ${device}`, async ({ open }) => {
    const flow = await open({ disk, host: { device } })
    await openPark(flow, 3)
    await flow.tapFor('property/boxClick/3', 'new_pkmain')
    // The child has won something meanwhile.
    await flow.see('new_pkmain/btnDraw')
    await flow.step(2000)
    await flow.tap('new_pkmain/btnDraw')
    await flow.gone('new_pkmain/btnDraw')
    await flow.step(1000)
    await flow.tapFor('new_pkmain/btnBack', 'property/btnBack')
    await flow.step(2000)
    await flow.tapFor('property/btnBack', 'page_study')
    expect(flow.errors).toEqual([])
  })
