/*
 * Rebuilds a TrueType font without the outlines of unwanted Chinese letters and packs it as WOFF.
 * `fontWith` splits the file into tables, reads letters and glyphs from `cmap`, and hands new
 * `cmap`, `glyf`, `loca` and `post` tables with the remaining ones to `woff`. Glyph numbers stay
 * the same, so tables that refer to glyphs by number need no change.
 */
import { promisify } from 'node:util'
import { deflate } from 'node:zlib'

const CHINESE = /[\u3400-\u9fff]/

/** The TrueType font with all its signs, but only those Chinese letters that are wanted, packed for browsers (WOFF). */
export function fontWith(font: Buffer, wants: (letter: string) => boolean): Promise<Buffer> {
  const tables = tablesOf(font)
  const glyphs = [...glyphsOf(tables.get('cmap')!)]
  const isOut = ([code]: number[]) => CHINESE.test(String.fromCharCode(code)) && !wants(String.fromCharCode(code))
  const out = new Set(glyphs.filter(isOut).map(([, glyph]) => glyph))

  // Each glyph keeps its number; those that are out have no outline any more.
  const places = tables.get('loca')!
  const outlines: Buffer[] = []
  const loca = Buffer.alloc(places.length)
  let at = 0
  for (let glyph = 0; glyph < places.length / 4 - 1; glyph++) {
    if (!out.has(glyph)) {
      const outline = tables.get('glyf')!.subarray(places.readUInt32BE(glyph * 4), places.readUInt32BE(glyph * 4 + 4))
      outlines.push(outline)
      at += outline.length
    }
    // Written for glyphs that are out, too: their start and end are then equal, which means an
    // empty glyph. The first entry stays 0 from `alloc`.
    loca.writeUInt32BE(at, glyph * 4 + 4)
  }
  const cmap = cmapOf(glyphs.filter(([, glyph]) => !out.has(glyph)))
  // Without the glyphs' names and the forms for upright lines.
  const post = Buffer.from(tables.get('post')!.subarray(0, 32))
  // This version of the table carries no names, so the 32 bytes of its header are enough.
  post.writeUInt32BE(0x30000, 0)
  tables.delete('GSUB')
  return woff(new Map([...tables, ['cmap', cmap], ['glyf', Buffer.concat(outlines)], ['loca', loca], ['post', post]]))
}

function tablesOf(font: Buffer): Map<string, Buffer> {
  const entries = Array.from({ length: font.readUInt16BE(4) }, (_, i) => font.subarray(12 + i * 16, 28 + i * 16))
  return new Map(
    entries.map((entry) => {
      const from = entry.readUInt32BE(8)
      return [entry.toString('latin1', 0, 4), font.subarray(from, from + entry.readUInt32BE(12))]
    }),
  )
}

/** Letters and their glyphs. */
function* glyphsOf(cmap: Buffer): Generator<[code: number, glyph: number]> {
  const ranges = cmap.subarray(cmap.readUInt32BE(8))
  const size = ranges.readUInt16BE(6)
  for (let at = 14; at < 14 + size; at += 2) {
    // Four lists of `size` bytes follow one another, with two spare bytes after the first, which
    // `i && 2` skips.
    const [last, first, shift, list] = [0, 1, 2, 3].map((i) => ranges.readUInt16BE(at + size * i + (i && 2)))
    for (let code = first; code <= last && code < 0xffff; code++) {
      // The offset in `list` counts from the place where it is itself stored.
      const listed = list ? ranges.readUInt16BE(at + size * 3 + 2 + list + (code - first) * 2) : code
      yield [code, (listed + shift) & 0xffff]
    }
  }
}

/** Each letter is a range of its own. */
function cmapOf(glyphs: [code: number, glyph: number][]): Buffer {
  const codes = [...glyphs.map(([code]) => code), 0xffff]
  // Shifts are added modulo 65536, so a negative difference wraps. The end mark 0xffff with a
  // shift of 1 gives glyph 0.
  const shifts = [...glyphs.map(([code, glyph]) => (glyph - code) & 0xffff), 1]
  const power = 2 ** Math.floor(Math.log2(codes.length))
  // For five codes the power is 4, which gives 10, 8, 2 and 2.
  const search = [codes.length * 2, power * 2, Math.log2(power), (codes.length - power) * 2]
  // Fits into its 16 bits up to 8189 codes, the end mark included.
  const length = 16 + codes.length * 8
  const ranges = [4, length, 0, ...search, ...codes, 0, ...codes, ...shifts, ...codes.map(() => 0)]
  return Buffer.concat([uint16(0, 1, 3, 1, 0, 12), uint16(...ranges)])
}

async function woff(tables: Map<string, Buffer>): Promise<Buffer> {
  const padded = (length: number) => Math.ceil(length / 4) * 4
  const entries: Buffer[] = []
  const bodies: Buffer[] = []
  let at = 44 + tables.size * 20
  let unpacked = 12 + tables.size * 16
  for (const [name, table] of [...tables].sort(([a], [b]) => (a < b ? -1 : 1))) {
    const whole = Buffer.concat([table, Buffer.alloc(padded(table.length) - table.length)])
    let sum = 0
    for (let i = 0; i < whole.length; i += 4) sum = (sum + whole.readUInt32BE(i)) >>> 0
    const small = await promisify<Buffer, object, Buffer>(deflate)(table, { level: 9 })
    // Equal lengths mark a table as not packed, so the packed form is taken only where it is
    // smaller.
    const body = small.length < table.length ? small : table
    entries.push(Buffer.from(name), uint32(at, body.length, table.length, sum))
    bodies.push(body, Buffer.alloc(padded(body.length) - body.length))
    at += padded(body.length)
    unpacked += whole.length
  }
  const head = [uint32(0x774f4646, 0x10000, at), uint16(tables.size, 0), uint32(unpacked, 0x10000, 0, 0, 0, 0, 0)]
  return Buffer.concat([...head, ...entries, ...bodies])
}

/**
 * Fonts have the high byte first; swapping gives that on a machine that stores the low byte first.
 */
const uint16 = (...numbers: number[]) => Buffer.from(Uint16Array.from(numbers).buffer).swap16()
const uint32 = (...numbers: number[]) => Buffer.from(Uint32Array.from(numbers).buffer).swap32()
