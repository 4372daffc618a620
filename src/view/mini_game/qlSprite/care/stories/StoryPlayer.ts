import { clock } from '../../../../../clock/clock'
import { EVENT_QOS_VIOCE_VIS } from '../../../../../common/playground/game_events'
import { CDataStatistics } from '../../../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../../../core/analytics/event_keys'
import { EventNotice } from '../../../../../core/event/EventNotice'
import type { NodesOf } from '../../../../../core/layout/layout'
import { onShowTips } from '../../../../../core/tools/overlays'
import type { Node } from '../../../../../engine/node'
import type { Image } from '../../../../../engine/nodes/image'
import type { Playback } from '../../../../../engine/sound/playback'
import { sound } from '../../../../../engine/sound/sound'
import { chain, stopTweens } from '../../../../../engine/tween'
import { loading } from '../../../../../model/loading'
import type { qlInfo } from '../../../../../model/mini_game/qlSprite/qlInfo'
import type { Story } from '../../../../../model/mini_game/qlSprite/Stories'
import type { vioce_box } from '../../../../../ui/mini_game/qlSprite/care/vioce_box'

enum E_PLAY_TYPE {
  /** In their order. */
  SHUNXU = 1,
  /** The same one again and again. */
  DANQU = 2,
  /** As it comes. */
  SUIJI = 3,
}
const MODES = { [E_PLAY_TYPE.SHUNXU]: '顺序播放', [E_PLAY_TYPE.DANQU]: '单曲循环', [E_PLAY_TYPE.SUIJI]: '随机播放' }

const imgLenBig = 244
/** Degrees that the disc turns in a second. */
const TURN = 50

const art = (name: string) => `ql_sprite/voicebox/${name}.png`

/** Tells stories one after the other, and the server how long each was heard. */
export class StoryPlayer {
  /** What follows each other, and the one that was chosen. */
  arrList: readonly Story[] = []
  indexSel = -1
  /** The story that was begun last. */
  story: Story | undefined
  private playType = E_PLAY_TYPE.SHUNXU
  private soundMan: Playback | undefined
  /** What the server calls this play; 0 if it needn't hear of its end. */
  private playNowId = 0
  private timeOutNum = 0
  /** Counts the starts: answers to earlier ones mean nothing any more. */
  private starts = 0
  private readonly loaded = new Set<string>()

  constructor(
    private readonly page: Node & NodesOf<typeof vioce_box>,
    private readonly pet: () => qlInfo,
    /** Shows the stories anew: another one is told, or it stands still. */
    private readonly redraw: () => void,
  ) {
    const { btnRes, btnTop, btnDown, btnChange } = page
    btnRes.on('click', page, () => this.playOpenRes())
    btnTop.on('click', page, () => this.move(-1))
    btnDown.on('click', page, () => this.move(1))
    btnChange.on('click', page, () => this.playChange())
  }

  /** Whether it stands still: the child wants it so, or it couldn't be fetched. */
  isPaused = false

  /** Without stories there is nothing to press. */
  allow(isAllowed: boolean) {
    for (const button of [this.page.btnRes, this.page.btnTop, this.page.btnDown]) button.disabled = !isAllowed
  }

  /** Tells a story from its beginning. */
  start(index: number) {
    this.halt()
    this.begin(index)
  }

  /** The box closes. */
  end() {
    this.halt()
    this.starts++
    // The room stays, and shows whether something is told.
    EventNotice.instance().Emit(EVENT_QOS_VIOCE_VIS, false)
    for (const path of this.loaded) sound.free(path)
  }

  private playOpenRes() {
    if (this.indexSel < 0) return this.follow(1, -1)
    if (!this.soundMan || this.soundMan.destroyed) return this.start(this.indexSel)
    if (this.soundMan.stopped) this.soundMan.resume()
    else this.soundMan.pause()
    this.show(!this.soundMan.stopped)
  }

  /** The child wants the next one, or the one before. */
  private move(by: 1 | -1) {
    this.follow(by, Math.max(this.indexSel, 0))
  }

  private follow(by: 1 | -1, from: number) {
    const { arrList } = this
    if (!arrList.some(({ count }) => count)) return
    const count = arrList.length
    let index = from
    do
      index =
        this.playType === E_PLAY_TYPE.SUIJI ? Math.round(Math.random() * (count - 1)) : (index + by + count) % count
    while (!arrList[index].count)
    // Who goes on is done with this one, even before it could be heard.
    this.report()
    this.start(index)
  }

  private async begin(index: number) {
    const story = this.arrList[index]
    const { page } = this
    const mine = ++this.starts
    this.indexSel = index
    this.story = story
    this.playNowId = this.timeOutNum = 0
    story.played = true
    this.soundMan = undefined
    this.tick(0)
    this.show(true)
    clock.clear(page, this.tick)
    CDataStatistics.reqAddDoc({
      eventKey: EVENT_KEY.VIOCESTORYEVENT,
      reqObj: { storyID: story.id, storyName: story.itemName },
    })
    const isWanted = () => mine === this.starts
    await loading(this.fetch(story, isWanted), isWanted).catch(() => isWanted() && this.fail())
  }

  private async fetch(story: Story, isWanted: () => boolean) {
    const { page } = this
    const { respData } = await this.pet().reqViocePlay(Number(story.id))
    if (!isWanted()) return
    this.playNowId = respData.playId
    page.imgCdBg.skin = story.itemIconFileUrl ?? ''
    page.labSoundName.text = story.itemName
    const isThere = await sound.load(respData.voiceUrl)
    if (!isWanted()) return
    if (!isThere) throw new Error('故事没有声音')
    this.loaded.add(respData.voiceUrl)
    this.tell(respData.voiceUrl, story)
  }

  /** It can't be heard. The next one would perhaps fail as well, so the child chooses. */
  private fail() {
    this.playNowId = 0
    this.soundMan = undefined
    this.show(false)
    onShowTips('故事播放失败')
  }

  private tell(path: string, { voiceDuration = 0 }: Story) {
    const { page } = this
    this.soundMan = sound.playMusic(path, {
      times: 1,
      owner: page,
      done: (isHeard) => (isHeard ? this.soundEndFun1() : this.fail()),
    })
    page.fontAft.text = getFontValueBigTime(voiceDuration)
    this.show(true)
  }

  /** The story is over: the next one, or the same again. */
  private soundEndFun1() {
    this.report()
    this.soundMan = undefined
    if (this.playType === E_PLAY_TYPE.DANQU && this.indexSel >= 0) this.begin(this.indexSel)
    else this.follow(1, this.indexSel)
  }

  private halt() {
    if (this.soundMan) this.report()
    this.soundMan?.stop()
    this.soundMan = undefined
    clock.clear(this.page, this.tick)
  }

  /** Each play is told once. */
  private report() {
    if (this.playNowId) this.pet().reqViocePlayEnd(this.playNowId, this.timeOutNum)
    this.playNowId = 0
  }

  /** Lets the disc turn and the time run, or stand still. */
  private show(isTold: boolean) {
    const { page } = this
    this.isPaused = !isTold
    page.btnRes.childByName<Image>('sign')!.skin = art(isTold ? 'p2' : 'p1')
    if (isTold && this.soundMan) clock.loopTicks(1, page, this.tick)
    else clock.clear(page, this.tick)
    EventNotice.instance().Emit(EVENT_QOS_VIOCE_VIS, isTold)
    this.redraw()
  }

  private readonly tick = (ms: number) => {
    const { page } = this
    const { voiceDuration = 0 } = this.story ?? {}
    this.timeOutNum = Math.min(this.timeOutNum + ms / 1000, voiceDuration || Number.POSITIVE_INFINITY)
    page.imgCdBg.rotation += (ms / 1000) * TURN
    page.imgJIndu.width = voiceDuration ? (imgLenBig * this.timeOutNum) / voiceDuration : 0
    page.fontBef.text = getFontValueBigTime(this.timeOutNum)
  }

  /** Another way to go on; it counts from the next story on. */
  private playChange() {
    const { btnChange, boxChange, imgType, labType } = this.page
    this.playType = (this.playType % 3) + 1
    const skin = art(`z${this.playType}`)
    btnChange.childByName<Image>('sign')!.skin = imgType.skin = skin
    labType.text = MODES[this.playType]
    stopTweens(boxChange)
    boxChange.visible = true
    chain<Image>(boxChange, [
      [{ alpha: 1 }, 500],
      [{ alpha: 0.2 }, 1000, { delay: 800, done: () => (boxChange.visible = false) }],
    ])
  }
}

/** "01:05", of 65.4 seconds. */
function getFontValueBigTime(seconds: number): string {
  const whole = Math.round(seconds)
  return [Math.floor(whole / 60), whole % 60].map((part) => `${part}`.padStart(2, '0')).join(':')
}
