import { createHash } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { renderAsync } from '@resvg/resvg-js'
import { asPng } from './png.ts'
import { fontFiles } from './words.ts'

const cache = join(process.cwd(), '.cache/pictures')
const running = new Map<string, Promise<Buffer>>()

/** A PNG of the SVG. It is kept on disk under the SVG's digest, so a changed recipe never meets an old picture. */
export function render(svg: string): Promise<Buffer> {
  const key = createHash('sha1').update(svg).digest('hex')
  let png = running.get(key)
  if (!png) {
    png = fromDiskOrNew(join(cache, `${key}.png`), svg).finally(() => running.delete(key))
    running.set(key, png)
  }
  return png
}

async function fromDiskOrNew(file: string, svg: string): Promise<Buffer> {
  const kept = await readFile(file).catch(() => undefined)
  if (kept) return kept
  const png = await asPng(await renderAsync(svg, { font: fonts(svg), logLevel: 'error' }))
  // Written aside first: another process may be reading the same file.
  await mkdir(cache, { recursive: true })
  await writeFile(`${file}.${process.pid}`, png)
  await rename(`${file}.${process.pid}`, file)
  return png
}

/** Reading the Chinese font costs more than drawing a button, so it is only read for words. */
const fonts = (svg: string) => ({
  loadSystemFonts: false,
  fontFiles: [
    ...(svg.includes('Fredoka') ? [fontFiles.latin] : []),
    ...(svg.includes('KuaiLe') ? [fontFiles.chinese] : []),
  ],
})
