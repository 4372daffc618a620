import { thoughts } from './game_3'

/** Each rabbit, and how it looks while it is chosen. */
const looks = { LCTZ2: 'lc', HLTZ: 'hl', LLTZ: 'lv', HCTZ: 'hc', LLTZ2: 'll', LFTZ: 'lf', ZHTZ: 'zh' }

export const topics = thoughts(looks, [
  [1, 'LCTZ2', 'HLTZ', 'LLTZ'],
  [1, 'LCTZ2', 'HCTZ', 'LLTZ2'],
  [0, 'HCTZ', 'HLTZ', 'LLTZ2'],
  [2, 'HLTZ', 'LFTZ', 'ZHTZ'],
])
