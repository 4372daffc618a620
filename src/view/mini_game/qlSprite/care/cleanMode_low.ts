import { bath, cleanMode } from './cleanMode'
import type { CareRules } from './room/CareRoom'

/** The pet's bath for slow devices, with less to draw. */
export class cleanMode_low extends cleanMode {
  protected override get rules(): CareRules {
    return { ...bath, page: 'cleanMode_low', isWeak: true }
  }
}
