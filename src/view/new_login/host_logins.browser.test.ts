/*
 * Checks when `HostLogins` offers the one-key login without a tap. Each row starts the offer, lets
 * something happen before the clock moves, and then counts how often the host was asked to open
 * `req_onekey_login`.
 */
import { beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { Node } from '../../engine/node'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { firstIn } from '../../model/new_login/door'
import { settle, startPages } from '../testing'
import { HostLogins } from './HostLogins'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

test.each([
  ['waits for nobody else', () => {}, 1],
  ['has another login on its way', () => void firstIn(new Promise<never>(() => {})), 0],
  ['was told to ask WeChat', (wechat: Node) => finger.tap(wechat), 0],
])('the one-key login is offered by itself to a page that %s', async (_, meanwhile, times) => {
  const { host } = await startPages({})
  host.service['/api_index.php/index/publics/clickLoginStatus'] = { code: 200, data: { status: 1 } }
  // Placed at x 0, 200 and 400 with a width of 100, the nodes don't overlap, so a tap meets just
  // the one that is meant.
  const [wechat, apple, onekey] = [0, 1, 2].map((i) =>
    Object.assign(new Node(), { x: i * 200, width: 100, height: 100 }),
  )
  const nodes = { img_wechat: wechat, img_apple: apple, labOnekeyLogin: onekey }
  const page = stage.addChild(Object.assign(new Node(), nodes))
  for (const node of [wechat, apple, onekey]) page.addChild(node)
  const logins = new HostLogins(
    page,
    () => {},
    () => {},
  )
  logins.openOnekeyLogin()
  // Must stand between the call and the clock: the offer has to notice what happened while it was
  // waiting.
  meanwhile(wechat)
  clock.advance(1200)
  await settle()
  const opened = host.heard('requestOpenView') as { subModule: string }[]
  expect(opened.filter(({ subModule }) => subModule === 'req_onekey_login')).toHaveLength(times)
})
