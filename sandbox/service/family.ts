/** A child as the service knows it. */
export interface Child {
  /** The record that the client receives about itself. */
  record: Player
  /** The login token; the client sends it with every request. */
  token: string
  stars: number
  coins: number
  /** What lies behind it when the service first hears of it: a child who has just signed up has done nothing yet. */
  past: 'nothing' | 'months' | 'years'
  /** What single features remember of this child, by name: see `kept`. */
  kept: Record<string, unknown>
}

export interface Player {
  id: number
  name: string
  englishNickName: string
  avatar: string
  /** 1 to 3 are the years of kindergarten, 4 to 7 the first four of school. */
  attendClass: number
  birthday: string
  payStatus: 0 | 1
  isNewUser: 0 | 1
}

/** One phone number and the children who sign in with it. */
export interface Family {
  mobile: string
  password: string
  children: Child[]
  /** The client's switches that are off. */
  off?: string[]
}

/** The family that everybody starts with: a girl in her last year of kindergarten, a boy in second grade. */
export const newFamily = (): Family => ({
  mobile: '13800000000',
  password: 'abc123',
  children: [
    {
      record: {
        id: 1001,
        name: '乐乐',
        englishNickName: 'Lily',
        avatar: '/avatars/girl.png',
        attendClass: 3,
        birthday: '2019-05-12',
        payStatus: 1,
        isNewUser: 0,
      },
      token: 'token-of-lele',
      stars: 268,
      coins: 120,
      past: 'months',
      kept: {},
    },
    {
      record: {
        id: 1002,
        name: '天天',
        englishNickName: 'Tim',
        avatar: '/avatars/boy.png',
        attendClass: 5,
        birthday: '2016-09-03',
        payStatus: 1,
        isNewUser: 0,
      },
      token: 'token-of-tiantian',
      stars: 1530,
      coins: 860,
      past: 'years',
      kept: {},
    },
  ],
})

/** Whether a child has come to an empty page. It is so for good: what it does is kept with each feature. */
export const isNew = ({ past }: Child) => past === 'nothing'

/** The login cookie of a child, as an answer to a login carries it and as the host stores it. */
export const cookieOf = ({ record, token }: Child) => ({
  qolo_ol_home_uid: String(record.id),
  qolo_ol_home_time: '1700000000',
  qolo_ol_home_token: token,
})

/**
 * A place where a feature remembers something for each child, filled from its seed when first asked for:
 * `const bills = kept('bills', () => [firstBill])`, then `bills(child).push(bill)`. It must be plain JSON data.
 */
export const kept =
  <Data>(name: string, seed: (child: Child) => Data) =>
  (child: Child) =>
    (child.kept[name] ??= seed(child)) as Data
