/*
 * Makes the box of one stage test: type and state pick the page it is built from and its two
 * pictures, and the tap on its button is reported before the test's address is opened. Each call
 * builds a new box, which the caller has to place.
 */
import { Page } from '../../../core/layout/page'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import * as layouts from '../../../ui/en_main_ui/en_merge_pc/boxes'
import { inMacFont } from './mac_font'
import { reportTest } from './report_test'

export interface StageTest {
  id: number
  name: string
  /** 1 leads to the next level. */
  type?: number
  /** 1 taken. */
  state?: number
  url?: string
}

const common = Page(layouts.box_common, 'wide')
const upgrade = Page(layouts.box_upgrade, 'wide')

/** Board and button of a test that was taken, and of one that wasn't. */
const SKINS = {
  common: { taken: ['img_22', 'img_15'], open: ['img_32', 'img_21'] },
  upgrade: { taken: ['img_4', 'img_5'], open: ['img_33', 'img_11'] },
}

export function stageBox({ id, name, type, state, url }: StageTest) {
  const isUpgrade = type === 1
  const isTaken = state === 1
  const box = isUpgrade ? new upgrade() : new common()
  // Type 1 with state 0 leads to `SKINS.upgrade.open`: board img_33, button img_11. A type or
  // state that is left out counts as common and open.
  const skins = SKINS[isUpgrade ? 'upgrade' : 'common'][isTaken ? 'taken' : 'open']
  const [board, button] = skins.map((file) => `en_student_res/en_merge_pc/phase/${file}.png`)
  box.labName.text = name
  inMacFont(box.labName)
  box.bgImg.skin = board
  box.btnGo.skin = button
  box.light1.visible = box.light2.visible = isTaken
  box.btnGo.on('click', box, () => {
    reportTest('阶段测评', name, id, !!state)
    CEnOpenPage.onOpenMergePhase(url)
  })
  return box
}
