import { CourseStatus, E_EN_CARD_WHERE } from '../../../common/lessons/english'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import type { EnglishLesson } from '../../../model/en_main_ui/records'
import type { ButtonColour } from '../../../ui/en_main_ui/en_card/parts'

/** There is no lesson with the computer's teacher, or one that the child should see. */
const NO_AI = 1
export const NEW_AI = 3

type Place = 'left' | 'mid' | 'right'

interface Face {
  text: string
  colour: ButtonColour
  /** Breathes. */
  motion?: boolean
  act?: (lesson: EnglishLesson, where: E_EN_CARD_WHERE) => void
  /** How its tap is reported. */
  said?: string
}

/** Its outline is asked for. */
const openOutline = (lesson: EnglishLesson) => CEnOpenPage.openPreReviewCourse(lesson)

const prepare: Face = { text: '去预习', colour: 'yellow', act: openOutline, said: '去预习' }
const enter: Face = {
  text: '进入教室',
  colour: 'orange',
  motion: true,
  act: CEnOpenPage.goEnglishClass,
  said: '进入课堂',
}
const practise: Face = { text: '去练习', colour: 'yellow', act: openOutline, said: '去练习' }
const look: Face = { text: '查看课件', colour: 'orange', act: goToCourse, said: '查看课件' }

const BUTTONS: Partial<Record<CourseStatus, Partial<Record<Place, Face>>>> = {
  [CourseStatus.ONE]: { mid: { text: '已预约', colour: 'yellow' } },
  [CourseStatus.TWO]: { mid: prepare },
  [CourseStatus.THREE]: { mid: prepare },
  [CourseStatus.FOUR]: { left: prepare, right: enter },
  [CourseStatus.FIVE]: { mid: enter },
  [CourseStatus.SIX]: { left: practise, right: look },
}

/** What a lesson's card offers in a state: one button in the middle, or two side by side. */
export function buttonsOf(status: CourseStatus, { chineseTeacherAi }: EnglishLesson): Partial<Record<Place, Face>> {
  const buttons = BUTTONS[status] ?? {}
  const isNew = status === CourseStatus.SIX && chineseTeacherAi === NEW_AI
  return isNew ? { ...buttons, right: { ...look, text: '学习AI课', colour: 'blue' } } : buttons
}

/** What was shown in the lesson; or first the choice between that and the computer's teacher. */
function goToCourse(lesson: EnglishLesson, where: E_EN_CARD_WHERE) {
  if (lesson.chineseTeacherAi === NO_AI) return CEnOpenPage.lookEnglishCourse(lesson)
  lesson.pageFrom = where === E_EN_CARD_WHERE.HOME ? '首页卡片“中教AI课”' : '我的课程页卡片“中教AI课“'
  CEnOpenPage.openAiCourseChange(lesson)
}
