/*
 * Makes the pictures and speech for the four maps, with the clue cards of the pupils' maps and the
 * covers of chapters. One table of stories feeds both a lesson's picture and its voice, so the two
 * stay in step; the clues take their file names and spoken text from class_exercise.json and only
 * their drawings from a table here. All of it becomes pairs of file path and recipe, which the
 * default export gathers into one object. Position matters in both tables: it gives the task
 * number, or picks the clue.
 */
import clues from '../../../../../public/json/class_exercise.json' with { type: 'json' }
import type { Recipes } from '../../../book.ts'
import { at, type Drawing, layers, share } from '../../../kit/drawing.ts'
import { character, type Who } from '../../../kit/figures/characters.ts'
import { type Place, scene } from '../../../kit/land/scene.ts'
import { beach, lighthouse, sea } from '../../../kit/land/sea.ts'
import { type Colour, paints } from '../../../kit/palette.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { area } from '../../../kit/shapes.ts'
import { voice } from '../../../kit/sound/sounds.ts'
import { chest, shine } from '../../../kit/things/chest.ts'

// What happens on the maps: a picture before each lesson, and the clues that pupils find.

interface Story {
  who: Who
  /** What it is about, large; the rest lies beside it. */
  things: string[]
  /**
   * Only spoken: it goes into the lesson's sound and is not written in the picture.
   */
  says: string
}

/**
 * The size of a lesson's picture, and also the grid on which every land is drawn. The shoreland's
 * curve is written out to x 1100, so a new width would need a new curve as well.
 */
const [WIDTH, HEIGHT] = [1100, 620]

/**
 * Runs from back to front: the beach comes last, so it lies over the sea.
 */
const shoreland: Drawing = layers(
  scene({ flowers: false, ground: 60 }),
  sea(250),
  at(870, 40, 110, 231, lighthouse),
  beach('M0 430 Q300 380 560 420 T1100 410', HEIGHT),
)
/**
 * What the caller gives is spread after the default and wins: a season alone keeps ground 210,
 * while a ground of its own would replace it.
 */
const place = (of: Place): Drawing => scene({ ground: 210, ...of })

/** Each map's land and its four lessons, in the order of its file. */
const stories: Record<string, { kind: string; land: Drawing; lessons: Story[] }> = {
  infant_1: {
    kind: 'infant',
    land: place({}),
    lessons: [
      {
        who: 'fox',
        things: ['chipmunk', 'chestnut', 'chestnut'],
        says: '小松鼠在数栗子，可是越数越乱。我们去帮帮它吧！',
      },
      { who: 'bear', things: ['wood', 'wood', 'duck'], says: '小河上的桥断了。比一比，哪根木头更长？' },
      {
        who: 'rabbit',
        things: ['mushroom', 'red-circle', 'small-blue-diamond'],
        says: '兔子的蘑菇屋要贴窗花，看看都是什么图形？',
      },
      { who: 'panda', things: ['wrapped-gift', 'key', 'tulip'], says: '大橡树下面有一个宝箱，找到规律就能打开它！' },
    ],
  },
  infant_2: {
    kind: 'infant',
    land: place({ season: 'winter' }),
    lessons: [
      { who: 'panda', things: ['gloves', 'scarf', 'penguin'], says: '下雪啦！手套和围巾混在一起了，快来分一分。' },
      { who: 'koala', things: ['snowman', 'snowflake', 'snowflake'], says: '雪人要排队拍照，从矮到高排一排吧！' },
      { who: 'rabbit', things: ['sled', 'teddy-bear', 'balloon'], says: '雪橇上坐着谁？比一比谁重谁轻。' },
      {
        who: 'bear',
        things: ['christmas-tree', 'light-bulb', 'star'],
        says: '山顶的大树还没有亮。我们一起把灯点亮吧！',
      },
    ],
  },
  pupil_1: {
    kind: 'pupil',
    land: place({ season: 'autumn' }),
    lessons: [
      { who: 'cat', things: ['cookie', 'cookie', 'red-question-mark'], says: '糕点店的姜饼少了一块！谁拿走了它？' },
      {
        who: 'dog',
        things: ['footprints', 'magnifying-glass-tilted-left', 'candy'],
        says: '地上有一串脚印，跟着它走，会走到哪里呢？',
      },
      {
        who: 'monkey',
        things: ['ribbon', 'puzzle-piece', 'fountain'],
        says: '喷泉边有一张撕碎的纸条，把它拼起来看看。',
      },
      {
        who: 'lion',
        things: ['birthday-cake', 'mantelpiece-clock', 'wrapped-gift'],
        says: '钟声响了！姜饼到底去了哪里？快去看看吧！',
      },
    ],
  },
  pupil_2: {
    kind: 'pupil',
    land: shoreland,
    lessons: [
      { who: 'koala', things: ['scroll', 'compass', 'anchor'], says: '瓶子里有一张旧地图，上面写着：宝藏就在海边。' },
      {
        who: 'tiger',
        things: ['spiral-shell', 'crab', 'tropical-fish'],
        says: '沙滩上的小螃蟹排着队，它们要带我们去哪里？',
      },
      {
        who: 'elephant',
        things: ['spouting-whale', 'sailboat', 'water-wave'],
        says: '鲸鱼愿意送我们过海，先算一算能坐几个人。',
      },
      {
        who: 'monkey',
        things: ['old-key', 'flashlight', 'gem-stone'],
        says: '灯塔亮了！找到对称的图案，箱子就会打开。',
      },
    ],
  },
}

/**
 * The clip rounds the corners of the land alone; the figures are laid over it unclipped. The first
 * thing is drawn large and the rest are stacked beside it, 160 apart: two small ones start at y
 * 220 and 380 and end at 530. A third would start at 540 and run to 690, past the height of 620.
 */
const told = (land: Drawing, { who, things: [large, ...small] }: Story) =>
  picture(
    WIDTH,
    HEIGHT,
    (w, h) =>
      `<clipPath id="frame"><rect width="${w}" height="${h}" rx="52"/></clipPath><g clip-path="url(#frame)">${land(w, h)}</g>`,
    at(90, 130, 400, 450, character(who, { pose: 'point', mood: 'happy' })),
    at(560, 190, 290, 290, pictogram(large)),
    ...small.map((name, i) => at(850, 220 + i * 160, 150, 150, pictogram(name))),
  )

/**
 * Each lesson gives two pairs, numbered from 1 by its place: the first of infant_1 becomes
 * map_pic/infant_1_task1.png and map_music/infant/infant_1_task1.wav. Moving a lesson within its
 * list therefore renames its files. The lessons taken apart here are one map's own and hide the
 * outer constant of that name.
 */
const lessons = Object.entries(stories).flatMap(([code, { kind, land, lessons }]) =>
  lessons.flatMap((story, i) => [
    [`class_exercise/map_pic/${code}_task${i + 1}.png`, told(land, story)] as const,
    [`class_exercise/map_music/${kind}/${code}_task${i + 1}.wav`, voice(story.says)] as const,
  ]),
)

/** What each clue shows, in the order of the file. */
const found: Record<string, [Colour, Drawing][]> = {
  pupil_1: [
    ['orange', pictogram('footprints')],
    ['pink', pictogram('ribbon')],
    ['yellow', pictogram('bell')],
  ],
  pupil_2: [
    ['yellow', pictogram('world-map')],
    ['blue', pictogram('spiral-shell')],
    ['purple', pictogram('old-key')],
  ],
}
const clueParts = clues.flatMap(({ mapCode, reReadImg }) =>
  reReadImg.flatMap(({ img, dub, text }, i) => {
    // Matched by map code and place alone, so a map that the table lacks, or a fourth clue, throws
    // while this module loads.
    const [colour, draw] = found[mapCode][i]
    const card = picture(
      540,
      540,
      area(paints[colour].pale, 60),
      share(0.04, 0.04, 0.92, 0.92, shine),
      share(0.2, 0.2, 0.6, 0.6, draw),
    )
    // The paths come straight from the JSON, so image and speech land where that file names them.
    return [[img, card] as const, [dub, voice(text)] as const]
  }),
)

/** A map's picture in the list of chapters. */
const cover = (land: Drawing, ...drawings: Drawing[]) =>
  picture(
    712,
    408,
    (w, h) => {
      // The land is drawn at its full 1100 by 620 and shrunk as a whole, here by 712 / 1100, about
      // 0.65, because curves with fixed coordinates would not shrink by being given a smaller
      // size. The drawings after it stay outside the scaling and use the card's own units.
      const zoom = w / WIDTH
      return `<clipPath id="card"><rect width="${w}" height="${h}" rx="44"/></clipPath><g clip-path="url(#card)"><g transform="scale(${zoom})">${land(WIDTH, HEIGHT)}</g></g>`
    },
    ...drawings,
  )
const friend = (who: Who) => at(60, 70, 280, 315, character(who, { mood: 'happy' }))
const thing = (name: string) => at(390, 120, 230, 230, pictogram(name))

/**
 * Four covers reuse the land of a map, so a change of season there shows here too; the last makes
 * a land of its own at dusk.
 */
export default {
  ...Object.fromEntries([...lessons, ...clueParts]),
  'pictures/stories/wood.png': cover(stories.infant_1.land, friend('fox'), at(390, 130, 240, 220, chest())),
  'pictures/stories/snow.png': cover(stories.infant_2.land, friend('panda'), thing('christmas-tree')),
  'pictures/stories/town.png': cover(stories.pupil_1.land, friend('cat'), thing('cookie')),
  'pictures/stories/sea.png': cover(stories.pupil_2.land, friend('koala'), thing('scroll')),
  'pictures/stories/clouds.png': cover(place({ light: 'dusk' }), friend('rabbit'), thing('books')),
} satisfies Recipes
