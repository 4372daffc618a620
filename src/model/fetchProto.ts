import { studentApi } from '../common/student_api'
import type { ServerReply } from '../terrok/request/envelope'
import { ask } from './ask'

type Path = (typeof studentApi)[keyof typeof studentApi]

/** Gives the service's whole answer. Without `force`, one that the client keeps will do. */
type Operation = <T = unknown>(body?: object, options?: { force?: boolean }) => Promise<ServerReply<T>>

/**
 * The service's operations by path: `const { data } = await fetchProto[studentApi.getTempToken]({}, { force: true })`.
 * What is said to everybody also reaches pages whose child has left meanwhile, anything else doesn't.
 */
export const fetchProto = Object.fromEntries(
  Object.values(studentApi).map((path) => [path, operation(path)]),
) as Readonly<Record<Path, Operation>>

function operation(path: Path): Operation {
  const server = path.includes('/publics/') ? ask.public : ask.lessons
  return async <T>(body?: object, { force = false } = {}) => {
    const { protoData, time } = await server<T>(path, body, { mayBeKept: !force })
    // An answer that says the same as the kept one comes as that, with its old time.
    return { ...protoData, time }
  }
}
