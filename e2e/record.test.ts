import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { type Flow, test } from './flow'
import { openStudy } from './home_tabs'

const [child] = newFamily().children
/** The recorded lessons have shown the child round before. */
const disk = { cookie_info: cookieOf(child), isGoTopointrecord: true }

type ClientWindow = Window & { client: { find(path: string): { node: { text: string; value: string } } | undefined } }

/** To the lessons that answer the child: the study tab, the hub, their list. */
async function atList(open: (start: object) => Promise<Flow>, device: string) {
  const flow = await open({ host: { device }, disk })
  await openStudy(flow)
  await flow.tapFor('home_enter/page_study/btn_record', 'record_selview/btn_AI')
  // Clouds lie over each page until it stands.
  await flow.step(1500)
  await flow.tapFor('record_selview/btn_AI', 'ai_view/list/0')
  await flow.step(1500)
  return flow
}

/** A part of a card in view, counted from the left. */
const card = (place: number, part: string) => `cousel_view/list/${place}/${part}`

/** A part of a chapter's card, wherever the row stands. */
async function chapter(flow: Flow, number: number, part: string): Promise<string> {
  const found = await flow.client.waitForFunction((number) => {
    const { find } = (window as unknown as ClientWindow).client
    return ['0', '1', '2', '3', '4'].find((i) => find(`cousel_view/list/${i}/lab_no`)?.node.text === `${number}`)
  }, number)
  return card(Number(await found.jsonValue()), part)
}

const inHost = (flow: Flow, outcome: string) => flow.page.getByRole('button', { name: outcome, exact: true }).click()

/** Does a part of the third chapter in the host's page, and sees its stars counted. */
async function winStars(flow: Flow, count: number) {
  await inHost(flow, 'Done')
  await flow.see('cousel_view/tipBox')
  await flow.step(3100)
  const clip = await chapter(flow, 3, 'clip')
  await flow.client.waitForFunction(
    ([clip, count]) => (window as unknown as ClientWindow).client.find(clip)?.node.value === count,
    [clip, `${count}`] as const,
  )
  await flow.step(1500)
}

for (const device of ['pad', 'phone'])
  test(`a lesson is prepared for first, taken, and its stars are counted: ${device}`, async ({ open }) => {
    const flow = await atList(open, device)
    await flow.tapFor('ai_view/list/0', card(2, 'btn_study1'))
    await flow.step(1500)
    await flow.tapFor(card(2, 'btn_study1'), 'pop_pre/btnPre')
    await flow.step(1500)
    await flow.tap('pop_pre/btnPre')
    await winStars(flow, 3)
    await flow.tap(await chapter(flow, 3, 'btn_study1'))
    await winStars(flow, 6)
    await flow.tapFor('cousel_view/btn_break', 'ai_view/list/0')
  })

test('a chapter is found, a locked one says when it opens, and a camp that is over can be looked at', async ({
  open,
}) => {
  const flow = await atList(open, 'pad')
  // The beginning of the third camp is in view.
  await flow.tapFor('ai_view/list/2/img_ft', 'publicity/btnClose')
  await flow.step(1500)
  await flow.tap('publicity/btnClose')
  await flow.gone('publicity')
  await flow.tapFor(card(1, 'img'), 'pop_lock/btn_sure')
  await flow.step(1500)
  await flow.tap('pop_lock/btn_sure')
  await flow.gone('pop_lock')

  await flow.tapFor('cousel_view/btnSearch', 'cousel_view/inputSearch')
  await flow.tap('cousel_view/inputSearch')
  await flow.page.keyboard.type('方块')
  await flow.page.keyboard.press('Enter')
  await flow.see('cousel_view/htmlTips')
  expect((await flow.requests()).findLast(({ path }) => path.endsWith('chapterList'))?.body).toMatchObject({
    campId: 143,
    keyword: '方块',
  })
  await flow.tap('cousel_view/btnShowAll')
  await flow.see('cousel_view/page_lab')
  await flow.step(1500)
  await flow.tapFor('cousel_view/btn_break', 'ai_view/btn_expired')

  await flow.tapFor('ai_view/btn_expired', 'expired_course/list/0')
  await flow.step(1500)
  await flow.tapFor('expired_course/list/0', card(0, 'img'))
  await flow.step(1500)
  await flow.tapFor(card(0, 'img'), 'pop_lock/btn_sure')
})
