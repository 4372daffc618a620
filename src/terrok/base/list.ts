/** One place in a list. */
export class CListItem<T> {
  prev: CListItem<T> | undefined
  next: CListItem<T> | undefined

  constructor(readonly value: T) {}
}

/**
 * Walks a list towards its tail: `while (it.next()) use(it.value)`.
 * It stands on an item, so it goes on undisturbed while others are added and removed.
 */
export class CIterator<T> {
  constructor(
    protected item: CListItem<T> | undefined,
    private started = false,
  ) {}

  /** Steps on (the first call doesn't move) and tells whether it stands on an item. */
  next(): boolean {
    if (this.started && this.item) this.item = this.follow(this.item)
    this.started = true
    return this.item !== undefined
  }

  /** Of the item that it stands on. */
  get value(): T | undefined {
    return this.item?.value
  }

  get listItem(): CListItem<T> | undefined {
    return this.item
  }

  protected follow(item: CListItem<T>) {
    return item.next
  }
}

/** Steps towards the head. */
export class CReverseIterator<T> extends CIterator<T> {
  protected override follow(item: CListItem<T>) {
    return item.prev
  }
}

/** A linked list: adding and removing where an iterator stands takes no search. */
export class CList<T> {
  private head: CListItem<T> | undefined
  private tail: CListItem<T> | undefined
  private count = 0

  get size(): number {
    return this.count
  }

  get empty(): boolean {
    return this.count === 0
  }

  get front(): T | undefined {
    return this.head?.value
  }

  get back(): T | undefined {
    return this.tail?.value
  }

  /** An iterator on the new item. */
  push_front(value: T): CIterator<T> {
    return new CIterator(this.link(value, undefined, this.head), true)
  }

  /** An iterator on the new item. */
  push_back(value: T): CIterator<T> {
    return new CIterator(this.link(value, this.tail, undefined), true)
  }

  pop_front(): T | undefined {
    return this.unlink(this.head)?.value
  }

  pop_back(): T | undefined {
    return this.unlink(this.tail)?.value
  }

  /** Right after the first that equals `existing`; nowhere if there is none. */
  insert(existing: T, value: T) {
    const item = this.find(existing)
    if (item) this.link(value, item, item.next)
  }

  /** Removes the first that equals `value`. */
  remove(value: T) {
    this.unlink(this.find(value))
  }

  has(value: T): boolean {
    return this.find(value) !== undefined
  }

  clear() {
    while (this.head) this.unlink(this.head)
  }

  /** From the head on. */
  iterator(): CIterator<T> {
    return new CIterator(this.head)
  }

  /** From the tail back. */
  reverse_iterator(): CReverseIterator<T> {
    return new CReverseIterator(this.tail)
  }

  /** Right after the iterator's item, or at the head; returns an iterator on the new item. */
  insert_by_iterator(at: CIterator<T>, value: T): CIterator<T> {
    const item = at.listItem
    return new CIterator(this.link(value, item, item ? item.next : this.head), true)
  }

  /** Right before the iterator's item, or at the tail; returns an iterator on the new item. */
  insert_by_reverse_iterator(at: CReverseIterator<T>, value: T): CReverseIterator<T> {
    const item = at.listItem
    return new CReverseIterator(this.link(value, item ? item.prev : this.tail, item), true)
  }

  /** Returns an iterator on the item that followed. */
  remove_by_iterator(at: CIterator<T>): CIterator<T> {
    const next = at.listItem?.next
    this.unlink(at.listItem)
    return new CIterator(next, true)
  }

  /** Returns an iterator on the item that stood before. */
  remove_by_reverse_iterator(at: CReverseIterator<T>): CReverseIterator<T> {
    const prev = at.listItem?.prev
    this.unlink(at.listItem)
    return new CReverseIterator(prev, true)
  }

  private find(value: T) {
    let item = this.head
    while (item && item.value !== value) item = item.next
    return item
  }

  private link(value: T, prev: CListItem<T> | undefined, next: CListItem<T> | undefined) {
    const item = new CListItem(value)
    item.prev = prev
    item.next = next
    if (prev) prev.next = item
    else this.head = item
    if (next) next.prev = item
    else this.tail = item
    this.count++
    return item
  }

  private unlink(item: CListItem<T> | undefined) {
    // An iterator may still stand on an item that was removed before.
    if (!item || (!item.prev && item !== this.head)) return undefined
    if (item.prev) item.prev.next = item.next
    else this.head = item.next
    if (item.next) item.next.prev = item.prev
    else this.tail = item.prev
    item.prev = item.next = undefined
    this.count--
    return item
  }
}
