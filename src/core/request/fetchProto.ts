/*
 * Offers a fixed set of the service's operations as functions, looked up by their path. The table
 * is built once, when the module loads, and each function holds on to its own path. A call goes
 * through `terrok.reqProto` without naming a server, and only the `protoData` of the result is
 * passed on. `Object.fromEntries` forgets which keys it was given, so the cast brings them back,
 * and a path that isn't in the list fails to compile.
 */
import type { ServerReply } from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'

/** Paths that the service describes itself. Without the first "/" they name the same, but are kept apart in the cache. */
const paths = [
  '/api_index.php/index/publics/stuAct',
  '/api_index.php/index/publics/getRegion',
  '/api_index.php/index/check_device/checkHomeCard',
  '/api_index.php/index/my/reserveOnIndex',
  '/api_index.php/index/my/info',
  '/api_index.php/index/upgrade/videoPlayed',
  '/api_index.php/student/live/courseList',
  '/api_index.php/student/live/contentList',
  '/api_index.php/student/active/cancelBigLive',
  '/api_index.php/student/active/pullGradeList',
  '/api_index.php/student/active/submit',
  '/api_index.php/student/active/pullBigLiveStatus',
  '/api_index.php/student/active/pullBigLiveDetail',
  '/api_index.php/student/info/getTempToken',
  '/api_index.php/student/evaluate/setUserGrade',
  '/api_index.php/student/evaluate/getUserGradeEvaInfo',
  '/api_index.php/student/live_video/reportUserCpb',
  '/api_index.php/student/course/remind',
  // The English course
  '/api_index.php/stellan/preview/info',
  '/api_index.php/stellan/index/teacherCertificate',
  '/api_index.php/stellan/index/host',
  '/api_index.php/stellan/course/courseList',
  '/api_index.php/stellan/course/cardList',
  '/api_index.php/stellan/course/levelStage',
  '/api_index.php/stellan/course/remind',
  '/api_index.php/stellan/course/guide',
  '/api_index.php/stellan/course/guidePlayed',
  '/api_index.php/stellan/course/evaOption',
  '/api_index.php/stellan/course/evaSubmit',
  '/api_index.php/stellan/evaluation/monthTestList',
  '/api_index.php/stellan/evaluation/monthTestPrompt',
  '/api_index.php/stellan/evaluation/stageTestList',
  '/api_index.php/stellan/user/userToken',
  '/api_index.php/stellan/user/courseRemain',
  '/api_index.php/stellan/user/edit',
  '/api_index.php/stellan/user/nicknameList',
  '/api_index.php/stellan/user/abilityLevel',
  '/api_index.php/stellan/user/info',
] as const

/** Gives the service's whole answer. Without `force` it may be one that the client kept. */
type Operation = <T = unknown>(body?: Record<string, unknown>, options?: { force?: boolean }) => Promise<ServerReply<T>>

/** The service's operations by path: `fetchProto['/api_index.php/index/publics/getRegion'](undefined, { force: true })`. */
export const fetchProto = Object.fromEntries(paths.map((path) => [path, operation(path)])) as Record<
  (typeof paths)[number],
  Operation
>

/**
 * Has to stay a function declaration: `fetchProto` calls it further up while the module loads, and
 * a `const` would not be ready by then.
 */
function operation(proto: string): Operation {
  // `force` is false without options, and also when they leave it out. A failed request rejects
  // here unchanged. `T` is the caller's word for the data; nothing checks it at run time.
  return async <T>(reqData?: Record<string, unknown>, { force = false } = {}) =>
    (await terrok.reqProto<T>({ proto, reqData, isForceRequest: force })).protoData
}
