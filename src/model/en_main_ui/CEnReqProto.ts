import { studentApi } from '../../common/student_api'
import { atMost } from '../../core/tools/at_most'
import { warn } from '../../core/tools/log'
import { onShowTips } from '../../core/tools/overlays'
import { LONGEST_ANSWER, mustTell, repeatIfLost } from '../answers'
import { ask } from '../ask'
import { fetchProto } from '../fetchProto'
import type { EnglishBubble } from '../home/home_records'
import { loading } from '../loading'
import { whileSignedIn } from '../while_here'
import { kept } from './kept'
import type { CardAnswer, CourseRemain, GuideVideo, LessonFilter, LessonPage } from './records'

/** Videos that are reported as seen. */
export enum VIDEO_TYPE {
  CLASS_GUIDE = 8,
  INTRO = 10,
}

/**
 * Asks for what the English pages show, as a rule the server itself. What fails gives an empty record; an answer for a
 * child who has left never comes.
 */
export class CEnReqProto {
  /** The cards of the English home. `isNews`: nobody waits for them. */
  static reqCard(isNews = false): Promise<CardAnswer> {
    const asking = () => read<CardAnswer>('enCardList')
    return orElse({}, isNews ? asking() : awaited(asking))
  }

  /** Whether a maths lesson is near. */
  static reqBubbleData(isNews = false): Promise<EnglishBubble> {
    const asking = read<EnglishBubble>('courseRemind')
    return orElse({}, isNews ? asking : loading(asking))
  }

  /** The video about how a lesson goes; nothing if it didn't come. */
  static async reqGuideVideo(): Promise<GuideVideo | undefined> {
    const video = await orElse(undefined, read<GuideVideo>('enGuide'))
    if (video) kept.guide = video
    return video
  }

  /**
   * What the child has left, and its level; nothing if it didn't come: who has no level is asked for it, and would
   * replace one that only got lost. Without `force` a kept answer will do.
   */
  static async reqCourseRemain(force = true): Promise<CourseRemain | undefined> {
    const answer = read<CourseRemain>('enCourseRemain', {}, force)
    const told = answer.then((data) =>
      mustTell(data, 'level', 'levelStage', 'user', 'mainRemain', 'campRemain', 'intensiveRemain'),
    )
    const remain = await orElse(undefined, loading(told))
    if (remain) kept.remain = remain
    return remain
  }

  /** A page of the child's lessons. */
  static reqCourseList(filter: LessonFilter): Promise<LessonPage> {
    return orElse(
      {},
      awaited(() => read<LessonPage>('enCourseList', filter)),
    )
  }

  /** A page of a topic's lessons. */
  static async reqStellanTopicDetailList(level: number, unit: number, page: number): Promise<LessonPage> {
    const path = 'api_index.php/stellan/index/get/yosemite/mar/voly/course/list/special'
    try {
      return await awaited(async () => (await ask.lessons<LessonPage>(`/${path}`, { level, unit, page })).respData)
    } catch {
      warn('接口请求失败:yosemite/mar/voly/course/list/special')
      onShowTips('请求失败，请重试')
      return {}
    }
  }

  /** Reports a video as seen; tells whether the server knows it now. */
  static reqGuideVideoCallBack(type: VIDEO_TYPE): Promise<boolean> {
    return fetchProto[studentApi.enGuidePlayed]({ type }, { force: true }).then(
      () => true,
      () => false,
    )
  }
}

async function read<T>(what: keyof typeof studentApi, body = {}, force = true): Promise<T> {
  const { data } = await fetchProto[studentApi[what]]<T>(body, { force })
  return data ?? ({} as T)
}

/** For what a page stands empty without. Some hosts would keep silent for a minute, so the page hears sooner. */
async function awaited<T extends object>(ask: () => Promise<T>): Promise<T | Record<string, never>> {
  return (await loading(atMost(LONGEST_ANSWER, repeatIfLost(ask, whileSignedIn())))) ?? {}
}

const orElse = <T, E>(nothing: E, answer: Promise<T>): Promise<T | E> => answer.catch(() => nothing)
