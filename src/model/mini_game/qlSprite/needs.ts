import { EVENT_UPDATE_ATTRIBUTE } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { E_SLEEP_STATUS, type LevelLimit, type SpriteInfo } from './records'

/** How the pet is. */
export enum E_SPRITE_STATUS {
  OK = 0,
  /** Hungry. */
  JE = 1,
  /** Dirty. */
  QJ = 2,
  /** Tired. */
  SJ = 3,
}

/** Its gauges; the server's names for them are in `FIELDS`. */
export type AttributeKey = 'SatietyValue' | 'MoodValue' | 'CleanValue' | 'StrengthValue'

const FIELDS = { SatietyValue: 'hunger', MoodValue: 'mood', CleanValue: 'clean', StrengthValue: 'weary' } as const

/** Of each need, unless the level says otherwise. */
const MOST = 100
const all = (value: number): Record<AttributeKey, number> => ({
  SatietyValue: value,
  MoodValue: value,
  CleanValue: value,
  StrengthValue: value,
})

/**
 * The pet's needs, high when all is well. They fall and rise here between two answers of the server, which then
 * replace them.
 */
export class PetNeeds {
  private readonly values = all(0)
  private readonly most = all(MOST)
  private mState: E_SPRITE_STATUS | undefined
  private mSleepStatus = E_SLEEP_STATUS.UNSLEEP
  /** It was put to bed or woken, and the server hasn't said that it knows. */
  protected turn: object | undefined

  /** Sets one within its bounds; whoever shows it hears `EVENT_UPDATE_ATTRIBUTE`. */
  setAttributeValue(key: AttributeKey, value: number) {
    this.values[key] = Math.min(Math.max(value, 0), this.most[key])
    EventNotice.instance().Emit(EVENT_UPDATE_ATTRIBUTE, key)
    this.updateState()
  }
  getAttributeValue = (key: AttributeKey) => Math.min(this.values[key], this.most[key])
  getAttributeMaxValue = (key: AttributeKey) => this.most[key]
  /** Whether it is full. */
  getAttributeIsSame = (key: AttributeKey) => this.values[key] === this.most[key]
  /** Whether it is so full that the pet wants no more. */
  getAttributeIsBeyond = (key: AttributeKey) => this.share(key) >= 0.98

  getSatietyValue = () => this.getAttributeValue('SatietyValue')
  getMoodValue = () => this.getAttributeValue('MoodValue')
  getCleanValue = () => this.getAttributeValue('CleanValue')
  getStrengthValue = () => this.getAttributeValue('StrengthValue')

  /** All of them as the server sent them, which may be more than the most. */
  getSpriteData = () => named(this.values)
  getSpriteMaxData = () => named(this.most)

  getIsHungryStats = () => this.share('SatietyValue') <= 0.2
  /** Whether it is dirty, in spite of the name. */
  getIsClean = () => this.share('CleanValue') <= 0.2
  getIsCleanGL = () => this.share('CleanValue') >= 0.9
  getIsCleanStatus = () => this.share('CleanValue') >= 0.2 && !this.getIsCleanGL()
  getIsNeedSleep = () => this.share('StrengthValue') < 0.5

  /** Finds out how it is: hunger comes first. */
  updateState() {
    const { JE, QJ, OK } = E_SPRITE_STATUS
    this.mState = this.getIsHungryStats() ? JE : this.getIsClean() ? QJ : OK
  }
  setState(state: E_SPRITE_STATUS) {
    this.mState = state
  }
  getState = () => this.mState

  setSleepStatus(status: E_SLEEP_STATUS) {
    this.mSleepStatus = status
  }
  getSleepStatus = () => this.mSleepStatus
  getSpiteIsSleep = (): boolean => this.mSleepStatus === E_SLEEP_STATUS.SLEEP

  /** Takes what the server says; how the pet is shows only when somebody asks for it anew. */
  protected takeNeeds(sprite: SpriteInfo, limit: LevelLimit) {
    for (const [key, field] of Object.entries(FIELDS) as [AttributeKey, keyof LevelLimit & keyof SpriteInfo][]) {
      this.values[key] = Number(sprite[field]) || 0
      this.most[key] = Number(limit[field]) || MOST
    }
    if (!this.turn) this.mSleepStatus = Number(sprite.sleep ?? E_SLEEP_STATUS.UNSLEEP)
  }

  private share = (key: AttributeKey) => this.values[key] / this.most[key]
}

const named = ({ SatietyValue, MoodValue, CleanValue, StrengthValue }: Record<AttributeKey, number>) => ({
  satietyValue: SatietyValue,
  moodValue: MoodValue,
  cleanValue: CleanValue,
  strengthValue: StrengthValue,
})
