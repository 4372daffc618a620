import { clock } from '../../clock/clock'
import { E_ENGINE_VERSION_MAJOR } from '../config/marvoly'
import type { IHostEngine } from '../engine'
import { terrok } from '../terrok'
import { E_RESOLUTION_TYPE, type E_UI_TYPE, type ParamReqOpenUI } from '../ui/open_request'
import { FakeEngine } from './fake_engine'
import { FakeHost } from './fake_host'

/** Starts the framework afresh. A host from an earlier start still has what was stored. */
export async function start<E extends IHostEngine = FakeEngine>({
  host,
  engine,
  signIn,
}: {
  host?: FakeHost
  engine?: E
  signIn?: () => Promise<void>
} = {}) {
  terrok.destroy()
  // So that no tap counts as a repetition of the last test's.
  clock.advance(1000)
  const running = host ?? new FakeHost()
  const drawing = engine ?? new FakeEngine()
  const { recover } = await terrok.init({
    engine: drawing,
    resolution: E_RESOLUTION_TYPE.RATIO_PAD,
    engineMajorVersion: E_ENGINE_VERSION_MAJOR.V2,
    signIn,
  })
  await settle()
  return { host: running, engine: drawing as E, recover }
}

/** Lets everything happen that needs no time. */
export async function settle() {
  for (let i = 0; i < 100; i++) await null
}

export function page(name: string, type: E_UI_TYPE, more: Partial<ParamReqOpenUI> = {}): ParamReqOpenUI {
  return { model: 'm', page: name, type, ...more }
}
