/** What the host's pages want to know of a lesson, while it is on its way; by the lesson's record. */
const coming = new WeakMap<object, Promise<unknown>>()

/** A lesson's page opens meanwhile, and shows nothing to tap before `setUp` is in the record. */
export function expectSetUp(lesson: object, setUp: Promise<unknown>) {
  setUp.catch(() => {})
  coming.set(lesson, setUp)
}

/** Ends when the record has its set-up; fails if that can't be had. */
export const setUpOf = (lesson: object): Promise<unknown> | undefined => coming.get(lesson)
