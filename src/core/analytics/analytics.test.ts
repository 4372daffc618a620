/*
 * Follows reports from the two catalogues, `SENSOR` and `ALILOG`, to what the host hears. Each
 * test calls events by name and compares the messages under the collectors' names, or the log
 * where there is no host. Between the two, ids are looked up, failed sign-ins are packed into text
 * and secrets are hidden.
 */
import { beforeEach, expect, test } from 'vitest'
import { E_LOG_LEVEL } from '../../terrok/log/levels'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { start } from '../../terrok/testing/start'
import { ALILOG } from './alilog'
import { SENSOR } from './sensor'

let host: FakeHost
beforeEach(async () => {
  host = (await start()).host
})

test('each report is a message to the host at once, with the fields in their order', () => {
  SENSOR.STUDENT.完成登录({ login_type: '短信登录', b: 2, a: true })
  SENSOR.NAGATIVE.自动登录({ spent_Time: 12 })
  SENSOR.NAGATIVE.自动登录({ spent_Time: 12 })
  const automatic = { eventKey: 'login_Automatic', param: { spent_Time: 12 } }
  const told = host.heard('sensorsdata_statistics')
  expect(told).toEqual([expect.objectContaining({ eventKey: 'login_success' }), automatic, automatic])
  // `toEqual` ignores the order of keys, so the order is checked on the text.
  expect(JSON.stringify(told[0])).toContain('{"login_type":"短信登录","b":2,"a":true}')

  // The id is assigned over the caller's fields, so an `event` of their own is replaced.
  ALILOG.STUDENT.主动登录({ event: 'mine', state: 1 })
  expect(host.heard('alilogdata_statistics')).toEqual([{ param: { event: 'login_active', state: 1 } }])
})

test('the collector gets a failed sign-in as one text', () => {
  SENSOR.NAGATIVE.短信登录失败({ code: 1001, reason: '错' })
  expect(host.heard('sensorsdata_statistics')).toEqual([
    { eventKey: 'message_login_failed', param: { reason: '{"code":1001,"reason":"错"}' } },
  ])
})

// The catalogue's proxy answers any name with a function, so even an unknown event can be called
// without an error; it sends nothing as no id is found.
test('names without an id, known or not, are passed over', () => {
  SENSOR.NAGATIVE.微信登录失败({})
  SENSOR.RURIRE.游乐园_查看活动规则({})
  const passedOn = '没有的事件' as keyof typeof SENSOR.STUDENT
  SENSOR.STUDENT[passedOn]({})
  expect(host.heard('sensorsdata_statistics')).toEqual([])
})

// Secrets are hidden on the way to the host, after a failed sign-up has become one text. So they
// must be found inside such a text (x1), in the query of an address (x2) and under a telling key
// that holds an object (x3).
test('no secret leaves in a report', () => {
  SENSOR.NAGATIVE.注册失败({ code: 1, password: 'x1', address: 'a?token=x2' })
  ALILOG.STUDENT.提交注册请求({ cookie: { id: 'x3' } })
  expect(JSON.stringify(host.received)).not.toMatch(/x[123]/)
})

test('without a host a report is a warning in the log', () => {
  // The platform is asked for at each report, so changing it after the start still counts.
  host.nativeInfo!.platform = 'H5'
  SENSOR.STUDENT.完成登录({ login_type: '短信登录' })
  ALILOG.STUDENT.自动登录({ state: 1 })
  const warnings = host.heard('action_log').filter((line) => (line as { type: number }).type === E_LOG_LEVEL.WARN)
  expect(warnings).toMatchObject([
    { message: { eventKey: 'login_success', param: { login_type: '短信登录' } } },
    { message: { param: { state: 1, event: 'login_automatic' } } },
  ])
  // The log itself still reaches this fake host; only the collectors' messages must be absent.
  expect([...host.heard('sensorsdata_statistics'), ...host.heard('alilogdata_statistics')]).toEqual([])
})
