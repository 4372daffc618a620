import { page } from './choices'

const art = (name: string) => page(`gc8_pic_${name}`)

/** Each friend's photos in the order in which taps show them. */
export const cycles = [
  ['pph03', 'pph02', 'pph04'],
  ['mmm01', 'mmm02', 'mmm03'],
  ['dlx01', 'dlx02', 'dlx03'],
  ['cml03', 'cml04', 'cml02'],
].map((cycle) => cycle.map(art))

/** Who poses how, the photo that shows at first, and the right one. */
const column = (figure: string, topicSKPlayName: string, start: string, right: string) => ({
  topicAniUrl: `watch_game/spine/${figure}.sk`,
  topicSKPlayName,
  answerImg: art(start),
  rightAnswerUrl: art(right),
})

export const topics = [
  [
    column('pph_08', 'pz1', 'pph02', 'pph03'),
    column('mimimao_08', 'pz1', 'mmm01', 'mmm01'),
    column('cmlf_08', 'pz1', 'cml02', 'cml02'),
  ],
  [
    column('mimimao_08', 'pz2', 'mmm01', 'mmm02'),
    column('dlxf_08', 'pz1', 'dlx02', 'dlx02'),
    column('cmlf_08', 'pz3', 'cml02', 'cml03'),
  ],
  [
    column('dlxf_08', 'pz2', 'dlx02', 'dlx03'),
    column('pph_08', 'pz2', 'pph02', 'pph04'),
    column('cmlf_08', 'pz3', 'cml02', 'cml03'),
  ],
  [
    column('pph_08', 'pz3', 'pph02', 'pph02'),
    column('mimimao_08', 'pz3', 'mmm01', 'mmm03'),
    column('dlxf_08', 'pz3', 'dlx02', 'dlx01'),
  ],
]
