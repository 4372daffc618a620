/**
 * What tablets lack whose web view was never updated (Chromium 80, Safari 14). Runs before all else; a browser that has
 * them keeps its own.
 */
const lend = (holder: object, methods: Record<string, unknown>) => {
  for (const name in methods)
    if (!(name in holder))
      Object.defineProperty(holder, name, { value: methods[name], writable: true, configurable: true })
}

// Not by `hasOwnProperty`: the formatter would turn that into a call of this very function.
lend(Object, { hasOwn: (holder: object, name: PropertyKey) => !!Object.getOwnPropertyDescriptor(holder, name) })
lend(String.prototype, {
  replaceAll(this: string, part: string, by: string) {
    return this.split(part).join(by)
  },
})
lend(Element.prototype, {
  replaceChildren(this: Element, ...children: (Node | string)[]) {
    this.textContent = ''
    this.append(...children)
  },
})

type Test<T> = (item: T, index: number, list: T[]) => unknown
function findLastIndex<T>(this: T[], test: Test<T>) {
  let i = this.length - 1
  while (i >= 0 && !test(this[i], i, this)) i--
  return i
}
lend(Array.prototype, {
  at<T>(this: T[], index: number) {
    return this[index < 0 ? this.length + index : index]
  },
  findLastIndex,
  findLast<T>(this: T[], test: Test<T>) {
    return this[findLastIndex.call(this, test as Test<unknown>)]
  },
})

// Asked for by `instanceof`, also where no picture can be one.
lend(window, { ImageBitmap: class {} })

// Browsers that don't know `signal` would keep each listener for ever.
let knowsSignal = false
const probe = {
  get signal() {
    knowsSignal = true
    return undefined
  },
}
addEventListener('test', () => {}, probe)
if (!knowsSignal) {
  const { addEventListener: add } = EventTarget.prototype
  EventTarget.prototype.addEventListener = function (type, listener, options) {
    add.call(this, type, listener, options)
    if (typeof options === 'object')
      options?.signal?.addEventListener('abort', () => this.removeEventListener(type, listener, options))
  }
}
