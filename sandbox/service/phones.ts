import { type Child, cookieOf, type Family, kept, type Player } from './family'
import { type Answer, ok, refuse } from './route'

/** The phone that an account was made with, if it isn't the family's own. */
const ownPhone = kept('phone', () => '')

/** Whom a phone signs in: the family's first child, or the one whose account was made with it. */
export const childOf = (family: Family, mobile: string): Child | undefined =>
  family.children.find((child) => ownPhone(child) === mobile) ??
  (mobile === family.mobile ? family.children[0] : undefined)

/** Stars for a new child. */
const WELCOME = 100

/** Makes an account for a phone that has none. */
export function addChild({ children }: Family, mobile: string): Child {
  const id = Math.max(...children.map(({ record }) => record.id)) + 1
  const told = { name: '新同学', englishNickName: '', avatar: '/avatars/girl.png', attendClass: 1, birthday: '' }
  const record: Player = { id, ...told, payStatus: 0, isNewUser: 1 }
  const child: Child = { record, token: `token-${id}`, stars: WELCOME, coins: 0, past: 'nothing', kept: {} }
  children.push(child)
  child.kept.phone = mobile
  return child
}

/** The answer that signs a child in. */
export function signedIn(child: Child, msg = ''): Answer {
  const { id, attendClass, isNewUser } = child.record
  const cookie = cookieOf(child)
  const user = { id, attend_class: attendClass, is_new_user: isNewUser, sex: isNewUser ? 3 : 1, cookie }
  return { ...ok(user, { msg, cookie }), qolo_ol_home_auth: `authorization-of-${id}` } as Answer
}

/** No message is sent here: every code is right but 0000. */
export const wrongCode = (code: string | undefined): Answer | undefined =>
  code && code !== '0000' ? undefined : refuse(201, '验证码错误')
