import { ETIME_CARD } from '../../../../../common/motion'
import type { SelectableObj } from '../../../../../component/script/SelectableObj'
import type { NodesOf } from '../../../../../core/layout/layout'
import type { Node } from '../../../../../engine/node'
import type { Image } from '../../../../../engine/nodes/image'
import { stage } from '../../../../../engine/stage'
import { stopTweens, tween } from '../../../../../engine/tween'
import type { qlInfo } from '../../../../../model/mini_game/qlSprite/qlInfo'
import type { BagEntry, PROP_TYPE } from '../../../../../model/mini_game/qlSprite/records'
import type { eatMode } from '../../../../../ui/mini_game/qlSprite/care/eatMode'
import { click } from '../click'
import type { Plate } from './Plate'

/** So far to the side a finger may slip and still tap. */
const TAP = 5
/** Back to its place. */
const RETURN = 500
/** Who drags a thing out of this part of the stage has lost it. */
const AREA = { left: 50, right: 150, top: 150, bottom: 100 }

type Nodes = Pick<NodesOf<typeof eatMode>, 'boxS' | 'selBox' | 'mList' | 'btnLeft' | 'btnRight' | 'dragImg' | 'imgBox'>

/** What a room does with the things of its tray. */
export interface Taker {
  /** The child taps a tab. */
  browses(): void
  /** Whether nothing can be taken now; the child hears why. */
  refuses(): boolean
  /** A thing is dragged over the room. */
  feels(item: BagEntry, x: number, y: number): void
  /** It is let go there, or at the room's edge: whether the pet has it now. */
  takes(item: BagEntry, x: number, y: number, isLost: boolean): boolean
  /** Nothing is held any more. */
  letsGo(): void
}

interface Held {
  item: BagEntry
  index: number
  /** Where the finger came down, and how far from the thing's middle. */
  from: Point
  grip: Point
  isDragged: boolean
  /** The finger has been where things can be dragged; the tray itself lies outside. */
  wasInside: boolean
}

interface Point {
  x: number
  y: number
}

/**
 * What the child has for the pet. A tap sends a thing to the plate, a finger can take it to the pet.
 *
 * What a place shows is what the server has counted, less what is on its way. So nothing is lost or doubled, whenever
 * an answer comes.
 */
export class PropTray {
  private mKnaspackData: readonly BagEntry[] = []
  private mSelType = 0
  /** What was taken last. */
  private mClickPropId: number | undefined
  private held: Held | undefined
  private flying: BagEntry | undefined
  /** The pet has them, and the server hasn't answered yet. */
  private readonly used: BagEntry[] = []

  constructor(
    private readonly page: Node & Nodes,
    private readonly pet: () => qlInfo,
    private readonly kind: PROP_TYPE,
    private readonly plate: Plate,
    private readonly taker: Taker,
    /** Ms that a tapped thing flies. */
    private readonly flight: number,
  ) {
    page.btnLeft.on('click', page, () => this.turn(-1))
    page.btnRight.on('click', page, () => this.turn(1))
    for (const tab of page.selBox.children as SelectableObj[]) tab.clickHanler = () => this.onSelClick(tab)
    // Empty places until it is known what the child has.
    page.mList.visible = false
    page.mList.onPointer(({ type, x, y }, index) => type === 'press' && this.onMouseDown(index, { x, y }))
  }

  get isEmpty(): boolean {
    return !this.mKnaspackData.length
  }

  /** Whether a finger holds something. */
  get isHolding(): boolean {
    return !!this.held
  }

  /** Shows what the child has. */
  initList() {
    const { plate } = this
    this.mKnaspackData = this.pet().getSubTypeList(this.kind, this.mSelType)
    // The server knows better than the plate.
    if (plate.item && !this.pet().getPropInfoByItemId(plate.item.rurireItemId!)) plate.empty()
    this.page.mList.visible = true
    this.page.mList.array = this.mKnaspackData.map((item) => {
      const left = this.left(item)
      return {
        heightLight: { visible: item.rurireItemId === this.mClickPropId },
        img: { skin: item.iconUrl ?? '', alpha: left ? 1 : 0.35 },
        count: `x${left}`,
      }
    })
  }

  /** The pet has something, until `settle` says that the server knows it. */
  use(item: BagEntry) {
    this.used.push(item)
    this.initList()
  }

  settle(item: BagEntry) {
    this.used.splice(this.used.indexOf(item), 1)
    if (!this.page.destroyed) this.initList()
  }

  /** The finger has had its time. */
  letGo() {
    if (this.held) this.onMouseUp()
  }

  /** So many of a thing are in its place. */
  private left(item: BagEntry): number {
    const { held, flying, plate, used } = this
    const away = [held?.isDragged ? held.item : undefined, flying, plate.item, ...used]
    return Math.max(0, (item.count ?? 0) - away.filter((one) => one?.rurireItemId === item.rurireItemId).length)
  }

  private turn(by: 1 | -1) {
    const { mList } = this.page
    click()
    const index = mList.startIndex + by
    if (index >= 0 && index <= Math.max(this.mKnaspackData.length - mList.repeatX, 0)) mList.tweenTo(index, ETIME_CARD)
  }

  private onSelClick({ cus1 }: SelectableObj) {
    click()
    this.taker.browses()
    if (cus1 === this.mSelType) return
    this.mSelType = cus1 as number
    this.initList()
    this.page.mList.scrollTo(0)
  }

  // A finger takes something

  private onMouseDown(index: number, from: Point) {
    const item = this.mKnaspackData[index]
    if (!item || this.held || this.flying || !this.left(item) || this.taker.refuses()) return
    const place = this.placeOf(index)
    const at = this.page.boxS.fromStage(from.x, from.y)
    const grip = { x: place.x - at.x, y: place.y - at.y }
    this.held = { item, index, from, grip, isDragged: false, wasInside: false }
    this.mClickPropId = item.rurireItemId
    this.show(item, place)
    tween<Image>(this.page.dragImg, { scaleX: 1.15, scaleY: 1.15 }, 100)
    this.initList()
    stage.pointer.on('move', this.page, this.onDragMove)
    stage.pointer.once('up', this.page, this.onMouseUp)
  }

  private readonly onDragMove = (x: number, y: number) => {
    const { held, page } = this
    if (!held) return
    const { grip } = held
    if (!held.isDragged) {
      held.isDragged = true
      // Above all else, wherever it goes.
      page.boxS.zOrder = 10
      this.initList()
    }
    const at = page.boxS.fromStage(x, y)
    page.dragImg.pos(at.x + grip.x, at.y + grip.y)
    this.taker.feels(held.item, x, y)
    const isInside = x >= AREA.left && x <= stage.width - AREA.right && y >= AREA.top && y <= stage.height - AREA.bottom
    if (isInside) held.wasInside = true
    else if (held.wasInside) this.end(true)
  }

  private readonly onMouseUp = (isCancelled = false) => this.end(false, isCancelled)

  private end(isLost: boolean, isCancelled = false) {
    const { held, page } = this
    if (!held) return
    const { x, y } = stage.pointer
    const { item, index, from, isDragged } = held
    stage.pointer.off('move', page, this.onDragMove)
    stage.pointer.off('up', page, this.onMouseUp)
    this.held = undefined
    if (isCancelled) this.resetDrag(index)
    else if (isDragged && this.taker.takes(item, x, y, isLost)) this.hide()
    // A small finger slips while it taps: as long as it is still on the thing, it meant that.
    else if (!isLost && (Math.abs(x - from.x) <= TAP || page.mList.getCell(index)?.isHit(x, y))) this.onClick(item)
    else this.resetDrag(index)
    this.taker.letsGo()
    this.initList()
  }

  /** Glides back. */
  private resetDrag(index: number) {
    const place = this.placeOf(index)
    tween<Image>(this.page.dragImg, { ...place, scaleX: 1, scaleY: 1 }, RETURN, { done: () => this.hide() })
  }

  /** Flies to the plate; what lay there goes back to its place. */
  private onClick(item: BagEntry) {
    const { page, plate, flight } = this
    this.flying = item
    if (plate.item) plate.empty()
    const { width, height } = plate.picture
    const middle = plate.picture.toStage(width / 2, height / 2)
    const done = () => {
      this.flying = undefined
      this.hide()
      this.plate.put(item)
      this.landed(item)
      this.initList()
    }
    page.pause(flight)
    tween<Image>(page.dragImg, { ...page.boxS.fromStage(middle.x, middle.y), scaleX: 1, scaleY: 1 }, flight, { done })
  }

  /** Set by the room: something lies on the plate. */
  landed: (item: BagEntry) => void = () => {}

  private show(item: BagEntry, place: Point) {
    const { dragImg } = this.page
    stopTweens(dragImg)
    dragImg.skin = item.iconUrl ?? ''
    dragImg.pos(place.x, place.y)
    dragImg.scale(1)
    dragImg.visible = true
  }

  private hide() {
    this.page.dragImg.visible = false
    this.page.boxS.zOrder = 0
  }

  /** The middle of a place's picture, where the dragged one is drawn. */
  private placeOf(index: number): Point {
    const { mList, boxS } = this.page
    const cell = mList.getCell(index)
    const middle = cell?.toStage(65, 60) ?? mList.toStage(mList.width / 2, 60)
    return boxS.fromStage(middle.x, middle.y)
  }
}
