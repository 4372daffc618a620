import { kept } from '../family'
import { progress } from '../home_cards'
import { ok, routes } from '../route'

const devices = kept('devices', () => ({ tested: false }))
const DONE = 2

export default routes({
  'api_index.php/index/check_device/helpCustomer': () => ok(),

  // What the host tells of its pages
  'host/device/tested': ({ child }) => {
    devices(child).tested = true
    return ok()
  },
  'host/evaluation/done': ({ child }) => {
    progress(child).gradeEvaluation = DONE
    return ok()
  },
})
