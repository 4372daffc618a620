/*
 * Builds a section of buttons that play out what can happen to the host app around the client. The
 * rows of the table go to `host.send` as they stand, with or without data. The last three buttons
 * act on the bridge itself instead: one restarts the app, one sets a flag, and one tells the
 * service something before it restarts.
 */
import { E_PAGE_TYPE } from '../../src/common/page_types'
import type { HostBridge } from './bridge'
import { element } from './dom'

const toLessons = { actionType: 2, actionEvent: E_PAGE_TYPE.MY_COURSES }

/** What the host tells the client as the child leaves it, comes back or closes it. */
const messages: [label: string, title: string, action: string, data?: object][] = [
  ['Hide', 'Another app comes to the front', 'action_hide_ui'],
  ['Show', 'The client comes back', 'action_show_ui'],
  ['Refresh', 'A host page over the client was closed', 'action_flush_top_ui'],
  ['First page', 'All other pages close', 'action_return_to_main'],
  [
    'Notice',
    'A notice that leads to "my lessons" is tapped',
    'reciveJpushMessage',
    { type: 'JPush', param: toLessons },
  ],
  ['Restore', 'The client saves its pages, shuts down and starts again with them', 'action_shutdown_h5_ui'],
]

/** Buttons for the messages of the host, for the side panel. */
export function lifecyclePanel(host: HostBridge) {
  const buttons = messages.map(([label, title, action, data]) =>
    element('button', { textContent: label, title, onclick: () => host.send(action, data) }),
  )
  const restart = element('button', {
    textContent: 'Close app',
    title: 'The host app closes and starts again; only what is on the disk is left',
    onclick: () => host.restartApp(),
  })
  const refuse = element('button', {
    textContent: 'Refuse',
    title: 'The host can’t open the next of its own pages',
    onclick: () => {
      // Nothing is sent to the client here; the bridge only keeps the flag.
      host.refusesNext = true
    },
  })
  const finish = element('button', {
    textContent: 'Stage done',
    title: 'The child has finished a stage of the course: a gift waits when the app starts again',
    onclick: async () => {
      // The restart waits for this call, and does not happen at all if the call rejects.
      await host.tellService('/host/stage/done')
      host.restartApp()
    },
  })
  return element('section', { className: 'lifecycle' }, ...buttons, restart, refuse, finish)
}
