/*
 * Pairs paths of the home page and the study tab with their pictures, and one path with the living
 * pet. The scene is cut into layers: sky, hills, two meadows, a cloud and a balloon are separate
 * files. Many drawings here are made on a grid of their own and scaled to the box, so strokes grow
 * with them. The subjects' list is turned into files by position: the first, a rainbow, becomes
 * icon_course_0 and the last, a sailboat, icon_course_6. Reordering the list therefore changes
 * which subject has which picture.
 */
import type { Recipes } from '../../book.ts'
import { disc, stretching, tag } from '../../kit/controls/controls.ts'
import { at, type Drawing, layers, share } from '../../kit/drawing.ts'
import { head } from '../../kit/figures/characters.ts'
import { door } from '../../kit/land/door.ts'
import { bush, flowers, meadows, onGround, tree } from '../../kit/land/land.ts'
import { meadow, sky } from '../../kit/land/scene.ts'
import { C, paints } from '../../kit/palette.ts'
import { livingPet } from '../../kit/pet/living_pet.ts'
import { pet } from '../../kit/pet/pet.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, cloud, margin, shadow } from '../../kit/shapes.ts'

/** Subjects as the class tab numbers them. */
const SUBJECTS = ['rainbow', 'puzzle-piece', 'microphone', 'input-latin-letters', 'robot', 'artist-palette', 'sailboat']

/**
 * The cool look of a tab that is not shown. Its disc is also smaller: on 148 it starts at 13.3
 * from the left and is 121.4 wide, while the warm one gets the whole box. Both files have the same
 * size, so swapping them does not move the tab.
 */
const ice = { face: '#E8F6FF', edge: paints.blue.edge }

/** A tab's picture: small and cool while another tab is shown, large and warm while its own is. */
const tabs = (name: string, icon: string) => ({
  [`pages/home/btn_${name}.png`]: picture(148, 148, share(0.09, 0.14, 0.82, 0.82, disc(icon, ice))),
  [`pages/home/btn_${name}_1.png`]: picture(148, 148, disc(icon, { face: '#FFF1CF', edge: paints.yellow.edge })),
})

/**
 * Takes a drawing and not a pictogram's name, so that the arrow drawn in this file can stand
 * beside the pictograms. The icon gets 0.62 of the 64, about 39.7, with 12.2 free around it.
 */
const tool = (icon: Drawing) => picture(64, 64, area('#E8F6FF'), share(0.19, 0.19, 0.62, 0.62, icon))

/** A way to another course, with its name below. */
const entry = (icon: string, name: string, colour: 'purple' | 'blue') =>
  picture(
    200,
    200,
    (w) => onGround(w / 2 - 6, 190, 170, 18),
    at(34, 28, 132, 132, disc(icon, paints[colour])),
    at(24, 138, 152, 60, tag(name, colour)),
  )

/**
 * Ignores the size of its box: centre and radius are plain coordinates of the picture. The plate
 * beside the child's picture lays a white dot of 71 at 73 over an orange one of 72 at 76. White
 * ends at 144 and orange at 148, so an orange edge of 4 shows below.
 */
const dot =
  (cx: number, cy: number, r: number, fill: string): Drawing =>
  () =>
    `<circle cx="${cx}" cy="${cy}" r="${r}" fill="${fill}"/>`

/**
 * Drawn on a grid of 100 by 100 and scaled to its box, thickness included: in a tool's 39.7 the
 * stroke of 14 becomes about 5.6. The arc is left open at the upper right, where the arrow's head
 * sits on its end. A box that is not square would squeeze the ring.
 */
const turn: Drawing = (w, h) =>
  `<g transform="scale(${w / 100} ${h / 100})"><path d="M79 66 A33 33 0 1 1 73 26" fill="none" stroke="${paints.green.face}" stroke-width="14" stroke-linecap="round"/><path d="M58 40 H92 V6Z" fill="${paints.green.face}" stroke="${paints.green.face}" stroke-width="6" stroke-linejoin="round"/></g>`

/** The near meadow and what grows on it. The child's own corner, on the left, and the entries' on the right are free. */
const grass = (ground: number, high: number): Drawing[] => [
  meadow({ ground, hill: false, flowers: false }),
  grows(0.715, 0.3, high / 1.3, high, tree('fresh')),
  grows(0.752, 0.2, 110, 62, bush('lime', '#FFFFFF')),
  grows(0.28, 0.08, 100, 56, flowers('#FF8FA3', '#FFFFFF', '#FED836')),
]

/** Stands with its foot at a share of the width, and so far above the lower edge. */
const grows =
  (x: number, up: number, width: number, height: number, drawing: Drawing): Drawing =>
  (w, h) =>
    at(w * x - width / 2, h * (1 - up) - height, width, height, drawing)(w, h)

/** Far hills behind each other, with a bright rim each. */
const hills: Drawing = (w, h) =>
  `<g transform="scale(${w / 960} ${h / 110})">${meadows(110, ['M0 34 Q180 -20 380 30 T760 26 Q860 -4 960 38', '#D3F2B4', '#E6F9D2'], ['M0 58 Q200 -34 440 48 T960 30', '#BDEB93', '#D3F5AE'])(960, 110)}</g>`

/**
 * The two forms mirror each other about the middle of the grid, 62 against 38 and 34 against 66,
 * so turning the arrow does not shift it. The scale sits on the path itself and thins the stroke
 * too: at 36 it is about 5.
 */
const chevron =
  (up: boolean): Drawing =>
  (w, h) =>
    `<path d="${up ? 'M20 62 L50 34 L80 62' : 'M20 38 L50 66 L80 38'}" transform="scale(${w / 100} ${h / 100})" stroke="${C.soft}" stroke-width="14" fill="none" stroke-linecap="round" stroke-linejoin="round"/>`

/**
 * The order of the paths makes the stripes: a pink shape from 8 to 172, a cream one from 42 to 138
 * over it, and a pink one from 69 to 111 on top. The ropes come first, so that the balloon hides
 * their upper ends and the basket's rim their lower ones. The grid is 180 by 300, the size of its
 * picture, so nothing is stretched there.
 */
const balloon: Drawing = (w, h) =>
  `<g transform="scale(${w / 180} ${h / 300})"><path d="M44 168 L72 246 M136 168 L108 246" stroke="#A5694F" stroke-width="4"/>
<path d="M90 6 C146 6 176 48 172 96 C168 140 128 172 116 190 H64 C52 172 12 140 8 96 C4 48 34 6 90 6Z" fill="#FF8FA3"/>
<path d="M90 6 C124 6 140 48 138 96 C136 140 112 172 106 190 H74 C68 172 44 140 42 96 C40 48 56 6 90 6Z" fill="#FFF3CB"/>
<path d="M90 6 C106 6 112 48 111 96 C110 140 100 172 97 190 H83 C80 172 70 140 69 96 C68 48 74 6 90 6Z" fill="#FF8FA3"/>
<path d="M34 62 C40 40 52 28 66 22" stroke="#fff" stroke-width="9" stroke-linecap="round" fill="none" opacity=".6"/>
<rect x="62" y="186" width="56" height="12" rx="6" fill="#D9506A"/><path d="M64 244 H116 L110 284 Q108 292 100 292 H80 Q72 292 70 284Z" fill="#D9A066"/><rect x="60" y="238" width="60" height="13" rx="6.5" fill="#A5694F"/></g>`

/** The plate beside the child's picture, and the ring round that. */
const plate: Drawing = (w, h) =>
  shadow(
    margin(w, h),
    `<rect x="60" y="24" width="${w - 68}" height="108" rx="54" fill="#0F7F66"/><rect x="60" y="24" width="${w - 68}" height="100" rx="50" fill="${paints.green.edge}"/>`,
  ) + layers(dot(75, 76, 72, paints.orange.edge), dot(75, 73, 71, '#fff'))(w, h)

/**
 * The meadows are made here, after all helpers are set; called further up, they would reach the
 * helper that places plants before it has a value and throw. A tree's foot is at 0.3 of the
 * height, so its own height must stay below 0.7 of the picture's: 136 of 200 leaves 4 above it,
 * 196 of 294 leaves 9.8. The sky is only 16 wide and has no clouds, as stretching would smear
 * them; the cloud is a picture of its own. On the ways to other courses, the name starts at 138
 * and covers the last 22 of the disc.
 */
export default {
  // The scene, in layers. The sky's picture is stretched over the whole stage.
  'pages/home/bg_sky.png': picture(16, 410, sky({ clouds: false })),
  'pages/home/bg_hills.png': picture(960, 110, hills),
  'pages/home/bg_grass_pc.png': picture(1920, 200, ...grass(150, 136)),
  'pages/home/bg_grass.png': picture(2048, 294, ...grass(235, 196)),
  'pages/home/bg_cloud.png': picture(182, 114, cloud(0.85)),
  'pages/home/bg_circle.png': picture(180, 300, balloon),
  'pages/home/sprite.sk': livingPet({ size: 200, x: 100, y: 186 }),

  // Header
  'pages/home/bg_head.png': picture(410, 150, plate),
  'pages/home/icon_head.png': picture(130, 130, area('#FFE3EC', 0), share(0.08, 0.08, 0.84, 0.84, head('fox'))),
  'pages/home/icon_star.png': picture(96, 96, pictogram('star')),
  'pages/home/img_playerIcon.png': picture(64, 64, pictogram('coin')),

  // Tabs
  ...tabs('advice', 'rocket'),
  ...tabs('class', 'school'),
  ...tabs('study', 'ferris-wheel'),
  'pages/home/shade.png': picture(140, 24, (w, h) => onGround(w / 2 - 6, h / 2, 120, 20)),
  'pages/home/icon_tab.png': picture(106, 52, area(paints.green.edge)),
  'pages/home/icon_tab_1.png': picture(106, 52, area('#FFFFFF')),

  // Icons in the upper right corner, and the box of tools
  'pages/home/btn_tool.png': picture(120, 120, disc('toolbox')),
  'pages/home/btn_optins.png': picture(120, 120, disc('speech-balloon')),
  'pages/home/btn_mycourse.png': picture(120, 120, disc('books')),
  'pages/home/bg_1.png': stretching('board', 'white'),
  'pages/home/btn_list_all.png': picture(74, 74, pictogram('toolbox')),
  'pages/home/img_line.png': picture(60, 2, area('#D4E4EA', 0)),
  'pages/home/btn_list_fresh.png': tool(turn),
  'pages/home/btn_list_check.png': tool(pictogram('stethoscope')),
  'pages/home/btn_list_msg.png': tool(pictogram('bell')),
  'pages/home/btn_list_set.png': tool(pictogram('gear')),
  'pages/home/btn_list_arrow.png': picture(48, 48, chevron(true)),

  // Notice and subjects
  'pages/home/icon_logo.png': picture(120, 120, pet()),
  'pages/home/icon_msg.png': picture(60, 60, pictogram('loudspeaker')),
  'pages/home/bg_msg.png': picture(220, 98, area('#3F9FEA')),
  'pages/home/bg_btn_wihte.png': stretching('badge', 'white'),
  // Fits between the subjects and the screen's edge.
  'pages/home/icon_hot.png': picture(84, 84, pictogram('fire')),
  'pages/home/icon_arrow_0.png': picture(36, 36, chevron(true)),
  'pages/home/icon_arrow_1.png': picture(36, 36, chevron(false)),
  ...Object.fromEntries(
    SUBJECTS.map((icon, n) => [`pages/home/icon_course_${n}.png`, picture(56, 56, pictogram(icon))]),
  ),

  // Ways to English and programming, with what they have to say
  'pages/home/icon_en.png': entry('input-latin-letters', '英语', 'purple'),
  'pages/home/icon_code.png': entry('robot', '编程', 'blue'),
  'pages/home/img_tips1.png': picture(220, 60, area(paints.yellow.pale)),
  'pages/home/img_tips2.png': picture(
    36,
    18,
    (w) => `<path d="M4 0 H${w - 4} L${w / 2} 17Z" fill="${paints.yellow.pale}"/>`,
  ),

  // Doors of the study tab, and the frame with further courses
  'pages/study/course.png': picture(440, 800, door('orange', '我的课程', 'books', 'panda')),
  'pages/study/evaluation.png': picture(420, 382, door('purple', '测评中心', 'bar-chart')),
  'pages/study/record.png': picture(420, 382, door('blue', '录播课', 'television')),
  'pages/study/playground.png': picture(520, 800, door('green', '青栗游乐园', 'ferris-wheel', 'rabbit')),
  'pages/study/mall.png': picture(380, 800, door('pink', '青栗商城', 'shopping-bags', 'koala')),
  'pages/study/side.png': stretching('board', 'white'),
  'pages/home/icon_yunfanwu.png': picture(190, 190, disc('sailboat', 'cream')),
  'pages/home/icon_chinese.png': picture(190, 190, disc('microphone', 'cream')),
  'pages/home/icon_program.png': picture(190, 190, disc('robot', 'cream')),
  'pages/home/icon_english.png': picture(190, 190, disc('input-latin-letters', 'cream')),
  'pages/home/icon_sprite.png': picture(190, 190, disc(pet(), 'cream')),
} satisfies Recipes
