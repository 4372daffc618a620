/*
 * Runs the pet's bath, from the first foam to the last drop. CareRoom holds the tray, the plate,
 * the sounds and the pet's state, while this page answers for what the pet feels and takes. A drag
 * and a tap on the plate both end in `playQlAni`, which leads on to `pour` and `dry`, each step
 * begun by the end of a clip or a timer. `isBusy` stays true along that whole chain, so no second
 * wash can start inside it. The request to the service runs beside the clips and doesn't hold them
 * up.
 */
import { clock } from '../../../../clock/clock'
import { CDataStatistics } from '../../../../core/analytics/CDataStatistics'
import { EVENT_KEY, type EventKey } from '../../../../core/analytics/event_keys'
import { Page } from '../../../../core/layout/page'
import { speak } from '../../../../core/sound/CSound'
import { debug } from '../../../../core/tools/log'
import { getRandom } from '../../../../core/tools/random'
import type { Pointing } from '../../../../engine/pointer/pointing'
import type { Playback } from '../../../../engine/sound/playback'
import { isNight } from '../../../../model/mini_game/qlSprite/pictures'
import { type BagEntry, PROP_TYPE } from '../../../../model/mini_game/qlSprite/records'
import { E_ITEM_TYPE } from '../../../../model/mini_game/store/CSTORE'
import type { Given } from '../../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { cleanMode as layout } from '../../../../ui/mini_game/qlSprite/care/cleanMode'
import { Actor, showOnce } from './room/Actor'
import { CareRoom, type CareRules, type Carer, ripple } from './room/CareRoom'
import { Foam } from './room/Foam'

/**
 * cleanMode_low spreads these rules and replaces just the page and `isWeak`, so a change here
 * reaches both baths.
 */
export const bath: CareRules = {
  page: 'cleanMode',
  prop: PROP_TYPE.CLEAN,
  shelf: E_ITEM_TYPE.CLEAN,
  music: '04_clean_bgm.mp3',
  // The second one is for a server that takes its time.
  asks: [300, 2300],
  need: { key: 'CleanValue', sign: 'clean', field: 'clean' },
  full: '39_clean_max',
  busy: '43_elf_clean',
  flight: 500,
  grown: 1,
}

/** Who rubs less than this gets all of the foam at once. */
const RUBBED = 1500
/** After so long the finger has rubbed enough: the shower comes by itself. */
const ENOUGH = 5000
/** The pet enjoys its foam before the water comes. */
const SOAK = 1000

/** The child washes the pet: it rubs it with something, or taps what lies on the plate. */
export class cleanMode extends Page(layout) implements Carer {
  isBusy = false
  /**
   * Fields are set in this order, and `foam` needs the room's sounds, so the room comes first.
   * `rules` has to be a getter: a field in a subclass would not be set yet when this line runs.
   */
  private readonly room = new CareRoom(this, this.rules, this.plateHit)
  private readonly foam = new Foam(this.tmpBox, this.room.sounds)
  private readonly sprite = new Actor(this.qlSke)
  private readonly pipe = new Actor(this.sgSke)
  private readonly water = new Actor(this.shuiSke)
  private isAwake = false
  private rinsing: Playback | undefined
  /** The finger's time runs, or ran out since the last shower. */
  private mStartMove = false

  /** What slow devices have otherwise. */
  protected get rules(): CareRules {
    return bath
  }

  override setPageData(open: ParamRespOpenUI, params: Given<'cleanMode'>) {
    this.room.onFull = () => CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_CLEANLINESSMAXTIME })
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
    const hour = isNight() ? 'night' : 'day'
    this.bg.skin = `ql_sprite/clear/qj_${hour}_bg${this.rules.isWeak ? '_low' : ''}.jpg`
    if (this.rules.isWeak) this.waterSke.clear()
    else this.waterSke.play(`idle_${hour}`, true, false)
  }

  onDisPlay(isAsleep: boolean) {
    this.qlSke.visible = this.isAwake = !isAsleep
    if (isAsleep) return
    this.showDirt()
    this.plateHit.on('click', this, this.washFromPlate)
    this.qlHit.on('click', this, this.onqlHitClick)
  }

  onPlate() {}

  /** Foam comes wherever the finger goes. */
  feels(item: BagEntry, x: number, y: number) {
    if (!this.isAwake) return
    this.foam.rub(x, y, item.code as string | undefined)
    // The time starts at the first touch on the pet and isn't restarted by later moves, or a
    // finger that keeps moving would never have rubbed enough.
    if (this.mStartMove || !this.qlHit.isHit(x, y)) return
    this.mStartMove = true
    clock.once(ENOUGH, this, this.letGo)
  }

  /**
   * Once there is a touch time, the wash goes ahead wherever the finger is; without one, it must
   * be let go over the pet. Foam last begun 800 ms ago is under RUBBED, so the rest is added at
   * once; after 2000 ms the pet keeps what was rubbed on. A thing dropped with no touch time gets
   * no extra foam.
   */
  takes(item: BagEntry, x: number, y: number, isLost: boolean): boolean {
    const { touched } = this.foam
    if (this.isBusy || !this.isAwake) return false
    if (touched === undefined && (isLost || !this.qlHit.isHit(x, y))) return false
    const isShort = !isLost && touched !== undefined && clock.time - touched < RUBBED
    this.playQlAni(item, EVENT_KEY.ELF_DRAGCLEANITEM, isShort)
    return true
  }

  letsGo() {
    // Otherwise the timer would later let go of whatever the child holds by then.
    clock.clear(this, this.letGo)
    // The finger was taken away while it rubbed: the pet isn't washed.
    if (this.foam.touched !== undefined && !this.isBusy) {
      this.mStartMove = false
      this.foam.vanish(() => {})
    }
    // Forgotten in either case, so the next thing starts as one that hasn't rubbed yet.
    this.foam.touched = undefined
  }

  private readonly letGo = () => this.room.tray.letGo()

  private showDirt() {
    // A true answer is taken as dirty here, whatever the method's name suggests.
    const isDirty = this.room.pet.getIsClean()
    // Without this, a pet that stays dirty would have its clip started over.
    if (isDirty === this.cySke.visible) return
    this.cySke.visible = isDirty
    if (isDirty) this.cySke.play('spirit_dirty', true)
    else this.cySke.stop()
  }

  private washFromPlate() {
    const { item } = this.room.plate
    if (item && this.isBusy) speak(bath.busy)
    else if (item) this.playQlAni(item, EVENT_KEY.ELF_CLEANSER, true)
  }

  /** Foam, the shower, and the pet is glad. */
  private playQlAni(item: BagEntry, eventKey: EventKey, isFoaming: boolean) {
    CDataStatistics.reqAddDoc({ eventKey, reqObj: { itemid: item.rurireItemId } })
    this.isBusy = true
    // The washing clips play on `qlSke`, which is hidden while the glad figure stands in its
    // place.
    this.comeBack()
    if (isFoaming) this.foam.rise(item.code as string | undefined)
    this.room.plate.empty()
    // If this fails, the error is logged and the shower still runs to its end; just the thanks are
    // left out.
    this.room.use(item).then(() => this.thank(), debug)
    this.sprite.loop('shufu')
    this.pipe.play('fang_guan', () => clock.once(SOAK, this, this.pour))
  }

  private readonly pour = () => {
    this.rinsing = this.room.sounds.play('30_elf_rinse', 0)
    this.shuiSke.visible = true
    this.water.play('fang_shui', () => {
      this.shuiSke.visible = false
      this.pipe.loop('fang_idle')
      this.sprite.play(`shufu${getRandom(3, 2)}`, () => {
        this.sprite.loop('idle')
        this.foam.vanish(() => this.dry())
      })
    })
  }

  /**
   * Runs when the last foam has gone. `mStartMove` is freed here so that the next rubbing can
   * start its time, but the pet takes nothing until the pipe is put away and `isBusy` falls.
   */
  private dry() {
    this.mStartMove = false
    this.shuiSke.visible = true
    this.water.play('shou_shui', () => {
      this.shuiSke.visible = false
      this.rinsing?.stop()
      this.pipe.play('shou_guan', () => {
        this.isBusy = false
        this.room.guide.onStageChange()
      })
    })
  }

  /** The server has counted it. */
  private thank() {
    // The answer may come after the child has left and the page's nodes are gone.
    if (this.destroyed) return
    showOnce(this.endSke, 'hongse')
    this.showDirt()
  }

  /** A tap on the pet: it says how it feels. */
  private onqlHitClick({ x, y }: Pointing) {
    // The first state that fits decides: visible dirt, then a clean pet, then one to be cheered
    // on. If none fits, the tap leaves just a ripple.
    const { pet } = this.room
    ripple(this, x, y)
    if (this.cySke.visible) return speak('11_elf_fly')
    if (pet.getIsCleanStatus()) return speak('06_elf_happy')
    if (!pet.getIsCleanGL()) return
    speak('12_elf_encourage')
    this.qlSke.visible = false
    showOnce(this.ql2Ske, 'spirit_happy_come_on')
    this.ql2Ske.addStopEvent(this, this.comeBack)
  }

  /**
   * Called when the glad clip stops and also when a wash begins; a second call changes nothing.
   */
  private readonly comeBack = () => {
    this.ql2Ske.visible = false
    this.qlSke.visible = true
  }
}
