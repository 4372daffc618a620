import { endLoading } from '../../core/tools/overlays'
import { whileStill } from '../../engine/still'
import type { ParamRespProto } from '../../terrok/request/envelope'

/**
 * Several ways in can be under way at once: a form on a slow line, and WeChat meanwhile. The first to arrive lets its
 * child in; what was asked for before that is answered to nobody.
 */
export const door = {
  /** Sign-ins that are under way. Another list begins whenever somebody is let in. */
  waiting: new Set<unknown>(),

  letIn() {
    door.waiting = new Set()
    // Whoever would have ended the loading animation waits no longer.
    endLoading()
  },
}

/** Tells later whether nobody has been let in since. */
export function untilLetIn(): () => boolean {
  const { waiting } = door
  return () => waiting === door.waiting
}

/** Waits for an answer to somebody who isn't signed in yet. Once another has been let in, it never comes. */
export const whileOutside = <T>(answer: Promise<T>): Promise<T> => whileStill(untilLetIn(), answer)

/** Waits for an answer that lets its child in, if it names one. Once another has been let in, it never comes. */
export async function firstIn<T>(answer: Promise<ParamRespProto<T>>): Promise<ParamRespProto<T>> {
  const { waiting } = door
  waiting.add(answer)
  try {
    const login = await whileOutside(answer)
    if (login.respData) door.letIn()
    return login
  } finally {
    waiting.delete(answer)
  }
}
