/*
 * Checks how `guide_view` leads a family on from the host's page about a new child, with a
 * simulated host and a clock moved by hand. The tests cover a host that reports success twice,
 * hosts that bring no result, and a client begun anew beneath the question. `client.asked` holds
 * the pages opened within the client, while `client.host.heard` holds what was asked of the host.
 */
import { beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { E_HOME_TAB_ITEM } from '../../common/home'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { terrok } from '../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { guide_view } from './guide_view'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

test('a new child comes home once, to its classes, however often the host says that it can', async () => {
  const client = await startPages({ guide_view })
  client.host.views.login_newUser = { returnCode: 0 }
  await client.open('guide_view', E_UI_TYPE.STATIC_BACK)
  await settle()
  // Forgets the openings so far, so that the list below holds only what the host's messages cause.
  client.asked.length = 0
  // Two letters, two rounds: the second message must be stopped by `isGoing`.
  for (const _ of 'ab') client.host.say('login_newUserSuccess')
  await settle()
  expect(client.asked).toEqual([{ page: 'home_enter', params: { tabId: E_HOME_TAB_ITEM.CLASS } }])
  expect(client.find('guide_view')).toBeUndefined()
})

test.each<[how: string, host: object | undefined, closes?: (say: (action: string) => void) => void]>([
  ['closes and says nothing', { returnCode: 0 }],
  ['closes and says so', { returnCode: 0 }, (say) => say('action_flush_top_ui')],
  ['never answers', undefined],
  ['refuses', { returnCode: 5 }],
])('a host that %s leaves the family two ways: it is asked again, or back to the login', async (_, answer, closes) => {
  const client = await startPages({ guide_view })
  // Signing out looks up this predefined page, so it has to be known before the button is tapped.
  terrok.addPreDefineUI({ model: 'new_login', page: 'login_view', type: E_UI_TYPE.STATIC_BACK })
  if (answer) client.host.views.login_newUser = answer
  const asked = () =>
    client.host.heard('requestOpenView').filter((view) => (view as { subModule: string }).subModule === 'login_newUser')
  const page = await client.open<guide_view>('guide_view', E_UI_TYPE.STATIC_BACK)
  // Set after the page has opened and before `settle`, to keep the host's answer back.
  if (!answer) client.host.holds.add('requestOpenView')
  await settle()
  if (closes) closes((action) => client.host.say(action))
  else clock.advance(3000)
  await settle()
  clock.advance(1000)
  expect(page.boxWays.visible).toBe(true)
  finger.tap(page.btnGo)
  await settle()
  expect(asked()).toHaveLength(2)
  // Asking again hid the two ways. This is longer than the 3000 ms of `COVERED`, so they are back
  // for the tap on `btnLogin`.
  clock.advance(4000)
  // A late answer to a withheld request must not disturb the way to the login.
  client.host.answerHeld()
  await settle()
  finger.tap(page.btnLogin)
  await settle()
  expect([client.asked.at(-1)?.page, page.destroyed]).toEqual(['login_view', true])
})

test('parents are not asked about their child twice when the client begins anew beneath the question', async () => {
  const client = await startPages({ guide_view })
  const guide = { model: 'test', page: 'guide_view', type: E_UI_TYPE.STATIC_BACK }
  await terrok.openUI({ ...guide, paramsPassType: E_PARAM_PASS_TYPE.RECOVER })
  await settle()
  expect(client.host.heard('requestOpenView')).not.toContainEqual(
    expect.objectContaining({ subModule: 'login_newUser' }),
  )
  // Exactly `COVERED`: the question wasn't asked again, but the two ways still have to appear.
  clock.advance(3000)
  expect(client.find<guide_view>('guide_view')!.boxWays.visible).toBe(true)
})
