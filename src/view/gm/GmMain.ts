import { readLog } from '../../core/tools/log'
import { loader } from '../../engine/loader/loader'
import { Node } from '../../engine/node'
import { stage } from '../../engine/stage'
import { GMScollText } from './GMScollText'
import { gm_log_panel } from './gm_log_panel'
import { type Command, gm_panel } from './gm_panel'
import { gm_point } from './gm_point'
import { stat_panel } from './stat_panel'
import { hearErrors } from './uncaught'

/** Room between a panel and the edges of the stage, and between it and the middle of the button. */
const EDGE = 10
const BESIDE = 30

/**
 * The console's nodes, which lie above every page. Each is made when it is first needed and then found by its name, as
 * the stage loses them all when the host closes the client.
 */
export class GmMain {
  private static commands: ConstructorParameters<typeof gm_panel> = []

  /** Offers the console, with the buttons and the typed orders that it is to have. */
  static async showOpenButton(buttons: readonly Command[], orders: Readonly<Record<string, () => void>>) {
    GmMain.commands = [buttons, orders]
    // Its pictures stay as long as the client runs.
    await loader.load('pages/gm.atlas', { group: 'gm' })
    own('gmPoint', 1200, () => new gm_point().on('click', GmMain, GmMain.switchGmPanel)).visible = true
  }

  /** Shows or hides the panel with the buttons. */
  static switchGmPanel() {
    swap(
      own('gm_panel', 0, () => hidden(new gm_panel(...GmMain.commands))),
      'gm_log_panel',
    )
  }

  /** Shows or hides the log. It has what was logged since it was first shown. */
  static openLogPanel() {
    const panel = own('gm_log_panel', 1118, () => {
      readLog((level, message) => GmMain[level](message))
      hearErrors(GmMain.error)
      return hidden(new gm_log_panel())
    })
    swap(panel, 'gm_panel')
    panel.refresh()
  }

  // Lines for the log, if it was ever shown

  static readonly info = writer('info')
  static readonly warn = writer('warn')
  static readonly error = writer('error')
  static readonly debug = writer('debug')

  /** Shows or hides how the client performs. */
  static switchStatPanel() {
    const panel = own('gm_stat', 1118, () => hidden(new stat_panel()))
    panel.visible = !panel.visible
  }

  /** Gives a short answer, in the panel with the buttons. */
  static changeGmPanelText(text: string) {
    const panel = tree().childByName<gm_panel>('gm_panel')
    if (panel) panel.lab_tips.text = text
  }

  /** Gives a long answer on a sheet of its own, or takes the sheet away. */
  static showScorllText(text: string) {
    const sheet = own('gm_scorll', 0, () => hidden(new GMScollText()))
    sheet.visible = !sheet.visible
    sheet.show(text)
  }
}

const tree = () =>
  stage.childByName('gmTree') ?? stage.addChild(Object.assign(new Node(), { name: 'gmTree', zOrder: 1200 }))

function writer(level: string) {
  return (message: unknown) =>
    stage.childByName('gmTree')?.childByName<gm_log_panel>('gm_log_panel')?.write(level, message)
}

/** What comes later lies beneath, so that a sheet doesn't cover the panel that it was asked for from. */
function own<N extends Node>(name: string, zOrder: number, make: () => N): N {
  return tree().childByName<N>(name) ?? tree().addChildAt(Object.assign(make(), { name, zOrder }), 0)
}

function hidden<N extends Node>(node: N): N {
  node.visible = false
  return node
}

/** Hides a panel, or shows it beside the button in place of the other one. */
function swap(panel: Node, other: string) {
  panel.visible = !panel.visible
  const rest = tree().childByName(other)
  const point = tree().childByName('gmPoint')
  if (!panel.visible || !point) return
  if (rest) rest.visible = false
  const { width, height } = panel
  const right = point.x + BESIDE
  const x = right + width + EDGE > stage.width ? point.x - BESIDE - width : right
  const y = Math.min(point.y - BESIDE, stage.height - height - EDGE)
  panel.pos(Math.max(x, EDGE), Math.max(y, EDGE))
}
