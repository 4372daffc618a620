/*
 * Drives a message manager against a fake host and checks what reaches the listeners and what
 * reaches the host.
 */
import { expect, test } from 'vitest'
import { FakeHost } from '../testing/fake_host'
import { CMessageManager } from './message_manager'

test('a message reaches the host and the client, unless it is blocked', () => {
  const host = new FakeHost()
  const messages = new CMessageManager()
  const heard: unknown[] = []
  messages.send('news', 1)
  messages.regist('news', (data) => heard.push(data))
  messages.send('news', 2)
  messages.addBlockMessage('news')
  messages.send('news', 3)
  // Blocking works both ways: 3 is never sent, and 4 from the host ends in `boardcast`. 1 had no
  // listener yet, so only the host has it.
  host.say('news', 4)
  messages.removeBlockMessage('news')
  host.say('news', 5)
  expect(heard).toEqual([2, 5])
  expect(host.heard('news')).toEqual([1, 2])
})

test('it listens to the host while somebody listens to it, and each hears a message once', () => {
  const host = new FakeHost()
  const messages = new CMessageManager()
  const heard: string[] = []
  const first = messages.regist('news', () => heard.push('first'))
  const second = messages.regist('news', () => heard.push('second'))
  host.say('news')
  first?.dispose()
  // A second disposal must not release the other listener's hold: `second` still hears the next
  // message.
  first?.dispose()
  host.say('news')
  second?.dispose()
  host.say('news')
  // The last listener has left, so this one must attach to the host anew.
  messages.regist('news', () => heard.push('third'))
  host.say('news')
  messages.dispose()
  host.say('news')
  expect(heard).toEqual(['first', 'second', 'second', 'third'])
  expect(messages.regist('news', () => {})).toBeUndefined()
})
