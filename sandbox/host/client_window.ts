import type { HostClasses, HostObject } from '../../src/velth/device_native'
import type { ClientMessage, HostMessage } from '../../src/velth/envelope'
import { loadBus } from '../../src/velth/mp'

type ClientWindow = Window & { hostClasses?: HostClasses; velth?: { native: { nativeCallJS(message: string): void } } }

/** Hands a message of the host to the client. */
export type Send = (message: HostMessage) => void

const shell = window as Parameters<typeof loadBus>[0] &
  Window & {
    /** The client's page calls this before its own scripts run. */
    lendHostClasses?(client: ClientWindow): void
  }

/**
 * Offers the client's window what a system's host offers there: a bus between windows in the PC shell, and the host
 * app's classes on phones and pads.
 */
export function connectClient(
  frame: HTMLIFrameElement,
  platform: string,
  hear: (message: ClientMessage) => void,
): Send {
  delete shell.MP
  delete shell.MPBUS
  delete shell.lendHostClasses
  return platform === 'win' || platform === 'mac' ? joinBus(hear) : lendClasses(frame, platform, hear)
}

function joinBus(hear: (message: ClientMessage) => void): Send {
  const bus = loadBus(shell)
  bus.on('msgH5', (message) => hear(copy(message as ClientMessage)))
  return (message) => bus.send('msgNative', copy(message))
}

function lendClasses(frame: HTMLIFrameElement, platform: string, hear: (message: ClientMessage) => void): Send {
  const className = platform === 'iOS' ? 'h5_game' : 'com.qolo.js.JSCommonAPI'
  const takes = platform === 'iOS' ? 'msgH5:' : 'msgH5'
  const host: HostObject = {
    call(method, text) {
      if (method !== takes) throw new Error(`${className} has no ${method}`)
      hear(JSON.parse(text))
    },
  }
  shell.lendHostClasses = (client) => {
    client.hostClasses = {
      os: platform === 'iOS' ? 'iOS' : 'Android',
      find: (name) => (name === className ? { ...host, create: () => host } : undefined),
    }
  }
  return (message) => (frame.contentWindow as ClientWindow).velth?.native.nativeCallJS(JSON.stringify(message))
}

/** Windows of one origin could share objects; two apps can't. */
const copy = <T>(message: T): T => JSON.parse(JSON.stringify(message))
