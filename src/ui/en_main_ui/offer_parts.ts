/*
 * Holds the texts that present the course and draws one reason as a board with a picture above a
 * title and a line of text. The data and the drawing meet in the Reason tuple, whose picture name
 * art turns into a path. The caller chooses the place and the title's size, and reason fits the
 * picture into what the words leave free.
 */
import { type ColourOf, stretched } from '../../component/look/controls'
import { FULL } from '../../component/look/page'
import { FONT, INK, SOFT } from '../../component/look/words'
import { box, image, label } from '../../core/layout/makers'

export const art = (name: string) => `en_student_res/enregisted/${name}.png`

type Reason = readonly [picture: string, title: string, text: string]

/** What the English course is, in four parts. The first one is a large picture; phones have room for three reasons. */
export const PARTS: { name: string; colour: ColourOf<'board'>; reasons: readonly Reason[] }[] = [
  { name: '英语岛', colour: 'blue', reasons: [] },
  {
    name: '怎么上课',
    colour: 'blue',
    reasons: [
      ['img_21', '和外教老师面对面', '一节课 25 分钟，几个小朋友一起说'],
      ['img_22', '唱一唱，玩一玩', '儿歌、游戏和故事，开心地说英语'],
      ['img_23', '课前热身，课后练习', '每天五分钟，学过的都记得牢'],
      ['img_steps', '一级一级往上走', '每个孩子都从适合自己的级别开始'],
    ],
  },
  {
    name: '学什么',
    colour: 'green',
    reasons: [
      ['img_24', '听得懂', '动物、水果、颜色，每天都用得到'],
      ['img_25', '读得出', '学会自然拼读，看到单词就能读'],
      ['img_26', '说得好', '从 Hello 开始，讲完整的小故事'],
      ['img_letters', '写得对', '认识二十六个字母，写出自己的名字'],
    ],
  },
  {
    name: '爸爸妈妈看',
    colour: 'orange',
    reasons: [
      ['img_28', '第一节课免费', '领取以后约个时间，先来试一试'],
      ['img_29', '看得见的进步', '每个月有测评，知道孩子学到哪里'],
    ],
  },
]

/**
 * The first four fields go to the box as they are; fontSize and lines are taken out beforehand and
 * only steer the inner layout.
 */
interface Place {
  x: number
  y: number
  width: number
  height: number
  /** Of the title. */
  fontSize: number
  /** So many of the words below it. */
  lines?: 1 | 2
}

/** A picture and what it says. */
export function reason(
  [picture, title, text]: Reason,
  colour: ColourOf<'board'>,
  { fontSize, lines = 1, ...place }: Place,
) {
  const { width, height } = place
  // Height kept for the words at the bottom: at fontSize 40, one line takes 116 and two take 148.
  const words = fontSize * (2.1 + lines * 0.8)
  // The picture is 1.6 times as wide as high and is limited by whichever side runs out first. In
  // 500 by 400 with 116 for words, the height allows 234 and the width 262.5, so it is 234 high.
  // The height must exceed words + 50, or nothing is left for it.
  const high = Math.min(height - words - 50, (width - 80) / 1.6)
  const line = { x: 30, width: width - 60, font: FONT, align: 'center', wordWrap: true } as const
  return box(
    place,
    image({ ...stretched('board', colour), ...FULL }),
    image({
      skin: art(picture),
      centerX: 0,
      y: 40 + (height - words - 50 - high) / 2,
      width: high * 1.6,
      height: high,
    }),
    label({ text: title, ...line, fontSize, color: INK, y: height - words }),
    label({
      text,
      ...line,
      fontSize: Math.round(fontSize * 0.62),
      color: SOFT,
      leading: 8,
      y: height - words + fontSize * 1.25,
    }),
  )
}
