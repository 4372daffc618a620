import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

/** The Chromium to test with: the setting `CHROMIUM`, else the first on the path. Without a window it takes least. */
export function chromiumPath() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  for (const folder of (process.env.PATH ?? '').split(delimiter))
    for (const name of ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'])
      if (existsSync(join(folder, name))) return join(folder, name)
}
