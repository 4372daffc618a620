/*
 * Opens a lesson's page while its detail requests are held back, then ends them one after the
 * other to see whether the page stays or closes.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { E_CARD_WHERE } from '../../common/lessons/states'
import { stage } from '../../engine/stage'
import { NewMainControl } from '../../model/new_main/NewMainControl'
import { NewMainModel } from '../../model/new_main/NewMainModel'
import { settle, startPages } from '../testing'
import { details_page } from './details_page'

beforeAll(() => stage.open({ width: 2048, height: 1536 }))

test.each([
  ['stays while another answer may fill it', { chapter: { chapterName: '图形' } }, '图形'],
  ['closes when none is on its way', undefined, undefined],
])('a lesson that fails to load %s', async (_, second, name) => {
  const client = await startPages({ details_page })
  const answers: ((detail?: object) => void)[] = []
  // Each call leaves its resolver in the list, so the test decides when either request ends.
  const ask = () => new Promise<object | undefined>((answer) => answers.push(answer))
  vi.spyOn(NewMainModel.getInstance(), 'getCardDetailNew').mockImplementation(ask)
  NewMainControl.getInstance().openNewDetail([{ liveId: 7 }, E_CARD_WHERE.HOME])
  await settle()
  // The host's message starts a second load, so one request is still out when the first comes back
  // empty.
  client.host.say('recordResourceUploadSuccess')
  answers[0]()
  await settle()
  answers[1](second)
  await settle()
  expect(client.find<details_page>('details_page')?.lab_courseName.text).toBe(name)
})
