import { getLogger } from '../../terrok/log/logger'
import { type AppConfig, isOn, type ModuleConfig } from './app_config'

/**
 * Switches that are on unless the service turns them off, where nothing else is said. `CPlayerInfo` has those that
 * are off until the service turns them on; the same key may stand in both.
 */
export class HomeSwitch {
  private static only: HomeSwitch | undefined
  private appConfig: AppConfig | undefined

  static instance(): HomeSwitch {
    return (HomeSwitch.only ??= new HomeSwitch())
  }

  /** Called by the session with each configuration that arrives. */
  setAppConfig(config: AppConfig) {
    getLogger().info(config)
    this.appConfig = config
  }

  /** All switches by key; none before the first configuration. */
  get moduleConfig(): ModuleConfig {
    return this.appConfig?.data?.module_config ?? {}
  }

  /** Entrance to the pet's home. */
  getSpriteCenterSwitch = () => this.isOn('spirits_centre')
  /** The subject of speech. */
  getSpeakerEntranceSwitch = () => this.isOn('yuwen_entrance')
  /** The class tab's filter by subject. */
  getSubjectScreenSwitch = () => this.isOn('subject_screening')
  /** The audition card's button. */
  adutionCardGetBtn = () => this.isOn('receive_free')
  /** Tabs of the mall. */
  zinnygoodstab = () => this.isOn('zinnygoodstab')
  zinnycleantab = () => this.isOn('zinnycleantab')
  zinnyfoodtab = () => this.isOn('zinnyfoodtab')
  zinnystorytab = () => this.isOn('zinnystorytab')
  /** Free lessons can be claimed from the card strip. */
  receviceAuditionClass = () => this.isOn('receive_audition_class')
  /** The card with the task for new classes. */
  indexCourseTaskCard = () => this.isOn('index_course_task_card')
  /** The card with the training for new classes. */
  admissionCard = () => this.isOn('admission_card')
  /** Left half of the class-entry card. */
  introductoryCourseCard = () => this.isOn('introductory_course_card')
  /** Right half of the class-entry card. */
  breakthroughPractice = () => this.isOn('breakthrough_practice')
  /** The class tab reminds of programming; off until the service turns it on. */
  programmingTipsSwitch = () => this.isOn('programmingEntrance_tip', false)
  /** Buying in the iOS app; off until the service turns it on. */
  appleOrderSwitch = () => this.isOn('apple_order', false)

  private isOn(key: string, absent = true) {
    return isOn(this.moduleConfig, key, absent)
  }
}
