/*
 * Lays out a strip of cards whose six buttons share one row: four in the middle, one on the left,
 * one on the right. They start hidden. The code that fills a card should show either one middle
 * button or the pair, since a middle one overlaps both sides.
 */
import { back, heading, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { layout } from '../../core/layout/layout'
import { view } from '../../core/layout/makers'
import { arrows, card, choice, nothing, recommended, strip } from './parts'

/** What a child can do already, by itself. */
export const sudoku_score_assess = layout((v) => {
  const u = sized(v)
  // The button for advice starts hidden, so the page has to show it where it is offered.
  return view(
    stageOf(v),
    back(v),
    heading(v, '青栗益智能力自评', '_lableTop'),
    pressable('btnService', '自评咨询', {
      colour: 'white',
      x: v(1750, 1830),
      y: u(110),
      width: u(330),
      height: u(130),
      visible: false,
    }),
    strip(
      v,
      '_listScroll',
      card(
        v,
        { picture: '_imgBg', title: 'present' },
        choice(v, '_btnStart', '开始自评'),
        choice(v, '_btnContione', '继续自评', 'middle', { colour: 'green' }),
        choice(v, '_btnMath', '查看报告', 'middle', { colour: 'blue' }),
        choice(v, '_btnLookReport', '查看报告', 'left', { colour: 'blue' }),
        choice(v, '_btnAgain', '重新自评', 'right', { colour: 'white' }),
        choice(v, '_btnOpenMp', '观看视频', 'middle', { colour: 'green' }),
        recommended(v),
      ),
    ),
    nothing(v, '_ImgEnd', '自评暂时未送达'),
    arrows(v),
  )
})
