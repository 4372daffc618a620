import { type Child, isNew, kept } from '../../family'

/** Whether a child has an account of the English course: others get one with their first lesson. */
export const englishAccount = kept('english_account', (child: Child) => ({ isThere: !isNew(child) }))
