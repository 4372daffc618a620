/*
 * Turns the service's list of modules and the session's own switches into visible or hidden nodes.
 * The order counts, because later steps overwrite earlier ones: the playground follows the session
 * first and then the switch of its channel, and a government account hides its groups at the very
 * end.
 */
import { E_NEW_CHANNEL_ID } from '../../../common/app'
import { toBoolean } from '../../../common/convert'
import type { NodesOf } from '../../../core/layout/layout'
import type { ModuleConfig } from '../../../core/session/app_config'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsIos } from '../../../core/tools/device'
import { HomeStudy } from '../../../model/home/HomeStudy'
import type { static_main_view } from '../../../ui/main_ui/static_main_view'

type Shown = { visible: boolean }

/** Shows the ways that the service has switched on, and hides the others. What it doesn't know stays as it is. */
export function applySwitches(home: NodesOf<typeof static_main_view>, modules: ModuleConfig) {
  const session = CPlayerInfo.instance()
  const show = (isOn: boolean, ...nodes: Shown[]) => {
    for (const node of nodes) node.visible = isOn
  }
  const follow = (key: string, ...nodes: Shown[]) => {
    // The entry itself is tested, not its value: a value of 0 still hides the nodes, while a
    // missing entry is only logged.
    if (modules[key]) show(toBoolean(modules[key].value), ...nodes)
    else HomeStudy.instance().errorLog(key)
  }
  const evaluations = [home.btnEvaluation, home.labelTest]
  const records = [home.btnRecord, home.labelRecord]
  const playground = [home.btnPlayGround, home.labelPlayGround]
  follow('evaluation_centre', ...evaluations)
  follow('record_centre', ...records)
  follow('my_course_centre', home.btnCourse, home.labelCourse)
  follow('app_message_push', home.img_message_notice)
  show(session.getAmusementParkSwitch(), ...playground)
  // Compared as text, so a number matches the same digits in a string. Without an entry for this
  // channel, the session's switch stands.
  if (`${session.getChannelID()}` === E_NEW_CHANNEL_ID.APP_VIVO) follow('playground_vivo', ...playground)
  if (getIsIos()) follow('apple_order', home.imgCharge)
  follow('card_advertising_space')
  follow('direc_seeding_new', home.btnBigLive)
  follow('filing_publicity')
  if (session.getIsGovermentAccount()) show(false, ...evaluations, ...records, ...playground)
}
