/*
 * Lays the runtime controls out on three shelves, where they can be tapped and watched. Small
 * makers below build the exhibits that need more than their properties, and most of the plain ones
 * are wrapped in a counter, which shows whether a tap got through. The buttons of the last shelf
 * open boards in a common layer above the shelves.
 */
import { Node } from '../../../src/engine/node'
import { Image } from '../../../src/engine/nodes/image'
import { Label } from '../../../src/engine/nodes/label'
import { annularPro } from '../../../src/runtime/annularPro'
import { boxRunTime, boxRunTimeStyle } from '../../../src/runtime/boxRunTime'
import { button_runTime, ScaleButton } from '../../../src/runtime/button_runTime'
import { guideFingerRuntime } from '../../../src/runtime/guideFingerRuntime'
import { ImageNoCursirRunTime, ImageRunTime, ImageSoundRunTime } from '../../../src/runtime/ImageRunTime'
import { QoSkeleton } from '../../../src/runtime/QoSkeleton'
import { text_input } from '../../../src/runtime/text_input'
import { warningAni } from '../../../src/runtime/warningAni'
import { new_win_runTime, win_runTime } from '../../../src/runtime/win_runTime'
import { make, room, shelf } from './exhibit'

const star = 'pages/home/icon_star.png'
/** A figure of 400 pixels, standing in a place of 160. */
const small = { scaleX: 0.4, scaleY: 0.4, width: 400, height: 420, skeY: 420 }

export function show() {
  // Stays empty until a button opens something. It is the last child of the room, so that an open
  // board covers the shelves.
  const boards = new Node()
  const middle = { x: 80, y: 80 }
  const key = make(ScaleButton, { ...middle, skin: 'sheet/key.png', label: '7', labelSize: 60, labelColors: '#FFFFFF' })
  // Puts the anchor in the key's middle, so that `middle` gives its centre and it scales around
  // that.
  key.anchorX = key.anchorY = 0.5
  const breathing = make(ImageRunTime, { ...middle, skin: star, motion: true })
  breathing.on('click', breathing, () => (breathing.motion = !breathing.motion))
  // The shelves stand 260 apart and their captions begin at 180, which leaves 80 for the words.
  // The guide is wider than a shelf's pitch of 230 and therefore comes last in its row.
  return room(
    shelf(0, [
      ['ImageRunTime: deaf for a second after a tap', counted(make(ImageRunTime, { ...middle, skin: star }))],
      ['the same with mCanScale off', counted(make(ImageRunTime, { ...middle, skin: star, mCanScale: false }))],
      ['ImageNoCursir…: every tap counts', counted(make(ImageNoCursirRunTime, { ...middle, skin: star }))],
      ['ImageSoundRunTime', counted(make(ImageSoundRunTime, { ...middle, skin: star }))],
      ['boxRunTime', counted(make(boxRunTime, middle, ...pair()))],
      ['boxRunTimeStyle', counted(make(boxRunTimeStyle, {}, ...pair()))],
      [
        'button_runTime',
        counted(
          make(button_runTime, {
            ...middle,
            skin: 'sheet/btn_orange.png',
            width: 160,
            height: 80,
            label: '好',
            ...words,
          }),
        ),
      ],
      ['ScaleButton', counted(key)],
    ]),
    shelf(260, [
      ['breathing; a tap switches it', breathing],
      ['QoSkeleton: a tap plays the next clip', clips()],
      ['a tap puts on the next skin', skins()],
      [
        'named without a loop: its first pose',
        make(QoSkeleton, { url: 'figures/bear.sk', ...small, curAniName: 'cheer' }),
      ],
      ['annularPro: a tap fills or empties it', gauge()],
      ['warningAni: a tap switches it', warning()],
      ['text_input', field('text', '名字')],
      ['a password is small while nobody edits it', field('password', '密码')],
    ]),
    shelf(520, [
      ['win_runTime', opener(boards, '打开', springing)],
      ['new_win_runTime', opener(boards, '落下', dropping)],
      ['guideFingerRuntime', guide()],
    ]),
    boards,
  )
}

/**
 * Declared after show, which is fine because show runs only once the whole module has been
 * evaluated; used at load time above this line, it would throw.
 */
const words = { labelSize: 36, labelColors: '#FFFFFF' }

/** Counts a control's clicks beside it. */
function counted(control: Node): Node {
  const count = make(Label, { text: '0', x: 170, fontSize: 30, color: '#EF713A' })
  // The label itself holds the count: "0" is read as a number and becomes "1". A tap that the
  // control swallows leaves it as it was.
  control.on('click', control, () => (count.text = `${Number(count.text) + 1}`))
  return make(Node, {}, control, count)
}

/**
 * A function, because two controls use the pair and each needs nodes of its own: a node has one
 * parent.
 */
const pair = () => [
  make(Image, { skin: star, width: 100, height: 100 }),
  make(Label, { text: '星星', x: 20, y: 105, fontSize: 30 }),
]

function clips() {
  const names = ['wave', 'cheer', 'bounce', 'walk']
  const fox = make(QoSkeleton, { url: 'figures/fox.sk', ...small, bLoop: true, curAniName: 'idle' })
  const rest = () => fox.play('idle', true)
  // A tap plays the first name and moves it to the end: after "wave" the list is cheer, bounce,
  // walk, wave, so the fifth tap waves again. The clip is played without a loop, and its stop
  // calls rest, which brings back the looping idle.
  fox.on('click', fox, () => {
    fox.play(names[0])
    names.push(names.shift()!)
    fox.addStopEvent(fox, rest)
  })
  return fox
}

function skins() {
  const toy = make(QoSkeleton, { url: 'sheet/toy.sk', width: 160, height: 160, bLoop: true, curAniName: 'idle' })
  const names = ['kite', 'gift', 'balloon']
  // Goes round in the same way: kite, gift, balloon, then kite again. Only the skin changes; the
  // idle clip isn't started anew.
  toy.on('click', toy, () => {
    toy.changeSkin(names[0])
    names.push(names.shift()!)
  })
  return toy
}

function gauge() {
  // Reaches from -10 to 170, ten pixels beyond the ring of 160 on each side, so that as a mask it
  // doesn't cut the ring's outer edge.
  const pie = make(annularPro, { width: 180, height: 180, x: -10, y: -10 })
  pie.initPie(pie.getAngle(0.25))
  const ring = make(Node, { width: 160, height: 160, mask: pie }, make(Image, { skin: 'sheet/ring.png' }))
  // The empty ring lies below and shows wherever the pie hides the full one.
  const place = make(Node, { mouseThrough: false }, make(Image, { skin: 'sheet/ring_empty.png' }), ring)
  let full = false
  place.on('click', place, () => {
    // Turned over before it is used, so the first tap goes from a quarter to the whole ring and
    // the second back to a quarter, never to nothing.
    full = !full
    pie.setValue(pie.getAngle(full ? 1 : 0.25), full)
  })
  return place
}

function warning() {
  const light = make(warningAni, { skin: star, x: 20, y: 20 })
  light.start()
  // Asks the control's own `glow` instead of keeping a flag here, so the two can't fall out of
  // step.
  light.on('click', light, () => (light.glow ? light.stop() : light.start()))
  return light
}

function field(type: 'text' | 'password', prompt: string) {
  const place = make(Image, { skin: 'sheet/plate.png', sizeGrid: '56,56,56,56', width: 210, height: 120 })
  // With its anchor at half its height, the input reaches from 30 to 90 on a plate of 120; 25
  // pixels stay free at the left and at the right.
  place.addChild(make(text_input, { type, prompt, x: 25, y: 60, width: 160, height: 60, anchorY: 0.5, fontSize: 36 }))
  return place
}

function opener(boards: Node, label: string, open: (boards: Node) => void) {
  const button = make(button_runTime, {
    x: 90,
    y: 70,
    skin: 'sheet/btn_orange.png',
    width: 180,
    height: 90,
    label,
    ...words,
  })
  // Makes a new board at each tap, since a closed one is destroyed and can't be shown again.
  button.on('click', button, () => open(boards))
  return button
}

/** Both boards close at a tap. */
function springing(boards: Node) {
  const board = make(win_runTime, { skin: 'sheet/board.png', x: 920, y: 400 })
  // Destroys the board only in the callback of closeSelf, so that it still exists while it closes.
  board.on('click', board, () => board.closeSelf(() => board.destroy()))
  boards.addChild(board)
}

function dropping(boards: Node) {
  const board = boards.addChild(make(new_win_runTime, { skin: 'sheet/board.png', x: 920, height: 260 }))
  board.initDownWin()
  board.downWin()
  // `destroy` is handed over unbound, and the board before it is the object to call it on.
  board.on('click', board, () => board.downWinClose(board, board.destroy))
}

/** It ends at the first tap anywhere on its place, as on a game's page. */
function guide() {
  const target = make(Image, { skin: star, x: 500, y: 40 })
  const finger = make(guideFingerRuntime, { x: 40, y: 100 }, make(Image, { skin: 'sheet/finger.png' }))
  // Has a size and lets no press through, so that the bare ground between star and finger also
  // answers.
  const place = make(Node, { width: 620, height: 170, mouseThrough: false }, target, finger)
  finger.setIsLoop(true)
  finger.setIsLoopGuidePos(true)
  // Waits until the place is on display before the finger sets out. The callback puts the finger
  // back to x 40, y 100, where it began, so that the next round covers the same way.
  place.on('display', place, () => {
    finger.tweenToTarget(target, 2500, place, () => finger.setCurrentPos({ x: 40, y: 100 }), 1000)
  })
  place.on('press', place, () => finger.closeSelf())
  return place
}
