/*
 * Picks a drawing for an art path by matching the words of its file name, and of the node's name,
 * against a table of kinds. `guessPicture` settles the kind before the size, because a kind's own
 * size fills in what the node leaves open, and then hands both to the kind's `draw`. A button node
 * whose words fit no kind falls back to the button look, any other node to `plainKind`. No state
 * is kept here between calls.
 */
import { board, button, disc, field, within, worded } from '../kit/controls/controls.ts'
import { type Drawing, empty, layers, share } from '../kit/drawing.ts'
import { drawnAs } from '../kit/figures/characters.ts'
import { meadow, scene } from '../kit/land/scene.ts'
import { type Colour, paints } from '../kit/palette.ts'
import { glyphs, type Picture, picture, states } from '../kit/picture.ts'
import { area, arrow, bubble, cloud, cross, mark } from '../kit/shapes.ts'
import { words } from '../kit/words.ts'
import { colours, friends, iconFor, wordsIn } from './looks.ts'
import type { Use } from './uses.ts'

/** A decent picture for a path without a recipe, from the words in its name and from the node that shows it. */
export function guessPicture(path: string, use: Use = {}): Picture {
  // A path without a slash works too: `lastIndexOf` gives -1, so the slice starts at 0.
  const names = wordsIn(path.slice(path.lastIndexOf('/') + 1)).concat(wordsIn(use.name ?? ''))
  // Tried before the kinds, so such a path becomes a scene whatever else its name says; a width
  // from the node switches this off.
  if (!use.width && /\.jpg$|\/(bg|background\w*)\/[^/]+$/.test(path)) return picture(2048, 1640, placeFor(names))
  const found = kinds.find(({ when }) => names.some((name) => when.test(name)))
  const kind = found ?? (use.maker === 'button' ? buttonKind : plainKind)
  // A plate that its node stretches by a grid needs no more than its corners.
  const inset = Math.min(...(use.borders?.filter((side) => side > 0) ?? [])) || undefined
  // Borders of 30, 40, 0 and 40 make the inset 30, so a stretching kind is drawn at 120 at most,
  // even on a node 900 wide.
  const enough = kind.stretches && inset ? inset * 4 : Number.POSITIVE_INFINITY
  const [width, height] = size(use, kind.size).map((side) => Math.min(side, enough))
  // A colour that no word names stays undefined, so that a default set in the kind's `draw` can
  // apply.
  const about = { path, names, width, height, colour: colourOf(names), icon: iconFor(names), inset }
  if (use.sheet) return glyphs(60, 80, use.sheet)
  const count = use.maker === 'button' ? (use.states ?? 1) : 1
  // Only the last state is drawn pressed: with three, `down` is false, false, true.
  if (count > 1)
    return states(width, height, ...Array.from({ length: count }, (_, i) => kind.draw(about, i === count - 1)))
  return picture(width, height, kind.draw(about, false))
}

interface About {
  path: string
  names: string[]
  width: number
  height: number
  colour?: Colour
  icon?: string
  inset?: number
}

interface Kind {
  stretches?: boolean
  when: RegExp
  /**
   * Taken whole where the node gives no side, and for its ratio where the node gives one.
   */
  size: [width: number, height: number]
  draw: (about: About, down: boolean) => Drawing
}

/**
 * Has to stand above `kinds`, which takes in the object itself while the module loads.
 */
const buttonKind: Kind = {
  when: /^(btn|button|gbtn|queding|sure|ok|apply|btnapply|btngo)$/,
  size: [260, 100],
  draw: ({ width, height, colour = 'green', icon, names }, down) => {
    if (names.some((name) => /^(ok|sure|queding)$/.test(name))) return worded('确定', colour, { down })
    // At 100 by 80 the limit is 112, so it becomes a disc; at 200 by 80 it takes the wide form.
    if (width < height * 1.4) return disc(icon ? drawnAs(icon) : empty, colour)
    return worded('', colour, { down, icon })
  },
}

/**
 * Serves only as the fallback and isn't in `kinds`, so its `when` is never tested.
 */
const plainKind: Kind = {
  when: /^$/,
  stretches: true,
  size: [120, 120],
  draw: ({ path, names, width, height, icon, colour = 'white', inset }) => {
    if (width > 900 && height > 500) return placeFor(names)
    // A bare number is a digit; behind other words it only counts pictures.
    if (/^\d+$/.test(names[0])) return words(names[0])
    if (icon)
      return width < height * 1.8
        ? drawnAs(icon)
        : layers(plate(colour, inset), share(0.04, 0.1, 0.92, 0.8, drawnAs(icon)))
    if (Math.max(width, height) > 220 || width > height * 1.8 || height > width * 1.8) return plate(colour, inset)
    // Chosen by the path, so a picture keeps its figure from run to run as long as `friends` stays
    // the same.
    return drawnAs(friends[sum(path) % friends.length])
  },
}

/** In order: the first that fits a word of the name is taken. */
const kinds: Kind[] = [
  { when: /^(close|guanbi|cha|imgcha)$/, size: [90, 90], draw: () => disc(cross(), 'orange') },
  { when: /^(back|fh|fanhui|return)$/, size: [110, 110], draw: () => disc(arrow(180), 'blue') },
  {
    when: /^(right|correct|zhengque|gou|check|checked|agree|choice|sel|select|selected|xuanzhong)$/,
    size: [72, 72],
    // At 200 by 100 it is too wide for a tick and gets a button face; at its own 72 by 72 it gets
    // the mark.
    draw: ({ width, height }) => (width > height * 1.6 ? button('orange') : mark(true)),
  },
  { when: /^(wrong|err|error|cuowu)$/, size: [72, 72], draw: () => mark(false) },
  {
    when: /^(unchoice|unagree|weixuanzhong|uncheck)$/,
    size: [72, 72],
    draw: () => share(0.06, 0.06, 0.88, 0.88, field()),
  },
  { when: /^(mask|hei|zhezhao)$/, size: [64, 64], draw: ({ width }) => area('#1F3440', width > 300 ? 0 : 8, 0.6) },
  { when: /^(arrow|jt|jiantou)$/, size: [60, 60], draw: ({ names }) => pointing(names) },
  { when: /^(cloud|yun|duoyun)$/, size: [360, 220], draw: () => cloud() },
  { when: /^(grass)$/, size: [1920, 320], draw: () => meadow({ ground: 150 }) },
  {
    when: /^(sky|scene|bj)$/,
    size: [1920, 1000],
    draw: ({ names }) => placeFor(names),
  },
  { when: /^(line|xian|fengexian|xuxian)$/, size: [300, 6], draw: () => area('#DCE4E8') },
  { when: /^vscroll$/, size: [16, 300], draw: () => area('#DCE4E8') },
  { when: /^hscroll$/, size: [300, 16], draw: () => area('#DCE4E8') },
  {
    when: /^(bar|progress|jindu|jdt|newbar)$/,
    size: [300, 36],
    draw: ({ colour = 'yellow' }) => area(paints[colour].face),
  },
  {
    when: /^(qipao|bubble|tip|tips)$/,
    size: [300, 140],
    draw: ({ colour = 'white' }) => bubble('', { fill: paints[colour].face }),
  },
  { when: /^(point|dot|reddot|hongdian)$/, size: [32, 32], draw: () => share(0.1, 0.1, 0.8, 0.8, area('#FF5A4F')) },
  buttonKind,
  {
    when: /^(tab|tag|label|title)$/,
    size: [320, 90],
    draw: ({ colour = 'orange' }) => button(colour),
  },
  {
    when: /^(bg|board|borad|kuang|dk|dikuang|dikaung|di|card|dialog|frame|plate|panel|tkborar|tanchuangkuang)$/,
    size: [600, 400],
    stretches: true,
    // These are the sides after the cut for a grid: a panel of 1920 by 1000 with borders of 30
    // arrives as 120 by 120 and stays a plate.
    draw: ({ width, height, colour = 'white', inset, names }) =>
      width >= 1500 && height >= 700 ? placeFor(names) : plate(colour, inset),
  },
  { when: /^(blank|touming)$/, size: [8, 8], draw: () => empty },
]

const placeFor = (names: string[]) => scene({ light: names.includes('night') ? 'night' : 'day' })

/** A plate whose corners lie within the node's nine-slice grid. */
const plate = (colour: Colour, inset = 66): Drawing => {
  return within(inset, board(colour))
}

/**
 * Where a name holds several directions, left wins over up and up over down; with none of them the
 * angle is 0.
 */
function pointing(names: string[]): Drawing {
  const has = (...words: string[]) => names.some((name) => words.includes(name))
  return disc(arrow(has('left', 'zuo') ? 180 : has('up', 'shang') ? -90 : has('down', 'low', 'xia') ? 90 : 0), 'orange')
}

const colourOf = (names: string[]) => names.map((name) => colours[name]).find(Boolean)

/**
 * A side of 0 counts as not given. From one side the other follows by the kind's ratio: 600 wide
 * for a kind of 300 by 36 gives a height of 72.
 */
function size({ width, height, fills }: Use, [w, h]: [number, number]): [number, number] {
  if (fills && w > 100) return [2048, 1640]
  if (width && height) return [width, height]
  if (width) return [width, Math.round((width * h) / w)]
  if (height) return [Math.round((height * w) / h), height]
  return [w, h]
}

/**
 * The remainder keeps the total small, whole and never negative, so it can serve to pick from a
 * list: `a` gives 7 * 31 + 97 = 314.
 */
const sum = (text: string) => [...text].reduce((total, c) => (total * 31 + c.codePointAt(0)!) % 99991, 7)
