/*
 * Draws the form for the device and for what the host reports at the start. The fields show
 * `settings` but don't write to it: each change goes out through `set`, and the caller has to put
 * it into the same object. Only a change of device draws the form again, since the list of systems
 * depends on it. A separate form opens a single page in a new window and leaves the settings
 * alone.
 */
import { type DeviceKind, devices, type Settings } from './device'
import { choice, element, select } from './dom'

const regions: [string, number][] = [
  ['China', 1],
  ['Hong Kong', 2],
  ['Overseas', 10],
]
const environments: [string, number][] = [
  ['UAT', 0],
  ['Dev', 1],
  ['Test', 2],
  ['Pre', 3],
  ['Live', 4],
]
const speeds: [string, number][] = [
  ['Fast', 2],
  ['Medium', 1],
  ['Slow', 0],
]

/**
 * `Object.fromEntries` forgets which keys it was given, hence the cast.
 */
const LABELS = Object.fromEntries(Object.entries(devices).map(([kind, { label }]) => [kind, label])) as Record<
  DeviceKind,
  string
>

/** The device and what the host says about it at the start. */
export function settingsPanel(settings: Settings, set: (change: Partial<Settings>) => void, restart: () => void) {
  const view = element('section', { className: 'settings' })
  const draw = () => {
    const platforms = Object.keys(devices[settings.device].types)
    const version = element('input', { value: settings.version, size: 8 })
    // Fires when the input is finished rather than at each key, which matters as the shell's `set`
    // restarts the client.
    version.onchange = () => set({ version: version.value })
    view.replaceChildren(
      choice<DeviceKind>(LABELS, settings.device, (device) => {
        // The old system may not exist on the new device, so its first one is chosen along with
        // it. `set` has to come before `draw`, which reads the new device from `settings`.
        set({ device, platform: Object.keys(devices[device].types)[0] })
        draw()
      }),
      element(
        'div',
        { className: 'fields' },
        select(
          'System',
          platforms.map((name) => [name, name]),
          settings.platform,
          (platform) => set({ platform }),
        ),
        element('label', {}, 'Host version', version),
        select('Region', regions, settings.xregion, (xregion) => set({ xregion })),
        select('Speed', speeds, settings.performance, (performance) => set({ performance })),
        select('Servers', environments, settings.environmentType, (environmentType) => set({ environmentType })),
        element('label', {}, 'Client', element('button', { textContent: 'Start again', onclick: restart })),
      ),
      onePage(),
    )
  }
  draw()
  return view
}

/** Opens one page of the client alone, in a window of its own. */
function onePage() {
  // Without a method the form is sent by GET, so its fields end up in the address: "home_enter"
  // and "pad" open `/?page=home_enter&stage=pad`. An empty name is held back by `required`; the
  // placeholder is not sent.
  const form = element('form', { action: '/', target: '_blank', className: 'one-page' })
  const name = element('input', {
    name: 'page',
    placeholder: 'home_enter',
    required: true,
    ariaLabel: 'Name of a page',
  })
  const stage = element(
    'select',
    { name: 'stage', ariaLabel: 'Stage' },
    ...['wide', 'pad', 'small'].map((variant) => element('option', {}, variant)),
  )
  form.append(name, stage, element('button', {}, 'Open alone'))
  return form
}
