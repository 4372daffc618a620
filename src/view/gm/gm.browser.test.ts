/*
 * Works the console by simulated fingers on an open stage, with the clock moved by hand. Each test
 * starts with an emptied stage and a new button; the panel and the log come into being only
 * through what the test taps. The console has one button, for the log, and one typed order, which
 * is a mock.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { REG } from '../../core/layout/registry'
import { CUtils } from '../../core/tools/CUtils'
import { TextInput } from '../../engine/input/text_input'
import { Node } from '../../engine/node'
import { Button } from '../../engine/nodes/button'
import { Image } from '../../engine/nodes/image'
import { Label } from '../../engine/nodes/label'
import { List } from '../../engine/nodes/list'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { GmMain } from './GmMain'
import type { gm_log_panel } from './gm_log_panel'
import type { gm_panel } from './gm_panel'

const order = vi.fn()
const find = <N extends Node>(name: string) => stage.childByName('gmTree')?.childByName<N>(name)

beforeAll(async () => {
  await stage.open({ width: 1920, height: 1000 })
  // The kinds of node have to be registered before the first panel is built from its layout.
  for (const [key, kind] of Object.entries({ View: Node, Box: Node, Image, Label, Button, List, TextInput }))
    REG(key, kind)
})
beforeEach(async () => {
  // `GmMain` finds its nodes by name and makes only those that are missing, so a panel left from
  // the last test would be used again, with its state.
  stage.removeChildren(true)
  await GmMain.showOpenButton([{ label: '日志', run: GmMain.openLogPanel }], { 设备: order })
})
afterAll(() => stage.close())

test('a tap on the button opens the console, a drag takes the button elsewhere', () => {
  const button = find('gmPoint')!
  const away = { x: 500, y: 300 }
  finger.press(button)
  finger.move(away)
  clock.advance(500)
  finger.release(away)
  // The panel isn't just hidden: after a drag it hasn't even been made.
  expect([button.x, button.y, find('gm_panel')]).toEqual([500, 300, undefined])

  // A finger that slips by 4 each way still taps, so the panel opens.
  finger.swipe(button, { x: button.x + 4, y: button.y + 4 })
  expect(find('gm_panel')?.visible).toBe(true)
  finger.tap(button)
  expect(find('gm_panel')?.visible).toBe(false)

  // Let go beyond the left edge and close to the bottom, the button has to come back into view by
  // itself, which takes time on the clock.
  finger.swipe(button, { x: -50, y: 990 })
  clock.advance(1000)
  expect(button.x).toBe(30)
  expect(button.y).toBeLessThan(stage.height - 60)
})

test('orders are typed, and the log takes the place of the panel', () => {
  finger.tap(find('gmPoint')!)
  const panel = find<gm_panel>('gm_panel')!
  // The two differ by a space at the end, and just one of them may run the order. The mock writes
  // no answer, so the tip about an unknown order is still there afterwards.
  for (const text of ['设备 ', '设备']) {
    panel.txt_input.text = text
    finger.tap(panel.btn_sure)
  }
  expect(order).toHaveBeenCalledOnce()
  expect(panel.lab_tips.text).toBe('该指令暂时没配置内容')

  // The first button in the list is the one for the log, which hides this panel as it opens.
  finger.tap(panel.list_gm.childAt(0)!)
  expect(panel.visible).toBe(false)
  vi.spyOn(console, 'info').mockReturnValue()
  CUtils.log({ step: 1, token: 'abc' })
  // Without a prototype it can't be turned into a string, and as it contains itself it can't
  // become JSON either. The log has to write its type instead of throwing.
  const odd = Object.create(null)
  odd.itself = odd
  CUtils.log(odd)
  clock.advance(100)
  expect(find<gm_log_panel>('gm_log_panel')?.lab_log.text).toMatch(
    /^\[\d\d:\d\d:\d\d\] info: {"step":1,"token":"\*\*\*"}\n.* info: object\n$/,
  )
})
