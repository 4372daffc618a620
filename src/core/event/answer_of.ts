import { EventNotice, type EventValues } from './EventNotice'

/**
 * Waits for the answer of a window, which raises an event. A window stands once at a time: whoever waited for the one
 * before waits no longer.
 *
 *     answerOf(EVENT_EGG_DONE, (isAgain) => isAgain && this.begin())
 *     openPage('egg_done', { seconds: 3 })
 */
export function answerOf<K extends keyof EventValues & string>(event: K, answered: Listener<K>) {
  const bus = EventNotice.instance()
  bus.RemoveAllNotice(event)
  bus.AddOnceNotice(event, {}, answered as never)
}

type Listener<K extends keyof EventValues> = (
  ...answer: EventValues[K] extends unknown[] ? EventValues[K] : []
) => unknown
