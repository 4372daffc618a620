import { kept } from '../family'
import { ok, routes } from '../route'

const devices = kept('devices', () => ({ tested: false }))

export default routes({
  'api_index.php/index/check_device/helpCustomer': () => ok(),

  // What the host tells of its pages
  'host/device/tested': ({ child }) => {
    devices(child).tested = true
    return ok()
  },
})
