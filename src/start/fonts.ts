import { clock } from '../clock/clock'
import { requestFont } from '../engine/loader/files'
import { loader } from '../engine/loader/loader'
import { isMissing, NoFile } from '../engine/loader/request'
import { fonts } from '../engine/text/fonts'

/** The client's fonts by the names that texts use. Labels draw themselves again when one arrives. */
const FILES = { HuaKang: 'fonts/HuaKang.ttf', HuaKangw9: 'fonts/HuaKangw9.ttf' }

/** Letters, digits, × ÷ and a password's dots that a beginner reads easily; the display fonts' own are too playful. */
const LATIN = { name: 'Fredoka', file: 'fonts/Fredoka.woff2', range: 'U+20-7E,U+D7,U+F7,U+2022' }

/**
 * Chinese letters that the others may lack, as names have them, in files by the first digit of their code: only who meets
 * one waits for it.
 */
const RARE = [...'456789'].map((digit) => ({
  name: 'Rare',
  file: `fonts/rare${digit}.woff2`,
  range: `U+${digit}000-${digit}FFF`,
}))

/** Ms until a font that got lost on its way is asked for again. */
const PAUSE = 60_000

/** Says which families a text is drawn in, before any font is here. */
export function nameFonts() {
  for (const name in FILES) fonts.families[name] = `"${LATIN.name}","${name}","HuaKang","${RARE[0].name}"`
  fonts.lastResort = fonts.families.HuaKang
}

/** Loads the fonts one after the other; nothing waits for them. `told` hears of each whether it came. */
export async function loadFonts(address: (path: string) => string, told?: (path: string, loaded: boolean) => void) {
  const load = async (name: string, path: string, range?: string) => {
    const failure = await requestFont(address(path), name, range).then(
      () => undefined,
      (error) => error,
    )
    told?.(path, !failure)
    // The client may be open for days, and the network lost for a moment.
    if (failure instanceof NoFile && !isMissing(failure)) clock.once(PAUSE, FILES, () => load(name, path, range))
  }
  await load(LATIN.name, LATIN.file, LATIN.range)
  // These are large: on a slow line the first page would wait for them.
  await loader.idle()
  for (const [name, path] of Object.entries(FILES)) await load(name, path)
  for (const { name, file, range } of RARE) fonts.offer(name, address(file), range).catch(() => load(name, file, range))
}
