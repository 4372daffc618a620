import { clock } from '../../clock/clock'
import { EVENT_TIP_GONE } from '../../common/events'
import { terrok } from '../../terrok/terrok'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { OPENED_BY_HOST } from '../../terrok/ui/ui_manager'
import { answerOf } from '../event/answer_of'
import { requestOf } from '../layout/opens'
import { atMost } from './at_most'
import { log, warn } from './log'
import { notes } from './notes'
import { Ring } from './ring'

/** The cloud goes by itself after so many ms, whatever became of the page that it covers. */
const LONGEST_CLOUD = 3000
/** The framework takes a second request for a page within this time for a double tap. */
const ONE_TAP = 1000
/** Ms after which the host hasn't heard. */
const LONGEST_ANSWER = 3000

/** A picture of the host that lies over the client: it is requested once, and dismissed once. */
class HostOverlay {
  shown = false

  constructor(
    private readonly showPage: string,
    private readonly dismissPage: string,
  ) {}

  /** Tells whether the host took it. */
  async show(): Promise<boolean> {
    this.shown = true
    return openHostPage(this.showPage)
  }

  /** What an earlier client has left. */
  dismissLeft() {
    if (!this.shown) this.dismiss()
  }

  async dismiss() {
    this.shown = false
    if (await atMost(LONGEST_ANSWER, openHostPage(this.dismissPage))) return
    // An overlay that stays locks the child out, so a host that refuses or is silent is asked again, unless it is wanted
    // again by now.
    clock.once(ONE_TAP, this, () => {
      if (!this.shown) openHostPage(this.dismissPage)
    })
  }
}

const loading = new HostOverlay('show_loading_animation', 'dismiss_loading_animation')
const cloud = new HostOverlay('show_loading_cloud_animation', 'dismiss_loading_cloud_animation')

const ring = new Ring(showRing, () => loading.dismiss())
/** Whoever calls `onShowLoading`: all of them wait as one. */
const anyone = { catchHide: true }

/** Whether somebody waits with the loading animation, or the cloud was requested and not yet dismissed. */
export const isLoading = () => ring.isOn
export const isClouded = () => cloud.shown

/**
 * Shows the loading animation as long as something takes, and somebody wants it. Quick answers show none, and of several
 * that wait the last one ends it.
 */
export function showLoadingFor(work: Promise<unknown>, isWanted?: () => boolean) {
  const who = {}
  const end = () => ring.end(who)
  ring.begin(who, isWanted)
  work.then(end, end)
}

/**
 * Shows the loading animation until the next `onHideLoading`, whoever calls that. Only for who has nothing to wait for,
 * such as a script that names these two in `CUtils`; all else uses `showLoadingFor`, which knows whose answer has come. If
 * the host can't show it, it counts as hidden again.
 */
export function onShowLoading(catchHide = true) {
  if (ring.has(anyone)) return
  anyone.catchHide = catchHide
  ring.begin(anyone)
}

/** Ends what `onShowLoading` began, however often it was asked for. */
export function onHideLoading() {
  if (!ring.has(anyone)) return
  log('隐藏loading动画')
  ring.end(anyone)
}

/** Nobody waits any more, whatever they have asked for. */
export const endLoading = () => ring.clear()

/** For a client that starts: one that was killed has dismissed nothing, and the child would be locked out for ever. */
export const endLeftLoading = () => loading.dismissLeft()
export const endLeftCloud = () => cloud.dismissLeft()

async function showRing() {
  if (!(await loading.show()) && anyone.catchHide) onHideLoading()
}

/** Covers the screen with the host's cloud, for three seconds at most. */
export function onShowCloud() {
  if (cloud.shown) return
  log('显示盖云动画')
  cloud.show()
  clock.once(LONGEST_CLOUD, cloud, endCloud)
}

export function onHideCloud() {
  if (!cloud.shown) return
  log('隐藏盖云动画')
  clock.clear(cloud, endCloud)
  cloud.dismiss()
}

/**
 * Shows a short text, and ends the loading animation. While another text shows, this one is dropped; `dropped` is called
 * then, and `callback` when the text has gone.
 */
export function onShowTips(str: string, isSuccess = false, callback = () => {}, dropped = () => {}) {
  showTip({ str, isSuccess }).then(() => answerOf(EVENT_TIP_GONE, callback), dropped)
}

/** Shows a short text beside a window that asks something: the first tap is for that. */
export const onShowTipsBeside = (str: string) => void showTip({ str, isSuccess: false, isBeside: true }).catch(() => {})

function showTip(params: { str: string; isSuccess: boolean; isBeside?: boolean }) {
  endLoading()
  // It waits for no pictures: its own are here since the start.
  return terrok.openUI(requestOf(notes.tips_view, 'tips_view', params))
}

/** Tells the child or the parents that the app is too old; `isForceUpdate` leaves no way around it. */
export function openUpdateTips(isForceUpdate = false) {
  terrok.openUI(requestOf(notes.update_tips, 'update_tips', { isForceUpdate })).catch(() => {})
}

function endCloud() {
  warn('盖云超时关闭！！')
  onHideCloud()
}

/** Has the host show something of its own; tells whether it did. */
async function openHostPage(page: string): Promise<boolean> {
  const opened = terrok.openUI({ model: '', page, type: E_UI_TYPE.STATIC_TOP })
  return opened.then(
    () => true,
    (error: Error) => error.message === OPENED_BY_HOST,
  )
}
