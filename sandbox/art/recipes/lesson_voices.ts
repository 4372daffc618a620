import type { Recipes } from '../book.ts'
import { voice } from '../kit/sound/sounds.ts'

/** What is said at home and on the old home's cards, to children who can't read what stands there. */
export default {
  // The mascot, as in its bubble.
  'pages/audio/yqstk.wav': voice('你好呀！先来预约一节免费的试听课吧。'),
  'pages/audio/lqcg.wav': voice('领取成功啦！老师很快就会联系爸爸妈妈。'),
  'pages/audio/stkyd.wav': voice('试听课里有好玩的游戏，快来看看！'),
  'pages/audio/mainui_zinnySprite.wav': voice('精灵之家还没有打开，请爸爸妈妈到功能设置里打开它吧！'),
  'pages/main_ui/daily_win/lock.wav': voice('这一关还没有解锁，请等一等哦！'),
  'pages/main_ui/daily_win/unPlay.wav': voice('先在前一关拿到星星，才能打开这一关哦！'),
  'common_module/sound/reviewClassOpen.wav': voice('复习课开始啦！和我一起去探险，把星星找回来吧！'),
} satisfies Recipes
