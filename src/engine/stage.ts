import { Container, TexturePool, Ticker, WebGLRenderer } from 'pixi.js'
import { clock } from '../clock/clock'
import { changed } from './changes'
import { frame, redraw } from './frame'
import { Node } from './node'
import { Pointer } from './pointer/pointer'
import { keepRoom, makeRoomFor } from './video_memory'

/** A stage of fixed width, whose height follows the window's shape. */
export interface StageDesign {
  width: number
  height: number
}

/**
 * The root of all that is shown. It keeps its design width, fills the window, and draws only when something that can
 * be seen has changed. Pointer events that nothing else takes end here.
 */
export class Stage extends Node {
  /** Holds the canvas and what lies over it (text fields, videos), in window pixels. */
  surface!: HTMLElement
  canvas!: HTMLCanvasElement
  renderer!: WebGLRenderer
  /** The size it was designed for; `height` is the true one. */
  design: StageDesign = { width: 1920, height: 1000 }
  /** Frames drawn so far. */
  frames = 0
  /** Window pixels to one of its own. */
  zoom = 1
  /** Whether a window that stands upright shows the stage turned by 90 degrees. */
  turned = false
  /** The finger or mouse on it. */
  readonly pointer = new Pointer(this)
  /** A text field has the keyboard. On a phone that makes the window lower, and the stage must not shrink for it. */
  typing = false
  private filled = 0
  private host!: HTMLElement
  private readonly root = new Container({ isRenderGroup: true })
  private collected = 0

  /** Starts drawing into an element of the page, which it fills. */
  async open(design: StageDesign, host: HTMLElement = document.body) {
    this.design = design
    this.host = host
    this.surface = document.createElement('div')
    this.surface.style.cssText = 'position:absolute;left:0;top:0;overflow:hidden;transform-origin:0 0'
    host.append(this.surface)
    this.renderer = new WebGLRenderer()
    await this.renderer.init({
      width: design.width,
      height: design.height,
      backgroundAlpha: 0,
      antialias: false,
      skipExtensionImports: true,
    })
    // The renderer's own ticker would ask for frames for ever; it is only needed to collect what it no longer uses.
    Ticker.system.autoStart = false
    Ticker.system.stop()
    // What is gone leaves empty places in the renderer's list of textures, which each frame reads. By itself it removes them
    // only when there are 10,000, after an hour's play.
    const { _managedTextures } = this.renderer.texture as unknown as { _managedTextures: object }
    this.renderer.gc.addCollection(_managedTextures, 'items', 'hash')
    this.canvas = this.renderer.canvas
    this.canvas.style.cssText = 'position:absolute;left:0;top:0;width:100%;height:100%;touch-action:none'
    this.surface.append(this.canvas)
    this.root.addChild(this.view)
    this.onStage = true
    this.fill()
    addEventListener('resize', this.fill)
    this.pointer.open()
    this.canvas.addEventListener('webglcontextrestored', () => {
      // The renderer itself forgets what 16 texture units held; some devices have more.
      this.renderer.texture.resetState()
      redraw()
    })
    clock.afterTick = this.draw
  }

  /** Stops drawing and lets go of the page; for tests. */
  close() {
    removeEventListener('resize', this.fill)
    this.pointer.close()
    clock.afterTick = undefined
    this.removeChildren(true)
    this.surface.remove()
    this.renderer.destroy()
  }

  /** Lets go of the textures that wait for the next text or mask: after a large page they would fill the memory. */
  releaseSpares() {
    TexturePool.clear()
  }

  /** A point of the window on the stage. */
  pointAt(clientX: number, clientY: number): { x: number; y: number } {
    const box = this.host.getBoundingClientRect()
    if (this.turned) return { x: (clientY - box.top) / this.zoom, y: (box.right - clientX) / this.zoom }
    return { x: (clientX - box.left) / this.zoom, y: (clientY - box.top) / this.zoom }
  }

  /** Where a point of the stage lies in the window. */
  windowPoint(x: number, y: number): { x: number; y: number } {
    const box = this.host.getBoundingClientRect()
    if (this.turned) return { x: box.right - y * this.zoom, y: box.top + x * this.zoom }
    return { x: box.left + x * this.zoom, y: box.top + y * this.zoom }
  }

  /** Takes the size of its host; an upright window shows it lying on its side. */
  readonly fill = () => {
    const { clientWidth, clientHeight } = this.host
    if (!clientWidth || !clientHeight || (this.typing && clientWidth === this.filled)) return
    this.filled = clientWidth
    this.turned = clientHeight > clientWidth
    const [long, short] = this.turned ? [clientHeight, clientWidth] : [clientWidth, clientHeight]
    this.surface.style.width = `${long}px`
    this.surface.style.height = `${short}px`
    this.surface.style.transform = this.turned ? `translateX(${clientWidth}px) rotate(90deg)` : ''
    const { width } = this.design
    this.zoom = long / width
    // Text is sharp only at the renderer's own resolution, so that changes and not a scale.
    this.renderer.resize(width, short / this.zoom, this.zoom * Math.min(devicePixelRatio, 2))
    this.canvas.style.width = this.canvas.style.height = '100%'
    this.size(width, short / this.zoom)
    redraw()
  }

  /** Draws now if anything has changed. */
  readonly draw = () => {
    // Four times a minute would do; each second is cheap and keeps memory low on small devices.
    if (clock.time - this.collected > 1000) {
      this.collected = clock.time
      Ticker.system.update(performance.now())
    }
    this.skipCovered()
    if (!frame.wanted && !(this.root.renderGroup && changed(this.root.renderGroup))) return
    frame.wanted = false
    this.frames++
    makeRoomFor(this.root, this.renderer)
    this.renderer.render(this.root)
    keepRoom(this.renderer)
  }

  /** Pages lie on layers, which are the stage's children. */
  private skipCovered() {
    let isCovered = false
    for (let i = this.drawn.length - 1; i >= 0; i--) {
      const layer = this.drawn[i]
      for (let j = layer.drawn.length - 1; j >= 0; j--) {
        const page = layer.drawn[j]
        if (page.view.renderable === isCovered) page.view.renderable = !isCovered
        isCovered ||= page.coversStage && page.visible && layer.visible
      }
    }
  }
}

/** The one stage. */
export const stage = new Stage()
