/*
 * Builds a game in which photos are matched to what friends are doing. One table of poses feeds
 * both sides: the puppet's clips take the pose from it, and the photos take pose and mood, so a
 * clip and its photo cannot drift apart.
 */
import type { Recipes } from '../../../book.ts'
import { fitted } from '../../../kit/controls/choices.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { character, type Mood, type Pose, type Who } from '../../../kit/figures/characters.ts'
import { lawn } from '../../../kit/land/lawns.ts'
import { puppet } from '../../../kit/motion/puppet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { type Picture, picture } from '../../../kit/picture.ts'
import { area, shadow } from '../../../kit/shapes.ts'
import { sounds, voice } from '../../../kit/sound/sounds.ts'

/** How each friend poses, by the clips' names, and which photo shows it. */
const poses: Record<string, [Pose, Mood]> = {
  pz1: ['point', 'happy'],
  pz2: ['sit', 'smiling'],
  pz3: ['think', 'thinking'],
}
/**
 * The keys of `photos` must also be in `poses`, as the export looks them up without a check and a
 * missing one would throw. The photo numbers follow no common order: pz1 is pph03 for the pig but
 * mmm01 for the cat.
 */
const friends: [figure: string, who: Who, photos: Record<string, string>][] = [
  ['pph_08', 'pig', { pz1: 'pph03', pz2: 'pph04', pz3: 'pph02' }],
  ['mimimao_08', 'cat', { pz1: 'mmm01', pz2: 'mmm02', pz3: 'mmm03' }],
  ['dlxf_08', 'bear', { pz1: 'dlx02', pz2: 'dlx03', pz3: 'dlx01' }],
  ['cmlf_08', 'deer', { pz1: 'cml02', pz2: 'cml04', pz3: 'cml03' }],
]

/**
 * Card, sky, grass and friend are stacked in that order. The grass ends at 196 + 66 = 262, level
 * with the sky. The friend's box goes on to 276, so the feet may reach over the frame. The card
 * ends at 314 when drawn 330 high, which leaves a wider white strip below than above.
 */
const photo = (who: Who, [pose, mood]: [Pose, Mood]): Drawing =>
  layers(
    (w, h) => shadow(10, `<rect x="10" y="8" width="${w - 20}" height="${h - 24}" rx="22" fill="#fff"/>`),
    at(28, 26, 254, 236, area('#BDE7FF', 16)),
    at(28, 196, 254, 66, area('#A5E36B', 16)),
    at(38, 26, 234, 250, fitted(320, 360, character(who, { pose, mood }))),
  )

/** Photos are set to what friends do. */
export default {
  'watch_game/page/gc8_pic_bj.png': picture(2048, 1536, lawn(860, ['blossom', 'fresh'])),
  'watch_game/page/gc8_pic_cmls.png': picture(
    350,
    330,
    at(30, 0, 290, 330, fitted(320, 360, character('fox', { mood: 'happy' }))),
    at(105, 165, 140, 140, pictogram('camera-with-flash')),
  ),
  'watch_game/page/gc8_pic_board_dk.png': picture(
    1360,
    110,
    (w, h) => `<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="#fff" opacity=".35"/>`,
  ),
  ...Object.fromEntries(
    friends.flatMap(([figure, who, photos]): [string, Picture | ReturnType<typeof puppet>][] => [
      [
        `watch_game/spine/${figure}.sk`,
        puppet(who, {
          height: 400,
          clips: Object.fromEntries(Object.keys(photos).map((clip) => [clip, poses[clip][0]])),
        }),
      ],
      ...Object.entries(photos).map(([clip, name]): [string, Picture] => [
        `watch_game/page/gc8_pic_${name}.png`,
        picture(310, 330, photo(who, poses[clip])),
      ]),
    ]),
  ),
  'watch_game/music/gc8.wav': voice('点一点照片，让照片和下面的小伙伴一样，再按绿色的按钮。'),
  'watch_game/music/gc8_kaca.wav': sounds.click(),
} satisfies Recipes
