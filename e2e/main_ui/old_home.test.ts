/*
 * Opens the older home screen, which these tests reach through terrok.switchUI and not by a tap,
 * and walks through what it offers. A child with a course signs up for a large lesson, begins to
 * change the time, thinks again and returns to the present home. A child without a course is led
 * to its evaluation.
 */
import { cookieOf, newFamily } from '../../sandbox/service/family'
import type { terrok } from '../../src/terrok/terrok'
import { type Flow, test } from '../flow'
import { openAsNew } from '../new_child'

const [child] = newFamily().children
const disk = { cookie_info: cookieOf(child) }
const HOME = { model: 'home', page: 'home_enter', type: 0 }
const OLD = { model: 'main_ui', page: 'static_main_view', type: 0, playTrans: true }
/**
 * Paths built from the names: 'cards' becomes 'pages/main_ui/cards.atlas'. They are added to the
 * old view's description when it is opened.
 */
const ATLASES = ['new_assets', 'cards', 'assets'].map((name) => `pages/main_ui/${name}.atlas`)

type ClientWindow = Window & { client: { terrok: typeof terrok } }

/** As the debug console does it. */
async function openOldHome(flow: Flow) {
  // The switch leaves from home_enter, so that view has to stand first.
  await flow.see('page_class/panel_list/0')
  await flow.client.evaluate(([home, old]) => (window as never as ClientWindow).client.terrok.switchUI(home, old), [
    HOME,
    { ...OLD, atlas: ATLASES },
  ] as const)
  await flow.see('static_main_view/boxCards/0')
  await flow.step(1500)
}

test('the old home has the cards of a child who pays; it signs up for a large lesson, and changes its mind', async ({
  open,
}) => {
  const flow = await open({ disk })
  await openOldHome(flow)
  await flow.tapFor('static_main_view/btnBigLive', 'big_live_sign/mListTime/0')
  await flow.step(1000)
  await flow.tap('big_live_sign/mListTime/0')
  await flow.tapFor('big_live_sign/btnSigning', 'sign_yes/btnToSign')
  await flow.step(1000)
  await flow.tapFor('sign_yes/btnToSign', 'big_live_tixing_tips/btn_know')
  await flow.step(1000)
  await flow.tap('big_live_tixing_tips/btn_know')
  await flow.gone('sign_yes')
  await flow.step(1000)
  // The same button as before now leads to btnChangeTime, since the child is signed up.
  await flow.tapFor('static_main_view/btnBigLive', 'big_live_sign/btnChangeTime')
  await flow.step(1000)
  await flow.tapFor('big_live_sign/btnChangeTime', 'sign_cancel/btnAgainThink')
  await flow.step(1000)
  await flow.tap('sign_cancel/btnAgainThink')
  // Thinking again doesn't close the window at once: it offers a second button, which does.
  await flow.see('sign_cancel/btnCloseTwo')
  await flow.step(1000)
  await flow.tap('sign_cancel/btnCloseTwo')
  await flow.gone('sign_cancel')
  await flow.step(1000)
  await flow.tap('static_main_view/img_new')
  await flow.see('home_enter')
})

test('a child who has no course yet begins with its evaluation there', async ({ open }) => {
  // This child comes from openAsNew, not from the cookie above, which belongs to one who has
  // courses.
  const flow = await openAsNew(open)
  await openOldHome(flow)
  await flow.tapFor('static_main_view/boxCards/btnEvaluation', 'type_guide/btnNext1')
})
