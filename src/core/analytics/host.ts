import { hideSecrets } from '../../common/secrets'
import { terrok } from '../../terrok/terrok'

/** Without a host nobody collects anything. */
export const hasHost = () => terrok.getStartupInfoSyn().platform !== 'H5'

/** Hands a report to one of the host's collectors. Whatever is wrong with it, the screen that reports goes on. */
export function tellHost(messageName: string, report: object) {
  try {
    terrok.sendMessageSyn({ messageName, data: hideSecrets(report) })
  } catch (error) {
    terrok.getLogger().warn(error)
  }
}

/** Hands a report to the host, or writes it to the log where there is none. */
export function tellHostOrLog(messageName: string, report: object) {
  if (hasHost()) tellHost(messageName, report)
  else terrok.getLogger().warn(report)
}
