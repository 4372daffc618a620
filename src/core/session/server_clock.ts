import { clock } from '../../clock/clock'
import { toInt } from '../../common/convert'
import { E_LOCAL_DATA_MISTINING } from '../../common/storage_keys'
import { ofDevice } from './of_device'

/** Smaller differences are the network's delay. */
const TOLERANCE = 10_000

/** Tells the server's time on a device whose own clock may be wrong. */
export class ServerClock {
  /** How far the device's clock runs ahead, in ms. */
  offset = 0

  now(): Date {
    return new Date(clock.now() - this.offset)
  }

  /** Learns the offset from the server's time in seconds; the host app keeps it for the pages to come. */
  async learn(seconds: number | string) {
    const candidate = clock.now() - toInt(seconds) * 1000
    if (Number.isNaN(candidate)) return
    const known = Number(await ofDevice.run.read(E_LOCAL_DATA_MISTINING)) || 0
    if (known ? Math.abs(candidate - known) > TOLERANCE : !this.offset) this.take(candidate)
    else if (known) this.offset = known
  }

  private take(offset: number) {
    this.offset = offset
    ofDevice.run.write(E_LOCAL_DATA_MISTINING, offset)
  }
}
