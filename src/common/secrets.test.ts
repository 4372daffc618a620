/*
 * Feeds `hideSecrets` secrets in records, nested JSON text and addresses, then checks that
 * harmless values come back untouched.
 */
import { expect, test } from 'vitest'
import { hideSecrets } from './secrets'

/**
 * Quote, backslash and ampersand could each end a match too early and leave the tail of the secret
 * readable.
 */
const secret = 'a"b\\c&d'
const headers = { qolo_ol_home_uid: '7', qolo_ol_home_token: secret, qolo_ol_home_auth: secret, 'X-USER-TOKEN': secret }

test.each([
  ['a record', headers],
  ['deep inside', { list: [{ param: { headers } }] }],
  ['JSON text', `cookie还原成功: ${JSON.stringify(headers)}`],
  ['JSON text in JSON text', JSON.stringify({ value: JSON.stringify({ password: 'a-d' }), more: headers })],
  ['a whole cookie record', { cookie: { anything: secret } }],
  ['a code from a text message', { smsCode: secret, smsCodeCipher: secret, verificationCode: secret }],
  ['a phone number', { mobile: secret, param: JSON.stringify({ verificationCodeCipher: 'a-d', mobileCipher: 'a-d' }) }],
  ['text that names only the login', '{"qolo_ol_home_auth":"a-d"}'],
  ['an address', 'https://host/path?a=1&token=a-d&b=2'],
])('hides secrets in %s', (_, value) => {
  const shown = JSON.stringify(hideSecrets(value))
  expect(shown).toContain('***')
  // Each level of JSON puts more backslashes before the quote, hence `\\*`.
  expect(shown).not.toMatch(/a-d|a\\*"b|c&d/)
  expect(shown).not.toMatch(/"7".*\*\*\*.*"7"/)
})

test('leaves everything else as it is', () => {
  // Its prototype isn't the topmost one, so `isPlain` refuses it and `token` stays.
  const page = new (class Page {
    token = 'x'
  })()
  // `hasToken` matches by name but holds a boolean; `mobile` counts only at a name's end.
  const circle: Record<string, unknown> = { hasToken: true, author: 'Li', mobileSystem: 'Android', page }
  circle.self = circle
  // `toBe` wants the same object, not a copy; the circle must also not recurse forever.
  expect(hideSecrets(circle)).toBe(circle)
  expect(hideSecrets('打开页面 home')).toBe('打开页面 home')
})
