/*
 * Asks the service two things for a camp's page: whether to show the box for booking lessons, with
 * its picture, and whether there is publicity to open. A failed answer to either question shows
 * nothing.
 */
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsPc } from '../../../core/tools/device'
import { warn } from '../../../core/tools/log'
import { getCheckUserShowRemind, getQrCodeIsAlter, getStudentContent } from '../../../model/mini_game/openers/lessons'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
import type { CampNodes } from './parts'

const PC_SCALE = 0.8

/** Reminds parents to book lessons, if the service thinks so. */
export async function remindToBook({ speSubscriptionBig, imgQrCode }: CampNodes, campId: number) {
  try {
    const asking = asked<{ qrcodeShow?: string | number }>(getCheckUserShowRemind(campId))
    const { qrcodeShow } = await speSubscriptionBig.still(asking)
    // Takes text and numbers alike: '1' and 1 pass, while '0', 0 and a missing value, which parses
    // to NaN, end here.
    if (!Number.parseInt(`${qrcodeShow}`, 10)) return
    if (!CPlayerInfo.instance().getModuleConfig('camp_subscribe_qrcode')) return
    speSubscriptionBig.visible = true
  } catch {
    speSubscriptionBig.visible = false
    return
  }
  // The box is already in view by now. If this second request fails, it stays open and its picture
  // is left as it was.
  const { fileUrl } = await asked<{ fileUrl?: string }>(getStudentContent('营内云朵约课二维码')).catch((error) => {
    warn(error)
    return { fileUrl: '' }
  })
  if (fileUrl) imgQrCode.skin = fileUrl
}

/** Shows what the service wants to be known about the camp. */
export async function openPublicity(page: CampNodes, campId: number) {
  // Taken before the request and asked after it, so that an answer that comes too late opens no
  // page.
  const isWanted = newWish(page)
  const news = asked<{ isAlter?: boolean; imageUrl?: string; qrcodeUrl?: string }>(getQrCodeIsAlter(campId))
  const { isAlter, imageUrl: fileUrl, qrcodeUrl } = await news.catch(() => ({ isAlter: false }) as Awaited<typeof news>)
  if (!isWanted() || isAlter !== true || !fileUrl) return
  openPage('publicity', { fileUrl, isScale: getIsPc() ? PC_SCALE : 1, qrcodeUrl })
}

/** The data of an answer; senseless ones say nothing. */
const asked = async <T extends object>(answer: Promise<{ respData: unknown }>): Promise<Partial<T>> =>
  ((await answer).respData ?? {}) as Partial<T>
