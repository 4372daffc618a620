import { ok, type Route, routes } from '../route'

const info: Route = ({ child }) => ok({ ...child.record, score: child.stars })

export default routes({
  'api_index.php/index/my/info': info,
  'api/aic-student/client-api/user/info': info,
})
