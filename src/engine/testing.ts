import { Texture } from 'pixi.js'
import { redraw } from './frame'
import { stage } from './stage'

/** For tests of what is seen: a stage whose pixels are the window's. */
export async function openTestStage() {
  await stage.open({ width: innerWidth, height: innerHeight })
}

const seen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!
let frames = -1

/** Colour of the stage at a point as "#rrggbb", or '' where nothing is drawn. Draws only what the stage itself would. */
export function pixel(x: number, y: number): string {
  const drawn = stage.frames
  stage.draw()
  if (frames !== stage.frames) {
    // A frame that somebody else drew can't be read any more.
    if (drawn === stage.frames) {
      redraw()
      stage.draw()
    }
    frames = stage.frames
    const { width, height } = stage.canvas
    Object.assign(seen.canvas, { width, height })
    seen.drawImage(stage.canvas, 0, 0)
  }
  const [r, g, b, a] = seen.getImageData(Math.floor(x), Math.floor(y), 1, 1).data
  return a < 8 ? '' : `#${[r, g, b].map((v) => v.toString(16).padStart(2, '0')).join('')}`
}

/**
 * Render passes of what `run` draws, which is one frame at most: how often it turns to another picture to draw into. On
 * tablets each costs as much as fetching and storing that picture.
 */
export function passesOf(run: () => void): number {
  const { gl } = stage.renderer
  const { bindFramebuffer, drawElements, clear } = gl
  let passes = 0
  let bound: WebGLFramebuffer | null = null
  let last: WebGLFramebuffer | null | undefined
  const draws = <A extends unknown[]>(call: (...args: A) => void) =>
    function (this: WebGLRenderingContext, ...args: A) {
      if (last !== bound) passes++
      last = bound
      call.apply(this, args)
    }
  gl.drawElements = draws(drawElements)
  gl.clear = draws(clear)
  gl.bindFramebuffer = (target, buffer) => {
    bound = buffer
    bindFramebuffer.call(gl, target, buffer)
  }
  run()
  Object.assign(gl, { bindFramebuffer, drawElements, clear })
  return passes
}

/** The stage as a picture file, to look at. */
export function screenshot(): string {
  pixel(0, 0)
  return seen.canvas.toDataURL()
}

/** A picture of coloured rectangles. */
export function paint(
  width: number,
  height: number,
  ...spots: [color: string, x: number, y: number, w: number, h: number][]
) {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  for (const [color, ...place] of spots) {
    context.fillStyle = color
    context.fillRect(...place)
  }
  return canvas
}

/** What `paint` draws, as a texture. */
export function painted(...of: Parameters<typeof paint>): Texture {
  return Texture.from(paint(...of).transferToImageBitmap(), true)
}
