/*
 * Answers both profile paths with the signed-in child's record, its current stars added as
 * `score`.
 */
import { ok, type Route, routes } from '../route'

const info: Route = ({ child }) =>
  ok({ ...child.record, score: child.stars, studentType: child.record.isNewUser ? 0 : 1 })

export default routes({
  'api_index.php/index/my/info': info,
  'api/aic-student/client-api/user/info': info,
})
