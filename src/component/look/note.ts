import type { Pick } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import type { Label } from '../../engine/label'
import type { Node } from '../../engine/node'
import type { CZinnyBox } from '../../runtime/CZinnyBox'
import type { CZinnyImage } from '../../runtime/CZinnyImage'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { stretched } from './controls'
import { pressable } from './pressable'
import { FONT, INK } from './words'

/** Words, and the page's member that holds their label if the page changes them. */
type Said = string | readonly [name: string, text: string]
/** A button and what it says. */
type Answer = readonly [name: string, text: string]

interface Note {
  /** Who says it: the fox tells, the panda asks, the rabbit is sorry, the bear is glad. */
  who?: 'fox' | 'panda' | 'rabbit' | 'bear'
  title?: Said
  /** One sentence, if it can be. */
  text: Said
  /** What to do. */
  go?: Answer
  /** What else can be done. */
  later?: Answer
  /** The cross on the corner. */
  close?: string
  /** What lies between the note and the world. */
  mask?: string
  /** The note itself, speaker included. */
  board?: string
}

type Worded<S, C> = S extends readonly [infer N extends string, string] ? Named<N, C> : unknown
type Nodes<P extends Note> = Worded<P['title'], Label> &
  Worded<P['text'], Label> &
  Worded<P['go'], ImageRunTime> &
  Worded<P['later'], ImageRunTime> &
  (P['close'] extends string ? Named<P['close'], ImageRunTime> : unknown) &
  (P['mask'] extends string ? Named<P['mask'], CZinnyImage> : unknown) &
  (P['board'] extends string ? Named<P['board'], CZinnyBox> : unknown)

const FULL = { top: 0, bottom: 0, left: 0, right: 0 }
const SIZE = { width: 1860, height: 640 }
/** The board lies beside its speaker. */
const BOARD = { x: 536, width: SIZE.width - 536, height: SIZE.height }
const MIDDLE = BOARD.x + BOARD.width / 2

/**
 * The layout of a note over a page: somebody says one thing, and there are one or two answers.
 *
 *     export const bye_tip = layout((v) =>
 *       note(v, { who: 'panda', text: '要走了吗？', go: ['btn_stay', '再玩一会儿'], later: ['btn_go', '走了'] }))
 */
export function note<const P extends Note>(v: Pick, of: P): Tree<Nodes<P>> {
  const { who = 'fox', title, text, go, later, close, mask, board }: Note = of
  const both = go && later
  const parts: (Tree | undefined | '')[] = [
    image({ ...stretched('board', 'white'), ...BOARD }),
    image({ skin: art('note_tip'), x: BOARD.x - 64, y: 210, width: 90, height: 110 }),
    image({ skin: art(`note_${who}`), x: -30, y: -6, width: 580, height: 652 }),
    title && said(title, { y: 52, height: 90, fontSize: 68 }),
    said(text, title ? { y: 150, height: 220, fontSize: 58 } : { y: 60, height: 290, fontSize: 68 }),
    go && pressable(go[0], go[1], { colour: 'orange', x: MIDDLE - (both ? 220 : 0), y: 474, width: 600, height: 176 }),
    later &&
      pressable(later[0], later[1], { colour: 'white', x: MIDDLE + (go ? 350 : 0), y: 480, width: 400, height: 140 }),
    close &&
      image({
        var: close,
        runtime: ImageRunTime,
        skin: art('img_close'),
        x: SIZE.width - 40,
        y: 40,
        width: 130,
        height: 130,
      }),
  ]
  const node: Tree<Node> = view(
    { width: v(1920, 2048), height: v(1000, 1536), ...FULL },
    image({ ...named(mask), ...veil }),
    box(
      {
        ...named(board),
        ...SIZE,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: 0,
        scaleX: v(0.9, 1),
        scaleY: v(0.9, 1),
      },
      ...parts.filter((part) => !!part),
    ),
  ) as never
  return node as never
}

/** Turns the world bluer behind whatever lies over it, and keeps taps away from it. */
export const veil = { skin: 'pages/main_ui/assets/img_mask.png', sizeGrid: '17,16,18,16', mouseThrough: false, ...FULL }

const art = (name: string) => `pages/main_ui/assets/${name}.png`

const named = (name: string | undefined) => (name ? { var: name } : {})

const said = (words: Said, place: { y: number; height: number; fontSize: number }) => {
  const [name, text] = typeof words === 'string' ? [undefined, words] : words
  return label({
    ...named(name),
    text,
    ...place,
    x: BOARD.x + 70,
    width: BOARD.width - 140,
    font: FONT,
    color: INK,
    leading: Math.round(place.fontSize * 0.3),
    align: 'center',
    valign: 'middle',
    wordWrap: true,
  })
}
