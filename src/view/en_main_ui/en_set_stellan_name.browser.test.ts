/*
 * Runs the name page in a browser stage against a served list of names. `startPages` gives each
 * test a new client, and `told` listens for the event by which the page hands over its name. The
 * first test goes through choosing from the lists, the second through writing without them.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { EN_EVENT } from '../../common/lessons/english'
import { EventNotice } from '../../core/event/EventNotice'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { en_set_stellan_name } from './en_set_stellan_name'

const PATH = '/api_index.php/stellan/user/nicknames'
const NAMES = {
  man: [{ listName: ['Leo', 'Tom', 'Ben', 'Sam', 'Max', 'Jack', 'Noah'] }],
  woman: [{ listName: ['Lily', 'Amy'] }],
}

let client: Client
const told = vi.fn()
beforeAll(() => stage.open({ width: 1920, height: 1000 }))
beforeEach(async () => {
  client = await startPages({ en_set_stellan_name })
  client.host.service[PATH] = { code: 200, data: NAMES, msg: '' } as never
  EventNotice.instance().AddNotice(EN_EVENT.EVENT_SET_ENGLISH_NAME, told, told)
})
afterEach(() => {
  // The listener is taken off with the arguments it was added with, and its calls are forgotten,
  // so that one test doesn't count the names of another.
  EventNotice.instance().RemoveNotice(EN_EVENT.EVENT_SET_ENGLISH_NAME, told, told)
  told.mockClear()
})

async function open() {
  const page = await client.open<en_set_stellan_name>('en_set_stellan_name', E_UI_TYPE.TIPS)
  await settle()
  return page
}

const shown = ({ listSelName }: en_set_stellan_name) => listSelName.array.map(({ labName }) => labName)

test('a child chooses a name, and whoever asked hears of it', async () => {
  const page = await open()
  // Seven names are served and six are shown: Noah falls off.
  expect(shown(page)).toEqual(['Leo', 'Tom', 'Ben', 'Sam', 'Max', 'Jack'])
  finger.tap(page.btnSave)
  // Nothing is in the input yet, so the button is still disabled and its tap tells nobody.
  expect(told).not.toHaveBeenCalled()
  finger.tap(page.btnWoman)
  expect([shown(page), page.imgMove.x]).toEqual([['Lily', 'Amy'], 812])
  finger.tap(page.listSelName.getCell(1)!)
  expect([page.inputOne.text, page.listSelName.getCell(1)!.imgSel.visible]).toEqual(['Amy', true])
  // Another list takes the mark away, but not the name.
  finger.tap(page.btnMan)
  expect([page.inputOne.text, page.listSelName.getCell(1)!.imgSel.visible]).toEqual(['Amy', false])
  finger.tap(page.btnSave)
  await settle()
  expect([told.mock.calls, page.destroyed]).toEqual([[['Amy']], true])
})

test('a name that is written is made of letters, two at least', async () => {
  // `cleanName` changes the text only where `getIsPc()` is false, so the test has to be on a
  // device.
  client.host.nativeInfo!.platform = 'Android'
  // Without suggestions a child can still write.
  client.host.service[PATH] = undefined
  const page = await open()
  const write = (text: string) => {
    page.inputOne.text = text
    page.inputOne.event('blur')
    return [page.inputOne.text, page.btnSave.disabled]
  }
  // "12" loses both signs and leaves nothing to save, "a1b" becomes "ab", and 25 letters are cut
  // to 20.
  expect([write('12'), write('a1b'), write('x'.repeat(25))]).toEqual([
    ['', true],
    ['ab', false],
    ['x'.repeat(20), false],
  ])
  // One letter is enough to enable the button, but not for `openSelName`: nobody is told, and the
  // page stays open.
  write('a')
  finger.tap(page.btnSave)
  await settle()
  expect([told.mock.calls.length, page.destroyed]).toEqual([0, false])
})
