import type { Player } from '../../family'
import { type Ask, ok, type Route, routes } from '../../route'

const info: Route = ({ child }) => ok({ ...child.record, score: child.stars, studentType: child.record.payStatus })

export default routes({
  'api_index.php/index/my/info': info,
  'api/aic-student/client-api/user/info': info,

  // What the host asked the parents of a new child
  'host/child/told': ({ child, body }: Ask<Partial<Player>>) => {
    Object.assign(child.record, body, { isNewUser: 0 })
    return ok()
  },
})
