/** A story that the pet tells. The first of each kind is a gift. */
export interface Tale {
  /** Its number in the store, too. */
  id: number
  name: string
  kind: 1 | 2 | 3
  price: number
  picture: string
  /** Seconds, about. */
  length: number
  /**
   * The store describes a tale that it sells with the text up to the first `。`, so the opening
   * sentence has to stand alone.
   */
  words: string
}

/**
 * A tale's `kind` is its place here plus 1, so the order matters.
 */
export const kinds = ['睡前故事', '动物故事', '古诗']

/**
 * Four characters, punctuation included, count as a second: 60 give a `length` of 15.
 */
const tale = (id: number, kind: Tale['kind'], name: string, price: number, picture: string, words: string): Tale => ({
  id,
  name,
  kind,
  price,
  picture,
  words,
  length: Math.round(words.length / 4),
})

/**
 * Ids are shared with the store's items, where `findItem` takes the first match, so none may be
 * used twice.
 */
export const tales = [
  tale(
    ...([401, 1, '月亮的被子', 0, 'moon'] as const),
    '天黑了，月亮有点冷。小云朵飘过来说，我来当你的被子吧。月亮盖着白白软软的云，笑眯眯地睡着了。星星们也轻轻地说，晚安。',
  ),
  tale(
    ...([402, 1, '小星星回家', 20, 'star'] as const),
    '一颗小星星从天上掉到了草地上。萤火虫提着灯笼，一路送它上山。小星星轻轻一跳，就回到了妈妈身边。从那天起，它每晚都对草地眨眼睛。',
  ),
  tale(
    ...([403, 2, '小兔子种萝卜', 0, 'carrot'] as const),
    '小兔子种下一颗种子，天天给它浇水。春天过去了，夏天也过去了。秋天到了，它拔呀拔，拔出一个好大好大的萝卜，和朋友们一起吃。',
  ),
  tale(
    ...([404, 2, '慢慢走的乌龟', 25, 'turtle'] as const),
    '乌龟去看大海，走得很慢很慢。一路上，它看见了小花，听见了小鸟唱歌，还认识了三个新朋友。乌龟说，原来慢慢走，也很好玩。',
  ),
  tale(...([405, 3, '静夜思', 0, 'house'] as const), '静夜思。床前明月光，疑是地上霜。举头望明月，低头思故乡。'),
  tale(...([406, 3, '春晓', 15, 'flower'] as const), '春晓。春眠不觉晓，处处闻啼鸟。夜来风雨声，花落知多少。'),
]
