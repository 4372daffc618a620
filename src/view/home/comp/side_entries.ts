/*
 * Describes the further courses of the study tab as plain data: what each is called, when a child
 * has it, what is reported and which handler a tap leads to. The conditions are functions, so
 * switches and account are read when an entry is asked and not when the module loads. Some answer
 * at once and others wait for the model, so a caller must be ready for both.
 */
import { E_ABTEST_MODULE } from '../../../common/app'
import { HomeConst } from '../../../common/home'
import { E_SUBJECT_TYPE } from '../../../common/lessons/subjects'
import { SENSOR } from '../../../core/analytics/sensor'
import { AreaConfig } from '../../../core/session/AreaConfig'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { HomeSwitch } from '../../../core/session/HomeSwitch'
import { HomeData } from '../../../model/home/HomeData'
import { HomeModel } from '../../../model/home/HomeModel'

/** A further course in the study tab. */
export interface SideEntry {
  /**
   * A function because a name can depend on the area, which is looked up at each call.
   */
  name: () => string
  icon: string
  /** Breathes, so that it is noticed. */
  motion?: boolean
  /** Whether this child has it; a question that fails means no. */
  isOpen: () => boolean | Promise<boolean>
  /** Reported when it shows. */
  shown?: (fields: object) => void
  /**
   * The name of a handler and not the handler itself; whoever shows the entries has to provide
   * these methods.
   */
  tap: 'onOpenYunfanwu' | 'onOpenSpeak' | 'onOpenProgram' | 'onOpenEnglish' | 'onBtnSpriteHome'
}

/**
 * Typed as plain numbers so that `includes` accepts any subject number.
 */
const CHINESE: readonly number[] = [E_SUBJECT_TYPE.CHINESE, E_SUBJECT_TYPE.CHINESE_AB]

/** In their order. */
export const SIDE_ENTRIES: readonly SideEntry[] = [
  {
    name: () => '云帆屋',
    icon: 'pages/home/icon_yunfanwu.png',
    motion: true,
    isOpen: async () => {
      // The link is read only after this wait, since before it a missing link may just mean that
      // it isn't known yet.
      await HomeData.instance().yunfanwuKnown
      return !!HomeData.instance().yunfanwuLink
    },
    shown: SENSOR.HOME['云帆屋入口-学习页-曝光'],
    tap: 'onOpenYunfanwu',
  },
  {
    name: () => (AreaConfig.instance().isAbroad ? HomeConst.STR_CHINESE_CLASS_ABROAD : HomeConst.STR_CHINESE_CLASS),
    icon: 'pages/home/icon_chinese.png',
    isOpen: async () => {
      // The switch comes first: when it is off, the courses aren't requested. A missing list
      // counts as no Chinese course.
      if (!HomeSwitch.instance().getSpeakerEntranceSwitch()) return false
      const { list } = await HomeModel.instance().reqCourseInfo()
      return !!list?.some(({ subject }) => CHINESE.includes(subject))
    },
    shown: SENSOR.HOME['语文入口-学习页-曝光'],
    tap: 'onOpenSpeak',
  },
  {
    name: () => '编程',
    icon: 'pages/home/icon_program.png',
    isOpen: async () => {
      const player = CPlayerInfo.instance()
      if (!player.getProgramSwitch()) return false
      // Either is enough, and the model is asked only if the module isn't open for this player.
      // The switch above overrules both.
      return player.getModuleGrayIsOpen(E_ABTEST_MODULE.CODE_ENTRY) || !!(await HomeModel.instance().checkIsProgramer())
    },
    shown: SENSOR.HOME['编程入口-学习页-曝光'],
    tap: 'onOpenProgram',
  },
  {
    name: () => '英语',
    icon: 'pages/home/icon_english.png',
    isOpen: async () => {
      // An answer without an id counts as 0, and so as no account.
      const { userId = 0 } = await HomeModel.instance().checkIsZorvuUser()
      return userId > 0 && CPlayerInfo.instance().getEnIslandSwitch()
    },
    shown: SENSOR.HOME['英语入口-学习页-曝光'],
    tap: 'onOpenEnglish',
  },
  {
    name: () => '青栗精灵',
    icon: 'pages/home/icon_sprite.png',
    isOpen: () => HomeSwitch.instance().getSpriteCenterSwitch(),
    tap: 'onBtnSpriteHome',
  },
]
