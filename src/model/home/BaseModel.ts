import { warn } from '../../core/tools/log'
import { describe } from './HomeTools'

/** A model that asks the service. */
export abstract class BaseModel {
  /** Notes which request of the class `model` failed. */
  errHandler(model: string, label: string, error?: unknown) {
    warn(`模块:${model}-方法${label}-请求:${describe(error)}`)
  }
}
