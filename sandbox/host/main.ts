/*
 * Sets up the shell, its bridge and two panels, then starts the client; the panel added last
 * stands higher, since `addPanel` inserts right below the device's.
 */
import '../../src/start/older_browsers'
import { HostBridge } from './bridge'
import { lifecyclePanel } from './lifecycle'
import { Shell } from './shell'
import './style.css'
import { switchesPanel } from './switches_panel'

declare global {
  interface Window {
    /** The host, for tests. */
    sandbox: HostBridge
  }
}

const shell = new Shell()
window.sandbox = new HostBridge(shell)
shell.addPanel(switchesPanel(() => shell.start()))
shell.addPanel(lifecyclePanel(window.sandbox))
shell.start()
