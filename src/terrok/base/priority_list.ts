import { type CIterator, CList, type CReverseIterator } from './list'

/** Whether the value that is already there stays ahead of the new one. */
export type Comparer<T> = (existing: T, value: T) => boolean

/** A list in order of priority. With a comparer that is true for equals, those stand in the order of arrival. */
export class CPriorityList<T> {
  protected readonly list = new CList<T>()

  constructor(private readonly staysAhead?: Comparer<T>) {}

  get size(): number {
    return this.list.size
  }

  get empty(): boolean {
    return this.list.empty
  }

  get front(): T | undefined {
    return this.list.front
  }

  get back(): T | undefined {
    return this.list.back
  }

  /** Puts it behind the last one that stays ahead of it. Without a comparer nothing is taken. */
  push(value: T) {
    const staysAhead = this.staysAhead
    if (!staysAhead) return
    const at = this.list.reverse_iterator()
    while (at.next()) {
      const existing = at.value
      if (existing !== undefined && existing !== null && staysAhead(existing, value)) break
    }
    this.list.insert_by_iterator(at, value)
  }

  pop_front(): T | undefined {
    return this.list.pop_front()
  }

  pop_back(): T | undefined {
    return this.list.pop_back()
  }

  remove(value: T) {
    this.list.remove(value)
  }

  has(value: T): boolean {
    return this.list.has(value)
  }

  clear() {
    this.list.clear()
  }

  iterator(): CIterator<T> {
    return this.list.iterator()
  }

  reverse_iterator(): CReverseIterator<T> {
    return this.list.reverse_iterator()
  }

  remove_by_iterator(at: CIterator<T>): CIterator<T> {
    return this.list.remove_by_iterator(at)
  }

  remove_by_reverse_iterator(at: CReverseIterator<T>): CReverseIterator<T> {
    return this.list.remove_by_reverse_iterator(at)
  }
}

/** A priority list with at most one value for each tag: while a tag is held, further values with it are refused. */
export class CUniquePriorityList<T, K> extends CPriorityList<T> {
  private readonly holders = new Map<K, T>()

  constructor(
    staysAhead: Comparer<T> | undefined,
    private readonly tagOf: (value: T) => K,
  ) {
    super(staysAhead)
  }

  /** The value that holds the tag. */
  findUnique(tag: K): T | undefined {
    return this.holders.get(tag)
  }

  hasUnique(tag: K): boolean {
    return this.holders.has(tag)
  }

  removeByUnique(tag: K) {
    const holder = this.holders.get(tag)
    if (!this.holders.delete(tag)) return
    this.list.remove(holder as T)
  }

  /** Whether its tag is held, by this value or another. */
  override has(value: T): boolean {
    return this.holders.has(this.tagOf(value))
  }

  override push(value: T) {
    if (this.has(value)) return
    const before = this.size
    super.push(value)
    if (this.size > before) this.holders.set(this.tagOf(value), value)
  }

  override remove(value: T) {
    if (this.holds(value)) this.removeByUnique(this.tagOf(value))
  }

  override pop_front(): T | undefined {
    return this.forget(super.pop_front())
  }

  override pop_back(): T | undefined {
    return this.forget(super.pop_back())
  }

  override clear() {
    super.clear()
    this.holders.clear()
  }

  override remove_by_iterator(at: CIterator<T>): CIterator<T> {
    this.forget(at.value)
    return super.remove_by_iterator(at)
  }

  override remove_by_reverse_iterator(at: CReverseIterator<T>): CReverseIterator<T> {
    this.forget(at.value)
    return super.remove_by_reverse_iterator(at)
  }

  private forget(value: T | undefined) {
    if (value !== undefined && this.holds(value)) this.holders.delete(this.tagOf(value))
    return value
  }

  /** Whether it is this very value that holds its tag. */
  private holds(value: T) {
    return this.holders.get(this.tagOf(value)) === value
  }
}
