import { Resvg } from '@resvg/resvg-js'
import { type Picture, svg } from './picture.ts'

/** Along which axes a picture would bend something round when it is stretched between these borders. */
export function bent(picture: Picture, [top, right, bottom, left]: number[]): ('across' | 'down')[] {
  const { width, height, pixels } = new Resvg(svg(picture), { font: { loadSystemFonts: false } }).render()
  const pixel = (x: number, y: number) => pixels.subarray((y * width + x) * 4, (y * width + x + 1) * 4)
  /** A shadow may fade a little. */
  const differ = (a: Buffer, b: Buffer) => a.some((part, i) => Math.abs(part - b[i]) > 5)
  const rows = Array.from({ length: height }, (_, y) => differ(pixel(left, y), pixel(width - right - 1, y)))
  const columns = Array.from({ length: width }, (_, x) => differ(pixel(x, top), pixel(x, height - bottom - 1)))
  return [
    ...(left && right && rows.includes(true) ? ['across' as const] : []),
    ...(top && bottom && columns.includes(true) ? ['down' as const] : []),
  ]
}
