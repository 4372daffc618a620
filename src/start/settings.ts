import { type ServerSettings, setServers } from '../common/servers'
import { settings } from '../common/settings'

/** What a deployment may say; what it leaves out stays as it is in the code. */
type PageSettings = Partial<typeof settings> & { servers?: Partial<ServerSettings> }

/**
 * Takes the deployment's settings out of the page, before anything is asked for:
 * `<script type="application/json" id="settings">{ "puzzleKey": "…", "servers": { "main": "https://…" } }</script>`
 */
export function readSettings(page: Pick<Document, 'getElementById'> = document) {
  const text = page.getElementById('settings')?.textContent
  if (!text) return
  const { servers, ...more }: PageSettings = JSON.parse(text)
  setServers(servers ?? {})
  Object.assign(settings, more)
}
