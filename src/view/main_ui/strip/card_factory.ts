import type { Node } from '../../../engine/node'
import { pools } from '../../../engine/pools'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'

/** A card on a strip. It is used for many records, one after the other, and sets all that it shows from each. */
export interface CardView extends Node {
  /** What hangs in its place on the strip. */
  getSprite(): Node
  /** Shows a record; resolves when all of it stands. Where it is shown is a word of the strip's own. */
  setData(where: number, info: object, open: ParamRespOpenUI): Promise<unknown>
  /** It has asked for more, which didn't come: the next refresh has it ask again. */
  readonly isBlank?: boolean
  /** Forgets it, and ends all that moves or counts. */
  clearData(): void
}

/** How a kind's records are told apart. */
interface Identity<R> {
  /** What names a record, to find its card again. */
  key: (record: R) => unknown
  /** What two records of the same card have in common; without anything they are never the same. By default the key. */
  same?: (record: R) => readonly unknown[] | undefined
  /** Where it belongs among the lessons: when it begins, in ms. */
  priority?: (record: R) => number
}

/** Makes the cards of one kind and keeps those that nobody shows. All strips share them. */
export class CardFactory<R extends object = object> {
  constructor(
    private readonly type: string,
    private readonly classType: new () => CardView,
    private readonly by: Identity<R>,
  ) {}

  out(): CardView {
    return pools.take(this.type, () => new this.classType())
  }

  in(view: CardView) {
    if (view.destroyed) return
    view.clearData()
    pools.give(this.type, view)
  }

  isSame(a: R, b: R): boolean {
    const { key, same = (record: R) => [key(record)] } = this.by
    const [one, other] = [same(a), same(b)]
    return !!one && one.length === other?.length && one.every((value, i) => value === other[i])
  }

  /** The record that its card shows. */
  getProto<T extends R>(record: T): T {
    return record
  }

  getPriority(record: R): number {
    // A lesson without a time has none, too: nothing could be sorted among such.
    return this.by.priority?.(record) || 0
  }

  getUniqueID(record: R): string {
    return `${this.type}_${this.by.key(record)}`
  }

  destroy() {
    for (const view of pools.clear<CardView>(this.type)) view.destroy()
  }
}
