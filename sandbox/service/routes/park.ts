/*
 * Serves the playground's small questions, mostly with fixed answers. Only the marks change here:
 * markFlag writes a value under a key made by keyOf, and flag reads it back, or an empty string if
 * there is none.
 */
import { kept } from '../family'
import { type Ask, ok, routes } from '../route'

/** What the playground's server remembers for a child, by subject and name. */
const marks = kept('marks', (): Record<string, unknown> => ({}))
const pet = kept('pet', () => ({ level: 3 }))
/**
 * The slash stays even without a subject: the name isFirst alone becomes "/isFirst".
 */
const keyOf = ({ subject = '', name }: Mark) => `${subject}/${name}`

interface Mark {
  name: string
  subject?: string
  value?: unknown
}

export default routes({
  'app/settings/flag': ({ child, body }: Ask<Mark>) => ok(marks(child)[keyOf(body)] ?? ''),
  'app/settings/markFlag': ({ child, body }: Ask<Mark>) => {
    marks(child)[keyOf(body)] = body.value
    return ok()
  },
  'app/entry/info': () => ok({}),
  // Its data were moved long ago.
  'app/trans/status': () => ok({ status: 1 }),
  'app/sprite/level': ({ child }) => ok({ level: pet(child).level }),
  'app/message/checkItemsAfterClass': () => ok({ ticket: 0, fragment: 0 }),
  'app/version/h5': () => ok({ version: '1.3.2' }),
  'api_index.php/student/Rurire_Daily_Work/getEvaStep': () => ok({ grade: 2 }),
  'api_index.php/student/Rurire_Daily_Work/finishDetail': () => ok({ list: [] }),
})
