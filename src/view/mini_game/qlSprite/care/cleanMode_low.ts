import type { CareRules } from './CareRoom'
import { bath, cleanMode } from './cleanMode'

/** The same for slow devices, with less to draw. */
export class cleanMode_low extends cleanMode {
  protected override get rules(): CareRules {
    return { ...bath, page: 'cleanMode_low', isWeak: true }
  }
}
