/*
 * Answers whatever arena question is on the stage, using only what its nodes show. `solve`
 * recognises the kind of question by the nodes it has, works out the answer from labels, pictures
 * and visible children, and enters it with taps, swipes or keys. The caller supplies `pass`, which
 * must move the clock so that animations and input can follow.
 */
import type { DragObj } from '../../../component/script/DragObj'
import type { DropObj } from '../../../component/script/DropObj'
import { QoKey } from '../../../component/script/QoKey'
import type { Node } from '../../../engine/node'
import type { Image } from '../../../engine/nodes/image'
import type { Label } from '../../../engine/nodes/label'
import { finger } from '../../../engine/pointer/finger'
import type { Pointing } from '../../../engine/pointer/pointing'
import { stage } from '../../../engine/stage'
import { signOf } from '../../../model/mini_game/arena/compare'

// biome-ignore lint/suspicious/noExplicitAny: each question has other nodes
type AnyQuestion = any

const number = (label: Label) => Number(label.text)
/**
 * Decided by the picture's path, since the sign isn't written anywhere as text.
 */
const isMinus = (sign: Image) => /jian|jiahaolv\.png/.test(sign.skin)
const result = (a: number, sign: Image, b: number) => (isMinus(sign) ? a - b : a + b)
const shown = (box: Node) => box.children.filter(({ visible }) => visible).length

function keys(node: Node): QoKey[] {
  // The search covers the whole tree but stops at a key, whose own children aren't looked at.
  return node.children.flatMap((child) => (child instanceof QoKey ? [child] : keys(child)))
}

/** For tests: answers a question of the arena as a child would, who reads what is shown and taps. */
export function solve(page: AnyQuestion, pass: (ms: number) => void) {
  const tap = (node: Node) => {
    finger.tap(node)
    pass(50)
  }
  // Without its picture a key has no size.
  const press = (character: string) =>
    keys(stage)
      .find(({ output }) => output === character)!
      .onClick({ stop() {} } as Pointing)
  // Cell i gets answer i, character by character: 12 is typed as 1 and then 2 into the same cell.
  const type = (answers: (string | number)[]) => {
    for (const [i, answer] of answers.entries()) {
      tap(page.inputBox.getFontImage(i))
      for (const character of `${answer}`) press(character)
    }
  }
  const choose = (wanted: number) => {
    const right = [1, 2, 3, 4].filter((i) => number(page[`ans${i}`]) === wanted)
    // Two equal options, or none that fits, is a fault of the question, so the test stops with its
    // name instead of tapping one.
    if (right.length !== 1) throw new Error(`${right.length} right answers to ${page.name}`)
    tap(page[`an${right[0]}`])
  }
  const columns = () => {
    // A hidden tens digit counts as 0: 4 and 7 above a lone 5 give 47 + 5 = 52.
    const tens = page.fc3.visible ? number(page.fc3) : 0
    return result(number(page.fc1) * 10 + number(page.fc2), page.eqa1, tens * 10 + number(page.fc4))
  }

  // The order of the branches matters: `eqa1` also occurs on questions with options or with
  // `btnJinwei`, so these are tested before it.
  if (page.mathingGame) {
    const labels = ['fc1', 'fc2', 'fc3', 'fc4', 'fc5', 'fc6'].map((name) => page[name])
    const values = page.imgBox1
      ? [page.imgBox1, page.imgBox2, page.imgBox3].map(shown)
      : [0, 1, 2].map((i) => result(number(labels[i * 2]), page[`pic${i + 1}`], number(labels[i * 2 + 1])))
    const below = (page.imgBox1 ? labels.slice(0, 3) : [page.answer1, page.answer2, page.answer3]).map(number)
    for (const [i, value] of values.entries()) {
      const at = below.indexOf(value)
      // Two equations may have the same result. NaN is never found by `indexOf`, so with 5 and 5
      // the second equation gets the second 5.
      below[at] = Number.NaN
      tap(page[`item${i + 1}`])
      tap(page[`item${at + 4}`])
    }
  } else if (page.dv) {
    const pieces = (page.dv.childByName('box_drag').children as DragObj[]).filter(({ visible }) => visible)
    const cells = page.dv.childByName('box_drop').children as DropObj[]
    for (const [i, piece] of pieces.entries()) {
      // Pieces with attribute 1 go to the cells from 0, others to those from 10; adding i gives
      // each piece a cell of its own.
      finger.swipe(piece, cells[i + (piece.cusAttribute === 1 ? 0 : 10)])
      pass(500)
    }
  } else if (page.btnTrue)
    tap(signOf(number(page.fc1), number(page.fc2)) === page.eqa.text ? page.btnTrue : page.btnWorng)
  else if (page.geBox)
    for (const [digit, add] of [
      [page.fcbai, page.btnBai],
      [page.fcshi, page.btnShi],
      [page.fcge, page.btnGe],
    ])
      for (let i = digit ? number(digit) : 0; i > 0; i--) {
        tap(add)
        pass(400)
      }
  else if (page.topBox) type([Math.abs(shown(page.topBox) - shown(page.buttomBox))])
  else if (page.an1) choose(page.eqa1 ? columns() : result(number(page.fc1), page.eqa, number(page.fc2)))
  else if (page.btnJinwei) {
    // Padding gives 52 as '5' and '2', but 7 as ' ' and '7'. A single digit goes only into the
    // second cell, and the first stays empty.
    const [first, second] = `${columns()}`.padStart(2, ' ')
    if (first === ' ') tap(page.inputBox.getFontImage(1))
    type(first === ' ' ? [] : [first, second])
    if (first === ' ') press(second)
  } else if (page.eqa1)
    type([result(number(page.fc1), page.eqa1, number(page.fc2)), result(number(page.fc3), page.eqa2, number(page.fc4))])
  else type([signOf(number(page.fc1), number(page.fc2)), signOf(number(page.fc3), number(page.fc4))])
}
