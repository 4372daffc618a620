import type { NodesOf } from '../../../../../core/layout/layout'
import type { Node } from '../../../../../engine/node'
import type { Pointing } from '../../../../../engine/pointer/pointing'
import { stage } from '../../../../../engine/stage'
import { stopTweens, tween } from '../../../../../engine/tween'
import { keepFitting } from '../../../../../runtime/keep_fitting'
import type { publicWnd as layout } from '../../../../../ui/mini_game/qlSprite/care/publicWnd'
import { click } from '../click'
import { showOnce } from './Actor'

const FOLD = 200

type Nodes = Pick<
  NodesOf<typeof layout>,
  'boxBtn' | 'btnShow' | 'btnHide' | 'clickSke' | 'main' | 'eat' | 'clean' | 'sleep'
>

/** The doors to the pet's rooms: a box that folds into the corner of the stage. */
export class ButtonBox {
  /** On the map a tap anywhere folds the box; in the other rooms it only leaves a ripple. */
  private isAtHome: boolean | undefined

  constructor(private readonly nodes: Nodes & Node) {
    const { btnShow, btnHide } = nodes
    const turn = (fold: () => void) => (event: Pointing) => {
      event.stop()
      click()
      fold()
    }
    btnShow.on(
      'click',
      nodes,
      turn(() => this.showButton()),
    )
    btnHide.on(
      'click',
      nodes,
      turn(() => this.hideButton()),
    )
    stage.on('click', nodes, (event) => this.tapped(event))
    keepFitting(nodes, () => this.fit())
  }

  /** The doors to all other rooms stand above each other. */
  attach(isAtHome: boolean, page: string) {
    const { sleep, clean, eat, main } = this.nodes
    this.isAtHome = isAtHome
    const doors = { sleepMode: sleep, cleanMode: clean, eatMode: eat, mainSprite: main }
    let bottom = sleep.bottom!
    const step = clean.bottom! - bottom
    for (const [room, door] of Object.entries(doors)) {
      door.visible = !page.startsWith(room)
      door.bottom = bottom
      if (door.visible) bottom += step
    }
  }

  /** Unfolds it, if it isn't. */
  showButton() {
    const { boxBtn } = this.nodes
    if (boxBtn.visible && this.nodes.btnHide.visible) return
    boxBtn.visible = true
    this.turn(true, 1)
  }

  /** Folds it. */
  hideButton() {
    this.turn(false, 0)
  }

  /** Folds it at once. */
  initBoxBtn() {
    const { boxBtn, btnShow, btnHide } = this.nodes
    stopTweens(boxBtn)
    btnHide.visible = boxBtn.visible = false
    btnShow.visible = true
    boxBtn.alpha = 0
    boxBtn.scale(0)
  }

  private turn(isOpen: boolean, to: number) {
    const { boxBtn, btnShow, btnHide } = this.nodes
    btnShow.visible = !isOpen
    btnHide.visible = isOpen
    btnShow.mouseEnabled = btnHide.mouseEnabled = false
    stopTweens(boxBtn)
    const done = () => {
      boxBtn.visible = isOpen
      btnShow.mouseEnabled = btnHide.mouseEnabled = true
    }
    tween<Node>(boxBtn, { alpha: to, scaleX: to, scaleY: to }, FOLD, { done })
  }

  private tapped({ x, y, target }: Pointing) {
    const { btnHide, clickSke, parent } = this.nodes
    // Other pages may lie above this one.
    if (!btnHide.visible || this.isAtHome === undefined || !isWithin(parent, target)) return
    // Who taps a button beside the doors wants to find them again.
    if (this.isAtHome) return isWithin(this.nodes, target) ? undefined : this.hideButton()
    const place = this.nodes.fromStage(x, y)
    clickSke.pos(place.x, place.y)
    showOnce(clickSke, 'click')
  }

  /** Its anchor is the point into which it folds. */
  private fit() {
    const { boxBtn } = this.nodes
    boxBtn.size(stage.width, stage.height)
    boxBtn.pos(stage.width * boxBtn.anchorX, stage.height * boxBtn.anchorY)
  }
}

const isWithin = (page: Node | null, node: Node | null): boolean =>
  !!node && (node === page || isWithin(page, node.parent))
