/*
 * Opens the device check dialog with made-up results and switches, and plays the host's part.
 * `open` sets the app's configuration first, since the dialog reads its switches while it is being
 * filled, and returns the names that the rows show. `opened` counts the requests that reached the
 * host, so a test can tell that a page was asked for, and how often.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import type { DeviceCheck } from '../../model/pages/new_main'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { check_detail } from './check_detail'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
beforeEach(async () => {
  client = await startPages({ check_detail })
})

/**
 * Each key in `switches` is turned on with the value 1; a key left out is missing from the
 * configuration altogether.
 */
async function open(data: DeviceCheck, switches: string[] = []) {
  const module_config = Object.fromEntries(switches.map((key) => [key, { value: 1 }]))
  CPlayerInfo.instance().setAppConfig({ code: 200, data: { module_config } })
  const page = await client.open<check_detail>('check_detail', E_UI_TYPE.TIPS, { data })
  const rows = [page.box_net, page.box_camera, page.box_spk, page.box_mic, page.box_course]
  const text = (row: (typeof rows)[0]) => (row.childByName('lab_name') as unknown as { text: string }).text
  return { page, names: rows.map(text) }
}

const opened = (name: string) =>
  (client.host.heard('requestOpenView') as { subModule: string }[]).filter(({ subModule }) => subModule === name).length

// The first case has no results, so all rows keep their fault texts. In the second, network 3
// counts as poor, not as fine, while the camera's 1 is good.
test.each([
  [{}, ['网络没有连接', '摄像头不正常', '扬声器不正常', '麦克风不正常', '课件加载不正常']],
  [{ networkStatus: 3, sysCheckCamera: 1 }, ['网络质量差', '摄像头', '扬声器不正常', '麦克风不正常', '课件加载不正常']],
  [
    { networkStatus: 1, sysCheckCamera: 1, sysCheckSpk: 1, sysCheckMic: 1, sysCheckCourse: 1 },
    ['网络', '摄像头', '扬声器', '麦克风', '课件'],
  ],
])('%j', async (data, names) => expect((await open(data)).names).toEqual(names))

// The first answer is positive but names another asker, so the service must stay shut. Only the
// one for `contact_service` opens it, and the dialog remains behind it.
test('parents confirm before somebody helps, but only what was asked here', async () => {
  const { page } = await open({}, ['helpline', 'prove_tparent_helpline'])
  finger.tap(page.btn_kefu)
  await settle()
  client.host.say('resp_verify_result', { result: 1, moduleName: 'english_entrnce' })
  expect([opened('open_parent_verify'), opened('open_online_service')]).toEqual([1, 0])
  client.host.say('resp_verify_result', { result: 1, moduleName: 'contact_service' })
  await settle()
  expect([opened('open_online_service'), page.destroyed]).toEqual([1, false])
})

// With no switches on, help is hidden and the remaining button is centred. Tapping it closes the
// dialog and asks the host for the check.
test('without help there is only the new check, in the middle', async () => {
  const { page } = await open({})
  expect([page.btn_kefu.visible, page.btn_retest.x]).toEqual([false, page.mBox.width / 2])
  clock.advance(1100)
  finger.tap(page.btn_retest)
  await settle()
  expect([opened('device_testing'), page.destroyed]).toEqual([1, true])
})
