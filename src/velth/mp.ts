/** A window of the shell, as far as the bus looks at it. All of them have one origin. */
export interface BusWindow {
  readonly window: unknown
  readonly opener?: unknown
  readonly parent?: unknown
  readonly closed: boolean
  MP?: WindowMember
  MPBUS?: WindowBus
}

type Handler = (data: unknown, type: unknown) => void
type Transform = (data: unknown, type: unknown) => unknown

/** Has the window join the bus of its chain of windows, or begin one; a second call changes nothing. */
export function loadBus(win: BusWindow): WindowMember {
  if (own(win, 'MP')) return win.MP!
  const member = new WindowMember(win)
  win.MP = member
  member.register(win)
  return member
}

/** The nearest window that holds a bus, from `win` upwards. */
export function busWindowOf(win: BusWindow): BusWindow | undefined {
  for (let at: BusWindow | undefined = win; at; at = parentWindow(at)) {
    try {
      if (own(at, 'MPBUS')) return at
    } catch {
      // A page of another origin: the shell's chain ends below it.
      return undefined
    }
  }
}

/** One window's side of the bus; a global of that window. */
export class WindowMember {
  /** The window that holds the bus. */
  BUSWINDOW?: BusWindow
  private readonly eventBus = new Map<string, Handler>()

  constructor(private readonly self: BusWindow) {}

  /** Joins a window to the bus. */
  register(win: BusWindow) {
    const busWindow = busWindowOf(win) ?? this.self
    if (!own(busWindow, 'MPBUS')) busWindow.MPBUS = new WindowBus()
    const bus = busWindow.MPBUS!
    // In place, as the list may belong to another window's copy of this class.
    for (let i = bus.allWin.length - 1; i >= 0; i--) if (isGone(bus.allWin[i])) bus.allWin.splice(i, 1)
    if (!bus.allWin.includes(win)) bus.allWin.push(win)
    this.BUSWINDOW = busWindow
  }

  /** Takes a window off the bus. */
  unregister(win: BusWindow) {
    if (this.BUSWINDOW?.MPBUS) remove(this.BUSWINDOW.MPBUS.allWin, win)
  }

  /** Fires an event in every window, this one included, within the call. */
  send(event: string, data?: unknown, type?: unknown) {
    this.BUSWINDOW?.MPBUS?._fire(event, data, type)
  }

  /** Sets this window's one handler for an event. */
  on(event: string, func: Handler) {
    this.eventBus.set(event, func)
  }

  /** Fires `target` after every `event`, with what `func` makes of its data. */
  route(event: string, target: string, func: Transform) {
    if (this.BUSWINDOW?.MPBUS) this.BUSWINDOW.MPBUS.routerBus[event] = { target, func }
  }

  /** Called by the bus. */
  _fire(event: string, data: unknown, type: unknown) {
    // A handler's fault is its own: its window goes on hearing what follows.
    guarded(() => this.eventBus.get(event)?.(data, type))
  }
}

/** The bus itself; a global of the first window of a chain. */
export class WindowBus {
  readonly allWin: BusWindow[] = []
  readonly routerBus: Record<string, { target: string; func: Transform }> = {}

  /** Delivers an event to all windows and then follows its route. */
  _fire(event: string, data: unknown, type: unknown) {
    for (const win of [...this.allWin]) {
      if (isGone(win)) remove(this.allWin, win)
      else if (own(win, 'MP')) guarded(() => win.MP?._fire(event, data, type))
    }
    const route = own(this.routerBus, event) ? this.routerBus[event] : undefined
    const result = route && guarded(() => route.func(data, type))
    if (result !== undefined && result !== null)
      this._fire(route!.target, pick(result, 'data', result), pick(result, 'type', type))
  }
}

/** The window that this one hangs from: its opener, else the page that frames it. */
function parentWindow(win: BusWindow): BusWindow | undefined {
  if (win.opener && win.opener !== win) return win.opener as BusWindow
  return win.parent && win.parent !== win ? (win.parent as BusWindow) : undefined
}

/** Closed, or out of reach because it shows a page of another origin by now. */
function isGone(win: BusWindow) {
  try {
    own(win, 'MP')
    return win.closed
  } catch {
    return true
  }
}

function guarded<T>(run: () => T): T | undefined {
  try {
    return run()
  } catch (error) {
    console.error('--------MP ERROR: ', error)
  }
}

/** An element or a frame named "MP" is no member of the window's own. */
const own = (holder: object, name: string) => Object.hasOwn(holder, name) && !!(holder as Record<string, unknown>)[name]

function pick(result: unknown, name: string, otherwise: unknown) {
  const record = (typeof result === 'object' ? result : {}) as Record<string, unknown>
  return Object.hasOwn(record, name) ? (record[name] ?? otherwise) : otherwise
}

function remove<T>(list: T[], item: T) {
  const at = list.indexOf(item)
  if (at >= 0) list.splice(at, 1)
}
