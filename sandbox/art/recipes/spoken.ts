/*
 * Turns a table of paths and sentences into voice recipes. The keys carry no ending, so
 * `pages/audio/yqstk` becomes `pages/audio/yqstk.wav`; a key that already had one would get it
 * twice.
 */
import type { Recipes } from '../book.ts'
import { voice } from '../kit/sound/sounds.ts'

/** What is said outside the games. */
const lines = {
  'pages/audio/yqstk': '约一节试听课吧！',
  'pages/audio/lqcg': '领取成功！上课前先来准备一下吧！',
  'pages/audio/stkyd': '试听课开始啦，快来上课吧！',
  'pages/audio/mainui_zinnySprite': '请爸爸妈妈在功能设置里打开精灵之家吧！',
  'pages/main_ui/daily_win/lock': '这一关还没有解锁哦！',
  'pages/main_ui/daily_win/unPlay': '前一关得到星星，这一关就开啦！',
  'common_module/sound/reviewClassOpen': '和我一起去探险，把星星找回来吧！',
}

export default Object.fromEntries(
  Object.entries(lines).map(([path, text]) => [`${path}.wav`, voice(text)]),
) satisfies Recipes
