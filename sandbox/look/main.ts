import '../../src/start/older_browsers'
import { clock } from '../../src/clock/clock'
import { E_LOCAL_DATA } from '../../src/common/storage_keys'
import type { Variant } from '../../src/core/layout/layout'
import { setVariant } from '../../src/core/layout/page'
import { ofDevice } from '../../src/core/session/of_device'
import { updateIsOther, updateStage } from '../../src/core/tools/device'
import { stage } from '../../src/engine/stage'
import { pageClass, VARIANTS } from '../../src/start/build_page'
import { CEngineAdapter } from '../../src/start/engine_adapter'
import { loadFonts } from '../../src/start/fonts'
import { GameMain } from '../../src/start/GameMain'
import { openInspection } from '../../src/start/inspect'
import { predefinedPages } from '../../src/start/predefined_pages'
import { prepare } from '../../src/start/prepare'
import { E_ENGINE_VERSION_MAJOR } from '../../src/terrok/config/marvoly'
import { terrok } from '../../src/terrok/terrok'
import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../src/terrok/ui/open_request'
import { Velth } from '../../src/velth/velth'
import { cookieOf, newFamily } from '../service/family'

/** The rows of the longest phones: what fits there fits all of them. */
const LONG_PHONE = 860

/**
 * A window on one page: `/?page=home/home_enter&stage=pad&params={"…":…}`. `page=sheet` shows every control, and
 * `stage=small&rows=1200` is a tablet. A PC's stage follows the browser's window, unless it is told its rows.
 *
 * The page is opened as the client opens it, with the login that this browser keeps. `child=1` signs in the first child
 * of the family that everybody starts with.
 */
async function look() {
  const query = new URLSearchParams(location.search)
  const variant = (query.get('stage') ?? 'wide') as Variant
  if (!VARIANTS.includes(variant)) throw new Error(`There is no stage "${variant}", but ${VARIANTS.join(', ')}`)
  const design = variant === 'pad' ? { width: 2048, height: 1536 } : { width: 1920, height: 1000 }
  const rows = Number(query.get('rows')) || { wide: undefined, pad: design.height, small: LONG_PHONE }[variant]
  prepare()
  updateIsOther(variant !== 'pad', variant === 'small')
  updateStage(stage)
  setVariant(variant)
  await stage.open(design, frame(design.width, rows))
  loadFonts((path) => `/${path}`)
  openInspection({ terrok })
  clock.start()
  const [page, ...model] = (query.get('page') ?? '').split('/').reverse()
  if (page === 'sheet') return (await import('./sheet/sheet')).showSheet(query.get('part') ?? undefined)
  await Velth.init()
  const resolution = VARIANTS.indexOf(variant) as E_RESOLUTION_TYPE
  const engineMajorVersion = E_ENGINE_VERSION_MAJOR.V2
  await terrok.init({ engine: new CEngineAdapter(), resolution, engineMajorVersion })
  for (const page of predefinedPages()) terrok.addPreDefineUI(page)
  const child = newFamily().children[Number(query.get('child')) - 1]
  if (child) await ofDevice.disk.write(E_LOCAL_DATA.COOKIE_INFO, cookieOf(child))
  await new GameMain().restoreLogins()
  const params = JSON.parse(query.get('params') ?? '{}')
  const request = { model: model.reverse().join('.') || 'look', page, params, ...(await padOnly(page, variant)) }
  // Nothing lies behind the pages of this layer.
  await terrok.openUI({ ...request, type: E_UI_TYPE.TIPS }).catch((error) => {
    if (!(error instanceof TypeError)) throw error
    const given = JSON.stringify(params)
    throw new Error(`${page} can't begin with params=${given}: its setPageData says what it needs. ${error.message}`)
  })
}

/** Many games are laid out for pads alone; whoever opens them says so, and wide screens show their middle. */
async function padOnly(page: string, variant: Variant) {
  const kind = await pageClass(page)
  return kind && !kind.layout.has(variant) ? { resolution: E_RESOLUTION_TYPE.RATIO_PAD } : {}
}

/** An area of the screen's shape, as large as the window allows; without rows it is the window. */
function frame(width: number, height: number | undefined) {
  if (!height) return document.body
  const area = document.createElement('div')
  document.body.style.cssText = 'margin:0;height:100vh;display:grid;place-items:center;background:#36515b'
  area.style.cssText = `position:relative;aspect-ratio:${width}/${height};width:min(100vw,${(100 * width) / height}vh)`
  document.body.append(area)
  return area
}

function say(text: string) {
  const line = document.createElement('p')
  line.textContent = text
  line.style.cssText = 'position:absolute;color:#fff;font:24px sans-serif'
  document.body.append(line)
}

look().catch((error) => {
  console.error(error)
  say(String(error))
})
