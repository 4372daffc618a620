/*
 * Runs the pet's meals. A thing reaches `eat` from the hand through `takes`, or from the plate
 * through a tap on the pet, and CareRoom does the counting and keeps the plate. Food goes through
 * three bites and a drink through one clip; both end in `thank` and then `rest`. `isBusy` is true
 * from `eat` to `thank`, and neither way in starts another meal during that time.
 */
import { CDataStatistics } from '../../../../core/analytics/CDataStatistics'
import { EVENT_KEY, type EventKey } from '../../../../core/analytics/event_keys'
import { Page } from '../../../../core/layout/page'
import { speak } from '../../../../core/sound/CSound'
import { debug } from '../../../../core/tools/log'
import { getRandom } from '../../../../core/tools/random'
import type { Pointing } from '../../../../engine/pointer/pointing'
import { E_PROP_CLASSIFY } from '../../../../model/mini_game/qlSprite/care'
import { isNight } from '../../../../model/mini_game/qlSprite/pictures'
import { type BagEntry, PROP_TYPE } from '../../../../model/mini_game/qlSprite/records'
import { E_ITEM_TYPE } from '../../../../model/mini_game/store/CSTORE'
import type { Given } from '../../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { eatMode as layout } from '../../../../ui/mini_game/qlSprite/care/eatMode'
import { Actor, showOnce } from './room/Actor'
import { CareRoom, type CareRules, type Carer, ripple } from './room/CareRoom'

const meal: CareRules = {
  page: 'eatMode',
  prop: PROP_TYPE.FOOT,
  shelf: E_ITEM_TYPE.FOOD,
  music: '03_feed_bgm.mp3',
  asks: [0],
  need: { key: 'SatietyValue', sign: 'eat', field: 'hunger' },
  full: '40_eat_full',
  busy: '42_elf_eat',
  flight: 250,
  grown: 0.9,
}

/** The pet takes a bite, chews and swallows, each time in one of two ways. */
const BITES = [
  ['chi3', 'chi4'],
  ['chi1_0', 'chi1_1'],
  ['chi2_0', 'chi2_1'],
]
/** Ms after which a plate is empty. */
const FIRST_BITE = 330

/** The child feeds the pet: by hand, or from the plate. */
export class eatMode extends Page(layout) implements Carer {
  isBusy = false
  private readonly room = new CareRoom(this, meal, this.plateImg)
  private readonly sprite = new Actor(this.qlSke)

  override setPageData(open: ParamRespOpenUI, params: Given<'eatMode'>) {
    this.room.onFull = () => CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_FOODMAXTIME })
    this.room.setPageData(open, params)
  }

  override onPageUnfold() {
    this.room.onPageUnfold()
  }

  override onPageClose() {
    this.room.onPageClose()
  }

  remove() {
    this.room.remove()
  }

  showHour() {
    this.bg.skin = `ql_sprite/eat/js_${isNight() ? 'night' : 'day'}_bg.jpg`
  }

  onDisPlay(isAsleep: boolean) {
    // The figure's visibility doubles as the sign that the pet is awake: `takes` refuses while it
    // is hidden.
    this.qlSke.visible = !isAsleep
    this.czImg.visible = isAsleep
    if (isAsleep) return
    this.plateHit.on('click', this, this.playQlAni)
    this.rest()
  }

  onPlate() {
    this.sprite.loop('chi_kan')
  }

  takes(item: BagEntry, x: number, y: number, isLost: boolean): boolean {
    if (isLost || this.isBusy || !this.qlSke.visible || !this.plateHit.isHit(x, y)) return false
    this.eat(item, EVENT_KEY.ELF_DRAGFOOD)
    return true
  }

  /** A tap on the pet: it eats what lies before it, or says how it is. */
  private playQlAni({ x, y }: Pointing) {
    // With an empty plate the pet just says how it is, even while it chews something from the
    // hand.
    const { item } = this.room.plate
    if (!item) {
      ripple(this, x, y)
      return speak(this.room.pet.getIsHungryStats() ? '09_elf_hunger' : '06_elf_happy')
    }
    if (this.isBusy) speak(meal.busy)
    else this.eat(item, EVENT_KEY.ELF_CLICKFOOD)
  }

  /**
   * Food that lay on the plate stays there for 330 ms, until the first bite. A drink, or a thing
   * from the hand, passes 0 instead.
   */
  private eat(item: BagEntry, eventKey: EventKey) {
    const { plate, sounds } = this.room
    CDataStatistics.reqAddDoc({ eventKey, reqObj: { itemid: item.rurireItemId } })
    const isDrink = item.subType === E_PROP_CLASSIFY.DRINKS
    this.isBusy = true
    // What waited there while it took something from the hand goes back to its place.
    plate.empty(item === plate.item && !isDrink ? FIRST_BITE : 0)
    // The meal doesn't wait for the service, and a failure is just logged: the pet chews on to the
    // end.
    this.room.use(item).catch(debug)
    sounds.play(isDrink ? '29_elf_drink' : '28_elf_food')
    if (isDrink) this.sprite.play('chi_drink', this.thank)
    else this.bite(0)
  }

  /**
   * Each clip's end calls the next step, for example chi3, chi1_1, chi2_0. Step 3 has no entry in
   * BITES, and that ends the meal.
   */
  private bite(step: number) {
    const clips = BITES[step]
    if (!clips) return this.thank()
    this.sprite.play(clips[getRandom(1, 0)], () => this.bite(step + 1))
  }

  /**
   * An arrow function, because `eat` hands it over bare as a callback. `isBusy` falls before the
   * smile, so the pet can take the next thing while it still smiles.
   */
  private readonly thank = () => {
    showOnce(this.endSke, 'hongse')
    this.isBusy = false
    this.room.guide.onStageChange()
    this.sprite.play('chi_smile', () => this.rest())
  }

  private rest() {
    // Looked up anew after each meal: something may have been laid on the plate meanwhile, and
    // that goes before hunger.
    const clip = this.room.plate.item ? 'chi_kan' : this.room.pet.getIsHungryStats() ? 'chi_hungry' : 'chi_idle'
    this.sprite.loop(clip)
  }
}
