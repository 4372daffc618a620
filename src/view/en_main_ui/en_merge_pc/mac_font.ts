import type { Label } from '../../../engine/nodes/label'
import { getStartupInfoSyn } from '../../../terrok/config/startup_info'

/** The PC app for Macs has these labels in the system's own font. */
export function inMacFont(...labels: Label[]) {
  if (getStartupInfoSyn().platform === 'mac') for (const label of labels) label.font = 'PingFang'
}
