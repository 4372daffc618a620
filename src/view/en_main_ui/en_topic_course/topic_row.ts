/*
 * Turns a topic course into the values of its card, keyed by the names of the card's parts.
 * `courseRow` takes the badge from the course's state, the button from `actionOf` and the picture
 * from the category, each through a table. `endRow` takes its names from a row of `courseRow`, so
 * the two have to be changed together.
 */
import type { ColourOf } from '../../../component/look/controls'
import { outlines } from '../../../component/look/words'
import { cutStr, getBLen } from '../../../core/tools/texts'
import { listOf } from '../../../model/answers'
import {
  actionOf,
  E_TOPIC_COURSE_TYPE,
  TOPIC_STATE,
  type TopicAction,
  type TopicCourse,
} from '../../../model/en_main_ui/topics'

const { BOOKED, OPEN, OTHER_LEVEL, DONE, OVER } = TOPIC_STATE
const { LOOK_COURSE, GO_PRE, TEACHER_CONTACT, THE_END } = E_TOPIC_COURSE_TYPE

const art = (name: string) => `en_student_res/topic_card/${name}.png`

type Look = readonly [text: string, skin: string, colour: ColourOf<'badge'>]

/**
 * Looked up by a number from the service, which may be missing here; `courseRow` then takes the
 * entry of BOOKED.
 */
const STATES: Record<number, Look> = {
  [BOOKED]: ['已预约', 'img_15', 'blue'],
  [OPEN]: ['可预约', 'img_14', 'green'],
  [OTHER_LEVEL]: ['不匹配', 'img_12', 'grey'],
  [DONE]: ['已完课', 'img_8', 'purple'],
  [OVER]: ['已结束', 'img_6', 'grey'],
}

/**
 * The action itself is the text on the button, so only its picture and colour stand here. The type
 * demands an entry for each action.
 */
const BUTTONS: Record<TopicAction, readonly [skin: string, colour: ColourOf<'button'>]> = {
  [LOOK_COURSE]: ['img_11', 'green'],
  [GO_PRE]: ['img_13', 'orange'],
  [TEACHER_CONTACT]: ['img_9', 'yellow'],
  [THE_END]: ['img_12img_', 'grey'],
}

const CATEGORIES: Record<string, string | undefined> = {
  STEAM: 'img_3',
  自然拼读: 'img_19',
  高频词汇: 'img_17',
  口语拓展: 'img_10',
}

/** A longer name is cut. */
const [LONGEST, CUT] = [26, 24]

/**
 * A name of exactly 26 stays whole. One of 14 Chinese characters measures 28 and is cut at 24,
 * which leaves 12 of them and the dots.
 */
export const shorten = (name: string) => (getBLen(name) > LONGEST ? `${cutStr(name, CUT)}...` : name)

/** ["Level1", "Level3"] as "level1,3". */
const levelsOf = ({ recommendLevel }: TopicCourse) =>
  `level${listOf(recommendLevel)
    .map((one) => `${one ?? ''}`.slice(5))
    .join()}`

/** What a course's card shows. In the child's own list each has a picture, also one of another category. */
export function courseRow(course: TopicCourse, isOwn: boolean) {
  // Two fallbacks: a course without a status counts as booked, and a state without an entry looks
  // like a booked one.
  const [state, badge, colour] = STATES[course.coursewareSpStatus?.specialSpType ?? BOOKED] ?? STATES[BOOKED]
  const action = actionOf(course)
  // Without an action the skin stays an empty string, as `art` would make a path even of an empty
  // name.
  const [button, on] = action ? BUTTONS[action] : ['', 'grey' as const]
  const category = CATEGORIES[course.categoryName ?? '']
  return {
    labCourseName: { visible: true, text: shorten(`${course.znName ?? ''}`) },
    labCourseCount: { visible: true, text: `含${course.classCount ?? 0}节课` },
    boxLabAuto: { visible: true },
    labForLevel: levelsOf(course),
    labRightStatus: { visible: true, text: state, strokeColor: outlines[colour] },
    imgRightStatus: { visible: true, skin: art(badge) },
    imgLeftDress: { visible: isOwn || !!category, skin: art(category ?? 'img_3') },
    imgBtnCenter: { visible: true, skin: button && art(button) },
    labBtn: { visible: true, text: action ?? '', strokeColor: outlines[on] },
    imgDetail: { visible: true },
    imgRightMask: { visible: true },
    imgNoTopic: { visible: false },
    labNoTopic: { visible: false },
  }
}

/** The last card: there will be more. */
export const endRow = () => {
  // The names come from a row for a made-up course, so a part that is added to `courseRow` is
  // hidden here, too. `labForLevel` is left out because its value is a plain string, not a record
  // with `visible`.
  const hidden = Object.keys(courseRow({ level: 0, unit: 0 }, true)).filter((name) => name !== 'labForLevel')
  // The two parts of the last card must follow the spread, which has just hidden them.
  return {
    ...(Object.fromEntries(hidden.map((name) => [name, { visible: false }])) as object),
    imgNoTopic: { visible: true, skin: art('img_20') },
    labNoTopic: { visible: true },
  }
}
