import type { Pick } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import type { All, Named, Tree } from '../../core/layout/tree'
import type { Label } from '../../engine/nodes/label'
import type { CZinnyBox } from '../../runtime/CZinnyBox'
import type { CZinnyImage } from '../../runtime/CZinnyImage'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { win_runTime } from '../../runtime/win_runTime'
import { gridOf } from './controls'
import { FULL, stageOf } from './page'
import { pressable } from './pressable'
import { FONT, INK } from './words'

/** Words, and the page's member that holds their label if the page changes them. */
type Said = string | readonly [name: string, text: string]
/** A button, what it says, and the page's member for its label if it needs one. */
type Answer = readonly [name: string, text: string, label?: string]

interface Note {
  who?: keyof typeof speakers
  /** The speaker's picture, if the page changes it. */
  speaker?: string
  title?: Said
  /** One sentence, if it can be. */
  text?: Said
  /** What to do. */
  go?: Answer
  /** What else can be done. */
  later?: Answer
  /** The answer that costs, books, deletes, hands in or gives up something. */
  final?: 'go' | 'later'
  /** It stands on the right then; here, what asks for it does so already. */
  finalOnLeft?: boolean
  /** The cross on the corner. */
  close?: string
  /** What lies between the note and the world. */
  mask?: string
  /** The note itself, speaker included. */
  board?: string
  /** The note itself in windows over games: it springs open, and `closeSelf` springs it shut. */
  spring?: string
  /** Where the note stands if it isn't the middle, and how it begins if it moves. */
  place?: Partial<Record<'y' | 'centerY' | 'alpha' | 'scaleX' | 'scaleY', number>>
}

/** The fox tells, the panda asks, the rabbit is sorry, the bear is glad, the koala worries. */
const speakers = {
  fox: 'img_icon_7',
  panda: 'img_icon_16',
  rabbit: 'img_icon_14',
  bear: 'img_icon_13',
  koala: 'img_icon_12',
}

type Held<N, C> = N extends string ? Named<N, C> : unknown
type Worded<S, C> = S extends readonly [infer N, string, ...infer L] ? Held<N, C> & Held<L[0], Label> : unknown
type Nodes<P extends Note> = Worded<P['title'], Label> &
  Worded<P['text'], Label> &
  Worded<P['go'], ImageRunTime> &
  Worded<P['later'], ImageRunTime> &
  Held<P['close'], ImageRunTime> &
  Held<P['speaker'], CZinnyImage> &
  Held<P['mask'], CZinnyImage> &
  Held<P['board'], CZinnyBox> &
  Held<P['spring'], win_runTime>

const SIZE = { width: 1860, height: 640 }
/** The board lies beside its speaker. */
const BOARD = { x: 536, width: SIZE.width - 536, height: SIZE.height }

/**
 * The layout of a note over a page: somebody says one thing, and there are one or two answers.
 *
 *     export const bye_tip = layout((v) =>
 *       note(v, { who: 'panda', text: '要走了吗？', go: ['btn_stay', '再玩一会儿'], later: ['btn_go', '走了'] }))
 *
 * What else stands on the board follows. All that is on it is placed from the middle of its upper edge.
 */
export function note<const P extends Note, const C extends readonly Tree[]>(
  v: Pick,
  of: P,
  ...more: C
): Tree<Nodes<P> & All<C>> {
  const { who = 'fox', speaker, mask, board, spring, place }: Note = of
  const scale = v(0.92, 1)
  return view(
    stageOf(v),
    image({ ...named(mask), ...veil }),
    box(
      {
        ...named(spring ?? board),
        ...(spring && SPRINGING),
        ...SIZE,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        scaleX: scale,
        scaleY: scale,
        ...(place ?? { centerY: 0 }),
      },
      image({ skin: art('img_bg_3'), sizeGrid: gridOf('board'), ...BOARD }),
      image({ skin: art('note_tip'), x: BOARD.x - 64, y: 210, width: 90, height: 110 }),
      image({ ...named(speaker), skin: art(speakers[who]), x: -30, y: -6, width: 580, height: 652 }),
      box({ x: BOARD.x + BOARD.width / 2 }, ...content(of), ...more),
    ),
  ) as never
}

function content({ title, text, go, later, final, finalOnLeft, close }: Note): Tree[] {
  const answers = go || later
  // What can't be undone never lies under the finger that has just asked for it on another note.
  const side = final === 'go' && !finalOnLeft ? 1 : -1
  const parts = [
    title && sentence(title, { y: 56, height: 90, fontSize: 68 }),
    text &&
      (title
        ? sentence(text, { y: 160, height: answers ? 210 : 420 })
        : sentence(text, { y: 60, height: answers ? 300 : 520, fontSize: 68 })),
    go && answer(go[0], go[1], { x: later ? side * 220 : 0, label: go[2], final: final === 'go' }),
    later &&
      pressable(later[0], later[1], { ...other, x: go ? side * -350 : 0, label: later[2], final: final === 'later' }),
    close && cross(close, BOARD.width / 2 - 40, 40),
  ]
  return parts.filter((part) => !!part)
}

/** Where the answers stand. */
const ANSWERS = 478

const other = { colour: 'white', y: ANSWERS + 6, width: 400, height: 140 } as const

/** The large button of a note. */
export const answer = <const N extends string, const L extends string = never>(
  name: N,
  text: string,
  more: { x?: number; label?: L; final?: boolean } = {},
) => pressable(name, text, { colour: 'orange', skin: art('btn_1'), x: 0, y: ANSWERS, width: 600, height: 176, ...more })

interface Place {
  y: number
  height: number
  fontSize?: number
  width?: number
  visible?: boolean
}

/** Words across a note's board. */
export const sentence = <const S extends Said>(
  words: S,
  { fontSize = 58, width = BOARD.width - 140, ...place }: Place,
): Tree<Worded<S, Label>> => {
  const [name, text] = typeof words === 'string' ? [undefined, words] : words
  return label({
    ...named(name),
    text,
    ...place,
    x: -width / 2,
    width,
    font: FONT,
    fontSize,
    color: INK,
    leading: Math.round(fontSize * 0.3),
    align: 'center',
    valign: 'middle',
    wordWrap: true,
  }) as never
}

/** The cross on a board's corner. */
export const cross = <const N extends string>(name: N, x: number, y: number, size = 130) =>
  image({ var: name, runtime: ImageRunTime, skin: art('img_close'), x, y, width: size, height: size })

/** For pages that look on all screens as they do on pads: `layout({ pad: () => note(asPad, …) })`. */
export const asPad: Pick = (_wide, pad) => pad

/** A board that springs open. Taps on it don't reach the mask, which closes the window. */
export const SPRINGING = { runtime: win_runTime, mouseThrough: false } as const

/** Turns the world bluer behind whatever lies over it, and keeps taps away from it. */
export const veil = { skin: 'pages/main_ui/assets/img_mask.png', sizeGrid: '17,16,18,16', mouseThrough: false, ...FULL }

const art = (name: string) => `pages/main_ui/assets/${name}.png`

const named = (name: string | undefined) => (name ? { var: name } : {})
