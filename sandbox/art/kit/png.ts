import { promisify } from 'node:util'
import { crc32, deflate } from 'node:zlib'

/** What the renderer drew: red, green, blue and alpha of each pixel, the colours multiplied by the alpha. */
export interface Drawn {
  pixels: Buffer
  width: number
  height: number
}

/** The drawing as a PNG. Its rows are stored as they are: that packs even colours far better than any filter. */
export async function asPng({ pixels, width, height }: Drawn): Promise<Buffer> {
  const row = width * 4
  const rows = Buffer.alloc((row + 1) * height)
  for (let y = 0; y < height; y++) {
    const from = y * (row + 1) + 1
    pixels.copy(rows, from, y * row, (y + 1) * row)
    for (let at = from; at < from + row; at += 4) {
      const alpha = rows[at + 3]
      if (alpha && alpha < 255) for (let i = at; i < at + 3; i++) rows[i] = Math.round((rows[i] * 255) / alpha)
    }
  }
  const head = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 6, 0, 0, 0])
  head.writeUInt32BE(width, 0)
  head.writeUInt32BE(height, 4)
  const data = await promisify<Buffer, object, Buffer>(deflate)(rows, { level: 9 })
  const signature = Buffer.from('\x89PNG\r\n\x1a\n', 'latin1')
  return Buffer.concat([signature, chunk('IHDR', head), chunk('IDAT', data), chunk('IEND', Buffer.alloc(0))])
}

function chunk(name: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name), data])
  const ends = Buffer.alloc(8)
  ends.writeUInt32BE(data.length, 0)
  ends.writeUInt32BE(crc32(body), 4)
  return Buffer.concat([ends.subarray(0, 4), body, ends.subarray(4)])
}
