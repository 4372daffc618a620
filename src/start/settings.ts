import { type PartialServers, setServers } from '../common/servers'
import { settings } from '../common/settings'

/** What a deployment may say; what it leaves out stays as it is in the code. */
type PageSettings = Partial<typeof settings> & { servers?: PartialServers }

/**
 * Takes the deployment's settings out of the page, before anything is asked for:
 * `<script type="application/json" id="settings">{ "puzzleKey": "…", "servers": { "main": "https://…" } }</script>`
 */
export function readSettings(page: Pick<Document, 'getElementById'> = document) {
  const text = page.getElementById('settings')?.textContent
  if (!text) return
  const { servers, ...more } = parse(text)
  setServers(servers ?? {})
  Object.assign(settings, more)
}

/** A slip in them must not leave the page empty. */
function parse(text: string): PageSettings {
  try {
    return JSON.parse(text)
  } catch (error) {
    console.error('The settings in the page are no JSON, and were left out:', error)
    return {}
  }
}
