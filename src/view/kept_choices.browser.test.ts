/*
 * Opens each page, makes a choice by a tap, then starts a new client and opens the page again with
 * the params of the first time. The choice must still be there. It can survive only in what the
 * page wrote into those params, or in what is kept outside the client.
 */
import { beforeAll, expect, test } from 'vitest'
import { clock } from '../clock/clock'
import type { Node } from '../engine/node'
import type { Image } from '../engine/nodes/image'
import { finger } from '../engine/pointer/finger'
import { stage } from '../engine/stage'
import { MyClassConst } from '../model/myclass/MyClassConst'
import { E_UI_TYPE } from '../terrok/ui/open_request'
import { big_live_sign } from './main_ui/live/big_live_sign'
import { message_Notice } from './main_ui/notice/message_Notice'
import { myclass_main } from './myclass/myclass_main'
import { settle, startPages } from './testing'
import { upgrade_choice } from './upgrade/upgrade_choice'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

/**
 * Gives two time slots: id 1 is 18:00-19:00, id 2 is 19:00-20:00.
 */
const option = [1, 2].map((id) => ({ id, format: `${id + 17}:00-${id + 18}:00` }))
const live = { submitStatus: 0, gradeLabel: '一年级', dateList: [{ label: 0, option }] }

/**
 * One page under test: `choose` finds the node to tap, `chosen` reads from the page whether the
 * choice is in force.
 */
interface Case<P extends Node> {
  kind: new () => P
  params?: object
  choose: (page: P) => Node
  chosen: (page: P) => unknown
}
/**
 * Lets each row be checked against its own page type and then widens it to Node, so that rows of
 * different pages fit into one table. The class name in front serves as title and as page name.
 */
const of = <P extends Node>(row: Case<P>) => [row.kind.name, row as unknown as Case<Node>] as const

test.each([
  of<myclass_main>({
    kind: myclass_main,
    choose: ({ select }) => select.getCell(1)!,
    chosen: ({ select }) => select.selectedIndex === 1,
  }),
  of<message_Notice>({
    kind: message_Notice,
    params: [[]],
    choose: ({ txt_yidu }) => txt_yidu,
    chosen: ({ txt_yidu }) => txt_yidu.bold,
  }),
  of<big_live_sign>({
    kind: big_live_sign,
    params: { data: { data: live } },
    // The second slot is taken because the test needs a choice that is not in force from the
    // start.
    choose: ({ mListTime }) => mListTime.getCell(1)!,
    chosen: ({ mListTime }) => mListTime.getCell(1)!.childByName<Image>('imgBg')!.skin.includes('green'),
  }),
  of<upgrade_choice>({
    kind: upgrade_choice,
    choose: ({ box_photo }) => box_photo,
    chosen: ({ choice_photobg }) => !choice_photobg.visible,
  }),
])('what the child has chosen is still chosen after a restart: %s', async (name, { kind, params = {}, ...at }) => {
  // Used for both runs, so that the second differs from the first only in the params it is given.
  const start = async (given: object) => {
    const client = await startPages({ [name]: kind })
    const courses = { list: [], missedLessonCount: 0 }
    client.host.service[MyClassConst.NET_CATEGORY_LIST] = { code: 200, data: courses, time: clock.now() }
    const page = await client.open(name, E_UI_TYPE.LAYER_1, given)
    await settle()
    clock.advance(1100)
    return page
  }
  const page = await start(params)
  // Without this check a page that shows the choice from the beginning would pass.
  expect(at.chosen(page)).toBe(false)
  finger.tap(at.choose(page))
  await settle()
  expect(at.chosen(page)).toBe(true)
  // The host keeps what the page was opened with.
  expect(at.chosen(await start(JSON.parse(JSON.stringify(params))))).toBe(true)
})
