/*
 * Checks the window bus on plain objects that stand for windows, linked by `parent` alone.
 * Delivery happens within the call, so what a window has heard can be compared right after `send`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type BusWindow, loadBus } from './mp'

function openWindow(parent?: BusWindow) {
  const win: BusWindow & { closed: boolean; heard: unknown[] } = { window: 0, parent, closed: false, heard: [] }
  return win
}

function heardBy(win: ReturnType<typeof openWindow>, event: string) {
  win.MP!.on(event, (data, type) => win.heard.push([data, type]))
}

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())
afterEach(() => vi.restoreAllMocks())

test('windows of one chain share the bus of the first, and hear each other until they close', () => {
  const shell = openWindow()
  const page = openWindow(shell)
  const frame = openWindow(page)
  // The frame joins before its page does, so its search must pass a window without a bus to reach
  // the shell.
  for (const win of [shell, frame, page]) loadBus(win)
  loadBus(frame)
  expect(shell.MPBUS!.allWin).toEqual([shell, frame, page])
  expect(page.MPBUS ?? frame.MPBUS).toBeUndefined()

  for (const win of [shell, frame, page]) heardBy(win, 'hello')
  // The latest handler of a name is the only one; one that throws doesn't cost its window the bus.
  frame.MP!.on('hello', () => {
    throw new Error('broken')
  })
  frame.MP!.send('hello', 1, 't')
  heardBy(frame, 'hello')
  shell.MP!.send('hello', 2)
  // Closing alone removes nothing; the next `send` finds the frame gone and takes it out of
  // `allWin`.
  frame.closed = true
  page.MP!.send('hello', 3)
  page.MP!.unregister(page)
  shell.MP!.send('hello', 4)
  expect(page.heard).toEqual([
    [1, 't'],
    [2, undefined],
    [3, undefined],
  ])
  expect(frame.heard).toEqual([[2, undefined]])
  expect(shell.heard).toHaveLength(4)
  expect(shell.MPBUS!.allWin).toEqual([shell])
})

test('a window that now shows a page of another origin falls off the bus', () => {
  const shell = openWindow()
  const frame = new Proxy(openWindow(shell), {
    // `Object.hasOwn` lands in this trap, so once `closed` is set the bus meets an exception and
    // never gets as far as reading `closed`.
    getOwnPropertyDescriptor(win, name) {
      if (win.closed) throw new Error('Blocked a frame')
      return Reflect.getOwnPropertyDescriptor(win, name)
    },
  })
  loadBus(shell)
  loadBus(frame)
  frame.closed = true
  heardBy(shell, 'hello')
  shell.MP!.send('hello', 1)
  expect(shell.heard).toHaveLength(1)
  expect(shell.MPBUS!.allWin).toEqual([shell])
})

// An object may replace data and type separately: {data: 5} keeps the type 'old'. 0 is a value and
// travels on as data, whereas undefined ends the route.
test.each([
  [{ data: 5 }, [5, 'old']],
  [{ type: 't' }, [{ type: 't' }, 't']],
  [0, [0, 'old']],
  [undefined, undefined],
])('a route whose transform returns %j', (result, heard) => {
  const win = openWindow()
  loadBus(win)
  heardBy(win, 'b')
  win.MP!.route('a', 'b', () => result)
  win.MP!.send('a', 1, 'old')
  expect(win.heard).toEqual(heard ? [heard] : [])
})
