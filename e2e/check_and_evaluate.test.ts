/*
 * Plays a child's and a parent's ways through the assessment centre, with the host's own pages
 * answered by pressing buttons in the shell page around the client. Every test starts from
 * `atCentre`, which opens a flow of its own for the same signed-in child. The steps of time
 * between taps matter: they let windows settle and keep a second opening from being taken for a
 * double tap.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { type Flow, test } from './flow'
import { openStudy } from './home_tabs'

const [child] = newFamily().children
const disk = { cookie_info: cookieOf(child) }

/** What the child does on a page of the host. */
const does = ({ page }: Flow, what: string) => page.getByRole('button', { name: what, exact: true }).click()

/** From the home into the assessment centre, past the note about what still waits. */
async function atCentre(open: (start: object) => Promise<Flow>, host = {}) {
  const flow = await open({ host, disk })
  await openStudy(flow)
  await flow.tap('home_enter/page_study/btn_evaluation')
  await flow.see('stage_evaluate_pop/btn_close')
  // The note falls into its place first.
  await flow.step(1100)
  await flow.tap('stage_evaluate_pop/btn_close')
  await flow.gone('stage_evaluate_pop')
  return flow
}

// The whole way is played once for each kind of device, as a test of its own.
for (const device of ['phone', 'pad', 'pc'])
  test(`an evaluation is begun, left half done, and ends in its report: ${device}`, async ({ open }) => {
    const flow = await atCentre(open, { device })
    await flow.tap('assessment_center/imgAss3')
    const card = 'stage_assess/_listScroll/2'
    await flow.tap(`${card}/_btnStart`)
    // Leaving it half done is what brings up the button to continue on the same card; finishing it
    // brings up the one for the report.
    await does(flow, 'Half done')
    // Within a second a page that opens again counts as tapped twice.
    await flow.step(1000)
    await flow.tap(`${card}/_btnContione`)
    await does(flow, 'Done')
    await flow.tap(`${card}/_btnLookReport`)
    await does(flow, 'Back')
    await flow.tapFor('stage_assess/_btnBack', 'assessment_center/imgAss1')
  })

test('what was done is done again only after a yes', async ({ open }) => {
  const flow = await atCentre(open)
  // Counts how often the host was asked to open the lesson page, whether or not the child finished
  // there.
  const begun = () =>
    flow.page.evaluate(() => window.sandbox.opened.filter(({ page }) => page === 'evaluation_lesson').length)
  await flow.tap('assessment_center/imgAss1')
  const card = 'topic_assessment_fold/_listTopic/2'
  // Asks to do the topic again and presses the given button of the window that wants a yes or no.
  const answer = async (button: string) => {
    await flow.tapFor(`${card}/_btnAgain`, `confirm_window/${button}`)
    await flow.step(1000)
    await flow.tap(`confirm_window/${button}`)
  }
  await answer('benRes')
  // Time passes before the count, so that a page which opened late in spite of the no would be
  // noticed.
  await flow.step(1100)
  expect(await begun()).toBe(0)
  await answer('btnOk')
  await does(flow, 'Leave')
  // Leaving at once still counts, since the page was opened; the earlier no has added nothing.
  expect(await begun()).toBe(1)
})

test('parents are led to the evaluation that finds the grade, and see its report', async ({ open }) => {
  const flow = await atCentre(open)
  await flow.tap('assessment_center/imgAss2')
  const card = 'sudoku_score_assess/_listScroll/0'
  await flow.tap(`${card}/_btnStart`)
  await flow.tap('type_guide/btnNext1')
  await flow.tap('type_guide/TypeList/3')
  await flow.step(1600)
  await flow.tapFor('type_guide/btnNext2', 'type_guide/btnTimeDown')
  await flow.step(5000)
  await flow.tap('type_guide/btnNext3')
  await does(flow, 'Done')
  await flow.tap(`${card}/_btnMath`)
  await does(flow, 'Back')
})
