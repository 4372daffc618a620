/*
 * Guesses from a file's name what to draw for it. wordsIn cuts the name into lower-case words, and
 * iconFor takes the first of them that has a meaning: shop_gift.png gives shop and gift, and so a
 * shopping-cart. A word that meanings lacks may still name a pictogram itself, if it is longer
 * than two letters. Both tables are written from the thing to its names, for easy reading, and
 * turned round once on loading. As wordsIn parts letters from digits and splits at _ and -, an
 * entry with a mix of these would match none of its words.
 */
import type { Colour } from '../kit/palette.ts'
import { hasPictogram } from '../kit/pictograms.ts'

/** `sd1_pic_btnClose2.png` → sd, 1, pic, btn, close, 2. */
export const wordsIn = (name: string) =>
  name
    .replace(/\.\w+$/, '')
    .replace(/([a-z])([A-Z])/g, '$1_$2')
    .toLowerCase()
    .split(/_|-|(?<=[a-z])(?=\d)|(?<=\d)(?=[a-z])/)
    .filter(Boolean)

/** What a name's words mean. */
export const iconFor = (names: string[]) =>
  names.map((name) => meanings[name] ?? (name.length > 2 && hasPictogram(name) ? name : undefined)).find(Boolean)

/** Pictograms for the words that file names are made of, English and pinyin. */
export const meanings = turnedRound({
  star: 'star xing xingxing xx lightstar',
  'red-heart': 'heart xin aixin',
  locked: 'lock suo locklogo weijiesuo',
  unlocked: 'unlock jiesuo',
  trophy: 'win trophy jiangbei rank phb rankings jphb paihang',
  crown: 'crown huangguan hg king',
  'wrapped-gift': 'gift lihe fudai reward jiangli jl lw lwh income',
  toolbox: 'tool tools',
  package: 'box bx baoxiang item wupin daoju prop',
  books: 'books study xuexi course mycourse',
  'open-book': 'book class lesson ke kecheng pre yuxi preview',
  school: 'school xuexiao',
  pencil: 'pen practice lianxi consolidate homework edit',
  'graduation-cap': 'teacher littleteacher xjs graduate biye',
  memo: 'test exam evaluation eva ceping report paper summary result timu topic',
  'alarm-clock': 'clock time alarm naozhong sign signed',
  stopwatch: 'timer countdown jishi sj timedk',
  'magnifying-glass-tilted-left': 'search find look lookup chakan fangda',
  'speaker-high-volume': 'sound speaker laba voice yinliang audio yy volume',
  'muted-speaker': 'mute jingyin',
  gear: 'set setting settings shezhi optins options',
  bell: 'notice bell tongzhi remind',
  'speech-balloon': 'msg message chat feedback advice xiaoxi',
  warning: 'warn warning jinggao',
  'thinking-face': 'help tips tip tishi ts question bangzhu wenhao',
  'rabbit-face': 'rabbit tuzi tu',
  fox: 'ql qingli sprite jingling head avter avatar playericon defaultheader tx touxiang',
  panda: 'panda xiongmao',
  bear: 'bear xiong',
  'cat-face': 'cat mao maomao mm mmm mimi mimimao',
  'dog-face': 'dog gou',
  deer: 'deer lu',
  chipmunk: 'songshu squirrel',
  bird: 'bird niao',
  fish: 'fish yu',
  crab: 'pangxie crab',
  strawberry: 'caomei strawberry',
  'red-apple': 'pingguo apple shuiguo fruit',
  banana: 'xiangjiao banana',
  pineapple: 'boluo pineapple',
  watermelon: 'xigua',
  carrot: 'huluobo carrot shucai',
  eggplant: 'qiezi',
  tomato: 'fanqie',
  onion: 'yangcong',
  'jack-o-lantern': 'nangua',
  candy: 'tangguo candy tang',
  'soft-ice-cream': 'bingqilin icecream',
  ice: 'bingkuai ice bing',
  'beverage-box': 'yinliao drink guozhi juice',
  hamburger: 'hanbao meishi shiwu food eat chi wp',
  'cooked-rice': 'mifan',
  dumpling: 'baozi jiaozi',
  pizza: 'pisa pisha pizza',
  'cut-of-meat': 'niupai',
  soap: 'xiangzao soap clean clear qingjie muyulu qingjieyongpin',
  rainbow: 'caihong rainbow',
  sun: 'sun day taiyang',
  'crescent-moon': 'moon night yueliang sleep xiuxi shuijiao',
  'deciduous-tree': 'tree shu',
  herb: 'leaf yezi grass cao',
  tulip: 'flower hua',
  rocket: 'rocket go start recommend explore explorer',
  balloon: 'balloon qiqiu rqq',
  castle: 'castle chengbao',
  house: 'home house jia jhouse',
  'world-map': 'map ditu',
  'puzzle-piece': 'game puzzle youxi math shuxue',
  'artist-palette': 'art meishu paint',
  microphone: 'mic record luyin speak chinese yuwen cn',
  'input-latin-letters': 'en english yingyu',
  laptop: 'code program biancheng device pc computer',
  coin: 'coin jinbi money price bi',
  'gem-stone': 'gem baoshi zuanshi diamond',
  'shopping-cart': 'shop store mall buy',
  backpack: 'bag beibao pack zhenglibeibao',
  'admission-tickets': 'ticket juan pkjuan tiaozhanquan quan',
  'chart-increasing': 'level grade dengji levelbg shengji upgrade',
  'sports-medal': 'medal xunzhang achievement achi chengjiu badge perfect manfen',
  'hourglass-not-done': 'wait loading',
  'party-popper': 'succ success congratulation haibao complete finish conpletes',
  'crying-face': 'lose fail shibai sad cry',
  'mobile-phone': 'phone iphone ios andriod android shouji',
  'light-bulb': 'idea bulb highlight light',
  'backhand-index-pointing-up': 'finger shouzhi hand tap click',
  calendar: 'date calendar daily rili dailypic',
  clipboard: 'task renwu rw list',
  'bust-in-silhouette': 'user people ren person',
  'play-button': 'play playback video audition',
  fire: 'hot fire',
  droplet: 'water shui rain drop pubu',
  cloud: 'weather',
  bubbles: 'paopao pao',
  broom: 'ruber eraser xiangpi',
  'counterclockwise-arrows-button': 'fresh refresh reset chongzhi cz reread change again retry',
  'empty-nest': 'none empty wukecheng wuceping null zanwushiju zanwu',
  'crossed-swords': 'pk vs',
  robot: 'robot ai',
  'globe-showing-asia-australia': 'world earth area region',
  'video-game': 'gm',
  bullseye: 'target mubiao',
  envelope: 'letter mail email',
  key: 'key password',
})

/** Colours that names carry. */
export const colours: Record<string, Colour> = turnedRound({
  blue: 'blue lan bbg',
  green: 'green lv',
  red: 'red hong rbg',
  yellow: 'yellow huang ybg',
  orange: 'orange juse',
  purple: 'purple zi zise',
  pink: 'pink fen',
  white: 'white bai baise wihte',
  grey: 'grey gray gary hui disable',
})

/** Friendly things to show where a name tells nothing. */
export const friends =
  'rabbit-face panda fox bear koala frog penguin hatching-chick turtle octopus red-apple strawberry lemon balloon kite puzzle-piece teddy-bear rocket tulip rainbow'.split(
    ' ',
  )

/** From the names of each thing to the thing of each name. */
function turnedRound<Thing extends string>(names: Record<Thing, string>): Record<string, Thing> {
  // The cast brings back the exact names that Object.keys widens to string, so that a key in
  // colours which is no Colour doesn't pass the type check. This has to stay a function
  // declaration: meanings and colours call it further up while the module loads, which works
  // because declarations are hoisted, whereas a const down here would not have its value yet.
  const things = Object.keys(names) as Thing[]
  // An entry sun: 'sun day taiyang' becomes three, each leading to sun. Names are parted by
  // exactly one space; a second one in a row would add an entry for an empty name. Where two
  // things claim the same name, the one further down in the table wins, since Object.fromEntries
  // lets later pairs replace earlier ones, so a new name should be sought in the whole table
  // first. A thing isn't found under its own key through the table unless that key is among its
  // names, which is why star lists star again.
  return Object.fromEntries(things.flatMap((thing) => names[thing].split(' ').map((name) => [name, thing])))
}
