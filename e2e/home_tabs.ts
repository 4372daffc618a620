import type { Flow } from './flow'

/** From the lessons to the study tab, once it has slid into its place. */
export async function openStudy(flow: Flow) {
  await flow.see('home_enter/page_class/panel_list/0')
  await flow.tapFor('home_enter/box_tab/2', 'home_enter/page_study/btn_playGround')
  await flow.step(1000)
}

/** From the home to one of the places on the playground's map, whose doors are numbered. */
export async function openPark(flow: Flow, door: number) {
  await openStudy(flow)
  await flow.tap('home_enter/page_study/btn_playGround')
  await downloaded(flow).click()
  await flow.see(`property/boxClick/${door}`)
  await flow.step(2500)
}

/** What the host says when a package of pages is there. */
export const downloaded = ({ page }: Flow) => page.getByRole('button', { name: 'All downloaded' })
