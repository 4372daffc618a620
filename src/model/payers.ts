/** For each payment that is under way, whether its child is still here: it never ends for one that has left. */
export const payers = new Set<() => boolean>()

/** Whether nobody knows yet what becomes of something that the child pays for. */
export const isPaying = () => [...payers].some((isHere) => isHere())
