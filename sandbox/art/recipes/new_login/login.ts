import type { Recipes } from '../../book.ts'
import { board, disc, stretching } from '../../kit/controls/controls.ts'
import { at, type Drawing, layers } from '../../kit/drawing.ts'
import { character, type Who } from '../../kit/figures/characters.ts'
import { castle } from '../../kit/land/buildings.ts'
import { cloudCover, fullCloud } from '../../kit/land/clouds.ts'
import { tree } from '../../kit/land/land.ts'
import { scene } from '../../kit/land/scene.ts'
import { mood, motions } from '../../kit/motion/motions.ts'
import { shown } from '../../kit/motion/moving.ts'
import { puppet } from '../../kit/motion/puppet.ts'
import { also, clip, keys, type Part, skeleton } from '../../kit/motion/skeleton.ts'
import { paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'

/*
 * The scene's skeletons are all placed about the middle of the stage; their parts stand where they belong from there.
 * Below 0.8 of their height, figures stand on the meadow in both variants.
 */

/** The ground stands higher on the pad's tall stage; a far castle is on it. The clouds are figures of their own. */
const land = (ground: number, clouds = false) =>
  layers(scene({ ground, clouds }), (w, h) => at(w * 0.755, h - ground - 236, 190, 278, castle)(w, h))

/**
 * For devices that show no moving scene: all of it in one picture. Its lower edge is the stage's; `sky` pixels of it
 * are above the lowest stage.
 */
const still = (ground: number, sky: number, rabbit: number, bear: number) =>
  layers(
    land(ground, true),
    (w, h) => at(w * 0.1, sky + 20, 230, 345, hotAirBalloon)(w, h),
    (w, h) => at(bear - 30, h - ground - 275, 270, 351, tree())(w, h),
    friend('bear', bear, ground - 110),
    friend('rabbit', rabbit, ground - 130),
  )

/** Stands with its middle at `x`, and its feet so far above the lower edge. */
const friend =
  (who: Who, x: number, up: number): Drawing =>
  (w, h) =>
    at(x - 150, h - up - 322, 300, 338, character(who))(w, h)

/** Wide and pad: how the panel lies from its holder, so that the lowest phone shows all of it. It holds the form. */
const panels = {
  wide: { x: -90, y: -240, width: 652, height: 525 },
  pad: { x: -302, y: -438, width: 900, height: 820 },
}

/** Grows from a little below into its place, 400 ms; the form then shows on it. */
const panelClips = (own: string, other: string) => {
  const only = { [`${own}.alpha`]: keys([0, 1]), [`${other}.alpha`]: keys([0, 0]) }
  return {
    come: clip(400, { ...only, [`${own}.scaleX`]: [0.2, 1.05, 1], [`${own}.scaleY`]: [0.2, 1.05, 1] }),
    go: clip(400, { ...only, [`${own}.scaleX`]: [1, 1.05, 0], [`${own}.scaleY`]: [1, 1.05, 0] }),
  }
}

function panel() {
  const [wide, pad] = [panelClips('wide', 'pad'), panelClips('pad', 'wide')]
  const part = ({ x, y, width, height }: typeof panels.wide): Part =>
    shown(x + width / 2, y + height / 2, width, height, board(), { alpha: 0 })
  return skeleton({
    parts: { wide: part(panels.wide), pad: part(panels.pad) },
    clips: { ru: wide.come, cu: wide.go, ru2: pad.come, cu2: pad.go },
  })
}

/** The brand's fox, to the left of the panel. */
function fox() {
  const { in: come, idle, cheer } = motions(380 / 321)
  const leave = clip(700, {
    ...mood('laughing'),
    'all.y': [0, -70, 0, 60],
    'shade.alpha': [1, 1, 0],
    'armL.rotation': [0, 118, 118, 118],
    'armR.rotation': [0, -118, -118, -118],
    'all.scaleX': keys([0, 1], [450, 1], [700, 0]),
    'all.scaleY': keys([0, 1], [450, 1], [700, 0]),
  })
  const onPad = {
    'place.x': keys([0, -164]),
    'place.y': keys([0, 10]),
    'place.scaleX': keys([0, 1.25]),
    'place.scaleY': keys([0, 1.25]),
  }
  return puppet('fox', {
    height: 380,
    x: -360,
    y: 405,
    clips: {
      ru: come,
      xh: idle,
      cu: leave,
      ru2: also(come, onPad),
      xh2: also(idle, onPad),
      cu2: also(leave, onPad),
      hello: cheer,
    },
  })
}

function balloon() {
  return skeleton({
    parts: { balloon: shown(-720, -330, 230, 345, hotAirBalloon) },
    clips: {
      ru: clip(900, { 'balloon.y': [500, -20, 0], 'balloon.x': [-300, 0, 0] }),
      xh: clip(2400, { 'balloon.y': [0, -18, 0], 'balloon.rotation': [0, 2.5, 0, -2.5, 0] }),
      cu: clip(700, { 'balloon.y': [0, -900] }),
    },
  })
}

const stripes = [paints.red.face, paints.yellow.face, paints.red.face, paints.yellow.face, paints.red.face]

const hotAirBalloon: Drawing = (w, h) => {
  const shape = 'M100 4 C160 4 194 48 194 98 C194 150 150 176 130 214 H70 C50 176 6 150 6 98 C6 48 40 4 100 4Z'
  const bands = stripes.map((fill, i) => {
    const bulge = [0, 52, 82, 118, 148, 200]
    return `<path d="M${bulge[i]} 0 H${bulge[i + 1]} V220 H${bulge[i]}z" fill="${fill}"/>`
  })
  return `<g transform="scale(${w / 200} ${h / 300})"><defs><clipPath id="balloon"><path d="${shape}"/></clipPath></defs><path d="M72 212 L80 258 M128 212 L120 258" stroke="#A5694F" stroke-width="4"/><svg x="78" y="216" width="44" height="44" viewBox="0 0 32 32">${pictogram('hatching-chick')(32, 32)}</svg><g clip-path="url(#balloon)">${bands.join('')}<ellipse cx="62" cy="60" rx="16" ry="30" transform="rotate(24 62 60)" fill="#fff" opacity=".45"/></g><rect x="72" y="250" width="56" height="42" rx="12" fill="#D9A066"/><rect x="68" y="246" width="64" height="12" rx="6" fill="#A5694F"/></g>`
}

function swayingTree() {
  const look = { x: -140, y: -332, width: 270, height: 351, draw: tree() }
  return skeleton({
    parts: { tree: { x: 830, y: 410, look } },
    clips: { shu: clip(4000, { 'tree.rotation': [-1.5, 1.5, -1.5] }) },
  })
}

/** Two clouds that cross the sky for ever: each leaves at one side as it comes in at the other. */
function clouds() {
  const far = 1300
  const across = (start: number) =>
    keys(
      [0, start],
      [((far - start) / (far * 2)) * 60000, far, 'jump'],
      [((far - start) / (far * 2)) * 60000 + 1, -far],
      [60000, start],
    )
  return skeleton({
    parts: {
      far: shown(0, -290, 180, 113, fullCloud),
      near: shown(0, -200, 250, 156, fullCloud),
    },
    clips: { yun: clip(60000, { 'far.x': across(-260), 'near.x': across(700) }) },
  })
}

/** Petals in a ring, the last one the fullest. */
const spinner: Drawing = (w, h) =>
  Array.from({ length: 8 }, (_, i) => {
    const turn = `rotate(${i * 45} ${w / 2} ${h / 2})`
    return `<circle cx="${w / 2}" cy="${h * 0.16}" r="${w * 0.085}" fill="#FF9A3C" opacity="${(i + 1) / 8}" transform="${turn}"/>`
  }).join('')

const { in: come, out: go, idle, wave } = motions(1.25)

export default {
  'pages/main_ui/bg/img_login_bg.jpg': picture(1920, 1280, land(280)),
  'pages/main_ui/bg/img_login_bg.png': picture(1920, 1280, land(280)),
  'pages/main_ui/bg/img_login_bg_ipad.jpg': picture(2048, 1640, land(430)),
  'pages/main_ui/bg/img_login_bg_ipad.png': picture(2048, 1640, land(430)),
  'pages/main_ui/bg/bg_login_static.jpg': picture(1920, 1280, still(280, 400, 262, 1700)),
  'pages/main_ui/bg/bg_login_static_ipad.jpg': picture(2048, 1640, still(430, 275, 214, 1890)),

  'pages/new_login/spine/mh.sk': cloudCover({ close: ['mh'] }, 600),
  'pages/new_login/spine/qlj.sk': fox(),
  'pages/new_login/spine/dl.sk': panel(),
  'pages/new_login/spine/dl2.sk': panel(),
  'pages/new_login/spine/rqq.sk': balloon(),
  'pages/new_login/spine/shu.sk': swayingTree(),
  'pages/new_login/spine/yun.sk': clouds(),
  'pages/new_login/spine/rw.sk': puppet('bear', { height: 370, x: 868, y: 520, clips: { ru: come, xh: wave, cu: go } }),
  'pages/new_login/spine/tu43.sk': puppet('rabbit', {
    height: 360,
    x: -810,
    y: 560,
    clips: { tu43_in: come, tu43_dj: idle, tu43_out: go },
  }),

  'pages/new_login/assets/img_tabs.png': stretching('field', 'white'),
  'pages/new_login/assets/img_tab.png': stretching('badge', 'white'),
  'pages/new_login/assets/img_load.png': picture(160, 160, spinner),
  'pages/new_login/assets/img_wechat.png': picture(190, 190, disc('speech-balloon', 'green')),
  'pages/new_login/assets/img_apple.png': picture(190, 190, disc('green-apple', 'white')),
  'pages/main_ui/assets/btn_1.png': stretching('button', 'orange'),
  'pages/main_ui/assets/btn_2.png': stretching('button', 'grey'),
  'pages/main_ui/assets/btn_3.png': stretching('button', 'green'),
  'pages/new_login/assets/img_visible_0.png': picture(64, 64, pictogram('eye')),
  'pages/new_login/assets/img_visible_1.png': picture(64, 64, pictogram('see-no-evil-monkey')),
} satisfies Recipes
