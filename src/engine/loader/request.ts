import { clock } from '../../clock/clock'

/** A file didn't come. What the server said about it, if it said anything, is its `status`. */
export class NoFile extends Error {
  constructor(
    address: string,
    readonly status?: number,
  ) {
    super(`${status ?? 'No answer'} for ${address}`)
  }
}

/** Whether the server has said that there is no such file. */
export const isMissing = (error: unknown): boolean =>
  error instanceof NoFile && error.status !== undefined && error.status < 500

/** Ms between the tries of a file when the way to it is bad. */
const PAUSES = [300, 1000]
/** So many ms it may bring nothing new. A connection that was lost can say nothing for a quarter of an hour. */
const SILENCE = 20_000
/** When any file brought something last. */
let heard = Number.NEGATIVE_INFINITY

/** Reads a file, or throws. On a bad network it is tried again, as a picture that is missing stays so on its page. */
export async function request(address: string, fresh = false, pauses = PAUSES): Promise<Response> {
  const response = await readWhole(address, fresh ? 'no-store' : 'default').catch(() => undefined)
  if (response?.ok) return response
  const [pause, ...later] = pauses
  // An answer below 500 says that there is no such file, and will say so again.
  if (!pause || (response && response.status < 500)) throw new NoFile(address, response?.status)
  await new Promise<void>((resolve) => clock.once(pause, {}, () => resolve()))
  return request(address, fresh, later)
}

/** With its body, as most of what a bad network breaks breaks there. */
async function readWhole(address: string, cache: RequestCache): Promise<Response> {
  const connection = new AbortController()
  let hasBegun = false
  const breakOff = () => {
    // Some servers send six files at a time: whoever still waits for its turn would go to the end of the queue.
    const wait = hasBegun ? 0 : SILENCE - clock.since(heard)
    if (wait > 0) clock.once(wait, connection, breakOff)
    else connection.abort()
  }
  const goOn = () => {
    heard = clock.at()
    clock.once(SILENCE, connection, breakOff)
  }
  clock.once(SILENCE, connection, breakOff)
  try {
    const answer = await fetch(address, { cache, signal: connection.signal })
    hasBegun = true
    goOn()
    const reader = answer.ok && answer.body?.getReader()
    if (!reader) return answer
    const parts: BlobPart[] = []
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      parts.push(part.value)
      goOn()
    }
    return new Response(new Blob(parts), answer)
  } finally {
    clock.clearAll(connection)
  }
}
