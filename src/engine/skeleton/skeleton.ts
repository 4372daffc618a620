import { Container } from 'pixi.js'
import { textures } from '../loader/textures'
import { Node } from '../node'
import type { Clip } from './figure'
import { follow, unfollow } from './moving'
import { Playhead } from './playhead'
import { Puppet } from './puppet'
import type { Template } from './template'

interface Request {
  clip: string | number
  loop: boolean
  start: number
  end: number
}

/**
 * A figure that plays the clips of its file. Its own (0, 0) is the figure's, about which it scales and mirrors.
 *
 * Each play raises `stopped` once, at its end or by `stop`, and never because another clip began, another file came or
 * the skeleton was destroyed. Clips go on while it is hidden or off the stage, so that nobody waits for an end in vain.
 */
export class Skeleton extends Node {
  /** Without a size or touch areas, it is tapped where it is drawn. */
  override readonly drawnShape = true
  private readonly body = new Container()
  private readonly head = new Playhead(() => this.halted())
  private puppet: Puppet | undefined
  private request: Request | undefined
  /** The request waits for the file. */
  private waiting = false
  private current: Clip | undefined
  private worn = ''

  constructor(readonly template: Template) {
    super()
    this.view.addChild(this.body)
    this.backing = 1
    template.on('loaded', this, this.build)
    template.on('failed', this, this.begin)
    if (template.loaded) this.build()
  }

  /**
   * Plays a clip, by name or index, or the part of it between two times in ms; `end` 0 is the clip's end. A clip that
   * is running begins again, unless `force` is false. Before the file has loaded, the latest request waits for it.
   */
  play(clip: string | number, loop = false, force = true, start = 0, end = 0) {
    if (this.destroyed || (!force && this.playing && this.nameOf(clip) === this.clipName)) return
    this.request = { clip, loop, start, end }
    this.waiting = true
    this.begin()
  }

  /** Holds the pose, and raises `stopped` if a clip was running. */
  stop() {
    if (!this.playing) return
    this.head.stop(this.waiting ? this.request?.start : undefined)
    this.waiting = false
    this.halted()
  }

  /** Shows a clip's first pose and stands still. Raises nothing. */
  show(clip: string | number) {
    if (this.destroyed) return
    this.request = { clip, loop: false, start: 0, end: 0 }
    this.waiting = false
    this.head.stop(0)
    this.take()
    this.pose()
    this.heed()
  }

  /** Whether a clip is running, or waits for the file. */
  get playing(): boolean {
    return this.waiting || this.head.running
  }

  /** The clip that was asked for last; stays after its end. */
  get clipName(): string {
    return this.request ? this.nameOf(this.request.clip) : ''
  }

  /** Whether that clip was to run over and over. */
  get loop(): boolean {
    return !!this.request?.loop
  }

  /** Name of the pictures that it shows, at first those of the file's first skin. One that the file lacks is ignored. */
  get skin(): string {
    return this.worn
  }
  set skin(name: string) {
    const index = this.template.skinIndex(name)
    if (this.puppet && index < 0) return
    this.worn = name
    this.puppet?.wear(index)
  }

  /** Called by the engine before each frame while a clip runs. */
  move() {
    for (let node: Node | null = this; node; node = node.parent) if (!node.visible) return
    this.pose()
  }

  protected override enterStage() {
    super.enterStage()
    this.heed()
  }

  protected override leaveStage() {
    super.leaveStage()
    this.heed()
  }

  protected override releaseHeld() {
    this.head.destroy()
    unfollow(this)
    this.template.offOwner(this)
    this.clear()
    this.body.destroy()
  }

  /** The file has come, the first or another one. */
  private build() {
    const { figure } = this.template
    if (!figure) return
    for (const texture of figure.textures) textures.hold(texture)
    this.clear()
    this.puppet = new Puppet(figure, this.body)
    const skin = Math.max(0, this.template.skinIndex(this.worn))
    this.worn = this.template.skinNames[skin] ?? ''
    this.puppet.wear(skin)
    if (this.head.running) this.waiting = true
    if (this.waiting) return this.begin()
    this.take()
    this.pose()
  }

  private clear() {
    if (!this.puppet) return
    for (const texture of this.puppet.figure.textures) textures.drop(texture)
    for (const view of this.body.removeChildren()) view.destroy({ children: true })
    this.puppet = this.current = undefined
  }

  /** Carries out the request. Without a file it ends at once, or never if it was to loop. */
  private begin() {
    if (!this.waiting || !this.request || !(this.puppet || this.template.failed)) return
    this.waiting = false
    const { loop, start, end } = this.request
    const length = this.take()
    this.head.start(start, Math.min(end || length, length), loop)
    this.pose()
    this.heed()
  }

  /** Changes to the clip that was asked for, and tells how long it is. */
  private take(): number {
    const { puppet, request } = this
    if (!puppet || !request) return 0
    const name = this.nameOf(request.clip)
    const next = puppet.figure.clips.find((clip) => clip.name === name)
    if (!next) tellMissing(this.template.path, `${request.clip}`)
    if (this.current && this.current !== next) puppet.rest(this.current)
    this.current = next
    return next?.length ?? 0
  }

  private pose() {
    if (this.current) this.puppet?.pose(this.current, this.head.time)
  }

  private halted() {
    this.pose()
    this.heed()
    this.event('stopped')
  }

  /** Takes part in the frames only while there is something to see. */
  private heed() {
    if (this.onStage && this.head.running) follow(this)
    else unfollow(this)
  }

  private nameOf(clip: string | number): string {
    return typeof clip === 'string' ? clip : (this.template.clipNames[clip] ?? '')
  }
}

const told = new Set<string>()

/** Says so once for each clip: a page may ask for it in every round of an idle. */
function tellMissing(path: string, clip: string) {
  const message = `The skeleton ${path} has no clip "${clip}"`
  if (told.has(message)) return
  told.add(message)
  console.error(message)
}
