import { renderAsync } from '@resvg/resvg-js'
import { kept } from './kept.ts'
import { asPng } from './png.ts'
import { fontFiles } from './words.ts'

/** A PNG of the SVG. */
export const render = (svg: string): Promise<Buffer> =>
  kept('pictures/#.png', svg, async () => asPng(await renderAsync(svg, { font: fonts(svg), logLevel: 'error' })))

/** Reading the Chinese font costs more than drawing a button, so it is only read for words. */
const fonts = (svg: string) => ({
  loadSystemFonts: false,
  fontFiles: [
    ...(svg.includes('Fredoka') ? [fontFiles.latin] : []),
    ...(svg.includes('KuaiLe') ? [fontFiles.chinese] : []),
  ],
})
