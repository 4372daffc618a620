/*
 * Drives the text field with real browser input, partly through the DevTools protocol, and
 * compares the browser's element, the node's `text` and the events raised. The element is in the
 * page only while the node has the focus, so null from `native()` means that typing has ended. The
 * field follows its node tick by tick, so a check of its place or of its closing when out of sight
 * needs `clock.advance` first.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { clock } from '../../clock/clock'
import { Node } from '../node'
import { stage } from '../stage'
import { openTestStage } from '../testing'
import { TextInput } from './text_input'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

const browser = cdp() as unknown as { send(method: string, params: object): Promise<unknown> }
const native = () => stage.surface.querySelector<HTMLInputElement>('input,textarea')

/** A field on the stage, with a log of its events. */
function input(props: Partial<TextInput> = {}) {
  const field = Object.assign(new TextInput(), { x: 100, y: 100, width: 300, height: 50, fontSize: 30, ...props })
  const log: string[] = []
  // The log is also the listeners' owner, as the emitter needs just an object to compare and to
  // ask for `destroyed`.
  for (const type of ['input', 'focus', 'blur', 'enter']) field.on(type, log, () => log.push(type))
  stage.addChild(field)
  // Empties the log, so that each check sees what was raised since the one before.
  return { field, log, take: () => log.splice(0) }
}

const tap = (x: number, y: number) => userEvent.click(stage.canvas, { position: { x, y } })

test('a tap opens the keyboard, typing tells of it, a tap elsewhere ends it', async () => {
  const { field, take } = input({ prompt: 'name' })
  await tap(250, 125)
  expect([document.activeElement, take()]).toEqual([native(), ['focus']])
  await userEvent.keyboard('ab')
  expect([field.text, take()]).toEqual(['ab', ['input', 'input']])
  field.text = 'code'
  // Text set in code reaches the open element at once, with the caret at its end, and raises no
  // `input`.
  expect([native()?.value, take()]).toEqual(['code', []])
  await userEvent.keyboard('d{Enter}')
  expect([field.text, take()]).toEqual(['coded', ['input', 'enter']])
  await tap(600, 400)
  expect([native(), take()]).toEqual([null, ['blur']])
  // `blur` has cleared the loop that follows the node; its call of `stage.fill` a second later
  // still waits.
  expect(clock.count).toBe(1)
})

test('it lies where its node is, through moved, scaled and turned parents, and goes when that is hidden or covered', () => {
  const { field, take } = input()
  const box = stage.addChild(new Node())
  box.addChild(field)
  field.focus()
  Object.assign(box, { x: 200, y: 50, scaleX: 0.5, scaleY: 0.5, alpha: 0.5 })
  field.text = 'longer than the field, under which buttons lie'
  clock.advance(100)
  const shown = native()!.getBoundingClientRect()
  // Halved by the box: x is 200 + 100 × 0.5, the width 300 × 0.5. The height is one line's, not
  // the node's 50: 30 × 1.5 = 45, halved.
  expect([shown.x, shown.width, shown.height]).toEqual([250, 150, 22.5].map((value) => expect.closeTo(value, 0)))
  // The node's middle lies 125 down in the box, so 62.5 on the stage. The precision of -0.5 allows
  // about 1.6 pixels either way.
  expect(shown.y + shown.height / 2).toBeCloseTo(50 + 125 / 2, -0.5)
  expect(native()?.style.opacity).toBe('0.5')
  take()
  box.visible = false
  clock.advance(100)
  expect([native(), take()]).toEqual([null, ['blur']])
  box.visible = true
  field.focus()
  // The hit test at the field's middle now finds this node, which neither holds the field nor lies
  // in it, so the next tick blurs.
  stage.addChild(Object.assign(new Node(), { width: 1000, height: 1000, mouseThrough: false }))
  clock.advance(100)
  expect([native(), take()]).toEqual([null, ['focus', 'blur']])
})

test('a Chinese input method is left alone until it is done; then the rules apply', async () => {
  const { field, log } = input({ restrict: '^ ', maxChars: 3 })
  field.focus()
  const compose = (text: string) =>
    browser.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  await compose('ni hao')
  // While composing, the element keeps its letters, but the node's text already obeys the rules:
  // without the space and cut to three.
  expect([native()?.value, field.text]).toEqual(['ni hao', 'nih'])
  await browser.send('Input.insertText', { text: '你好' })
  expect([native()?.value, field.text]).toEqual(['你好', '你好'])
  await compose('ma ma')
  await browser.send('Input.insertText', { text: '妈妈' })
  // Four letters would be too many, so the fourth is cut, and as composing is over the element is
  // rewritten too.
  expect([native()?.value, field.text]).toEqual(['你好妈', '你好妈'])
  field.text = ''
  await compose('wo')
  log.length = 0
  field.blur()
  // The node had "wo" from composing already, so closing the field finds no change and raises no
  // `input`.
  expect([field.text, log]).toEqual(['wo', ['blur']])
})

test('a finger opens the keyboard, and a button may hand the focus over or keep it', async () => {
  const { field } = input()
  const button = stage.addChild(Object.assign(new Node(), { x: 600, y: 100, width: 100, height: 50 }))
  button.on('click', field, field.focus)
  const frame = window.frameElement?.getBoundingClientRect()
  const touch = async (x: number, y: number) => {
    // The protocol counts touch points from the outer page, while the test's coordinates start at
    // its own frame.
    const point = { x: x + (frame?.x ?? 0), y: y + (frame?.y ?? 0) }
    await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [point] })
    await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    // The browser makes a mouse press of it a little later.
    await new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)))
  }
  await touch(250, 125)
  expect([field.focused, document.activeElement]).toEqual([true, native()])
  await touch(900, 500)
  expect(field.focused).toBe(false)
  // In the second round the press, being outside the field, ends the typing first, and the click
  // then opens the field anew.
  for (let i = 0; i < 2; i++) {
    await touch(650, 125)
    expect([field.focused, document.activeElement]).toEqual([true, native()])
  }
})

test('a keyboard that makes the window lower leaves the stage as it is', async () => {
  const { field } = input()
  const { height } = stage
  const resize = async (to: number) => {
    const resized = new Promise((done) => addEventListener('resize', done, { once: true }))
    await page.viewport(innerWidth, to)
    await resized
  }
  field.focus()
  await resize(height / 2)
  expect(stage.height).toBe(height)
  field.blur()
  // Longer than the 1000 ms after which `blur` has the stage take up the window's size.
  clock.advance(1100)
  expect(stage.height).toBe(height / 2)
  await resize(height)
  expect(stage.height).toBe(height)
})

test('a password is told to nobody but who asks for the text', async () => {
  const { field } = input({ type: 'password' })
  const keys: KeyboardEvent[] = []
  field.on('keydown', keys, (key) => keys.push(key))
  field.focus()
  const element = native()!
  await userEvent.keyboard('s3{Tab}')
  expect(field.text).toBe('s3')
  // Keys of one character are passed on blank, while Tab keeps its name. The target is null
  // because listeners get a new event that was never dispatched.
  expect(keys.map((key) => [key.key, key.keyCode, key.target])).toEqual([
    ['', 0, null],
    ['', 0, null],
    ['Tab', 9, null],
  ])
  expect([element.type, element.outerHTML.includes('s3'), element.inputMode]).toEqual(['password', false, 'text'])
  // The open element changes its type at once and keeps what was typed.
  field.type = 'text'
  expect([element.type, element.value]).toEqual(['text', 's3'])
  field.destroy()
  // Destroying takes the field off the stage, which blurs it and empties the element, even for
  // those who still hold it.
  expect([element.value, element.isConnected, field.text]).toEqual(['', false, ''])
})
