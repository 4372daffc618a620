/*
 * Builds the lists of picture paths that a page loads before it opens a pet's room. Two small
 * helpers add folder and ending, and the exported functions join their results. The fixed figures
 * are made once, but whatever depends on the hour is worked out at each call, so a list must not
 * be kept from day into night.
 */
import { E_DAY } from '../../../common/playground/playground'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { isDeviceStrong } from '../scenes'

// Pictures that the pet's rooms need, by the hour and the device.

const inPet = (...files: string[]) => files.map((file) => `ql_sprite/${file}`)
const figures = (...names: string[]) => inPet(...names.map((name) => `spine/${name}.png`))

const PET = figures('qingli', 'qingli2', 'qingli3', 'qingli4')
/**
 * 'hy' becomes 'ql_sprite/spine/zjm_hy.png'.
 */
const GARDEN = figures(
  ...['hy', 'niao', 'pubu', 'pubu2', 'pubu3', 'shudong', 'shudong2', 'songshu', 'suo', 'xingxing', 'yg'].map(
    (name) => `zjm_${name}`,
  ),
)

export const isNight = () => CPlayerInfo.instance().getDayType() === E_DAY.NIGHT
const hour = () => (isNight() ? 'night' : 'day')
/**
 * At night `ranges('houjing', '.jpg')` gives 'main/houjing_night_01.jpg' to
 * 'main/houjing_night_04.jpg'.
 */
const ranges = (name: string, end: string) => [1, 2, 3, 4].map((n) => `main/${name}_${hour()}_0${n}${end}`)

/** The home of a grown pet. */
export const homePictures = () =>
  isDeviceStrong()
    ? [...PET, ...GARDEN, ...inPet(...ranges('houjing', '.jpg'), ...ranges('qianjing', '.png'))]
    : [...PET, ...figures('zjm_suo'), ...inPet(...ranges('houjing', '_low.jpg'))]

/** Where it is washed, fed and put to bed. */
export const washPictures = () => [
  ...inPet(`clear/qj_${hour()}_bg.jpg`),
  ...figures('qingli_qingjie', 'qingli_qingjie2', 'qingli_qingjie3'),
  ...PET,
]
/**
 * Leaves out the three washing figures.
 */
export const washLowPictures = () => [...inPet(`clear/qj_${hour()}_bg_low.jpg`), ...PET]
export const mealPictures = () => [...figures('qingli_chi', 'qingli_chi2'), ...inPet(`eat/js_${hour()}_bg.jpg`)]
/**
 * The night list has one picture more than the day's.
 */
export const bedPictures = () => [
  ...inPet(`sleep/${hour()}_0005_jl.png`, `sleep/${hour()}_0006_h.png`),
  ...inPet(...(isNight() ? ['sleep/night_0012_tian.jpg'] : []), 'sleep/xxjm_pic_suzi.png'),
  ...figures('qingli_xiuxi', 'qingli_xiuxi2', 'qingli_xiuxi3'),
]
