import { warn } from '../../core/tools/log'
import { onHideLoading } from '../../core/tools/overlays'
import { describe } from './HomeTools'

/** A model that asks the service. */
export abstract class BaseModel {
  /** Ends the loading animation and notes which request of the class `model` failed. */
  errHandler(model: string, label: string, error?: unknown) {
    onHideLoading()
    warn(`模块:${model}-方法${label}-请求:${describe(error)}`)
  }
}
