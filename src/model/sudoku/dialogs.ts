import { log } from '../../core/tools/log'
import { getLogger } from '../../terrok/log/logger'
import { terrok } from '../../terrok/terrok'
import { E_RESOLUTION_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'

const pad = E_RESOLUTION_TYPE.RATIO_PAD
const dialog = { model: 'mini_game.sudoku_new', type: E_UI_TYPE.TIPS, resolution: pad }
const ofMatches = { ...dialog, model: 'mini_game.pk_sudoku' }
const GAMES = 'game_res/game_public/page.atlas'

/** Asks whether the board shall be emptied. */
export const openResetTip = () => open({ ...dialog, page: 'reset_tip' }, '是否确定重置')

/** Tells the child whether it is right. */
export const openVerdict = (isRight: boolean, configId: string | undefined) =>
  open(
    {
      ...dialog,
      page: 'sharejudge_ani',
      image: ['game_res/start_pk/spine/qingli.png'],
      params: { isRight, configId },
    },
    '判定动画',
  )

/** A tester's tools. */
export const openExamine = () => open({ ...dialog, page: 'share_examine' }, '公用检测与切关页面')

/** A cup flies to a point of the stage. */
export const openCup = (pos: { x: number; y: number }) =>
  open(
    {
      ...ofMatches,
      page: 'jiang_qos',
      type: E_UI_TYPE.STATIC_TOP,
      image: ['game_res/game_public/spine/star.png'],
      params: { pos },
    },
    '判定动画',
  )

/** Asks whether the game shall end, and once more. */
export const openExit = () => open({ ...ofMatches, page: 'exit_game' }, 'exitgame')
export const openSecondExit = () => open({ ...ofMatches, page: 'time_out' }, '二次确认')

/** What a game brought. */
export const openResult = (params: { type: number; numScore: number; cross: number; times: number; dif?: number }) =>
  open(
    {
      ...ofMatches,
      page: 'pk_settle',
      type: E_UI_TYPE.STATIC_TOP,
      atlas: [GAMES, 'game_res/start_pk/startimg.atlas'],
      params,
    },
    '结算页面',
  )

/** Whatever becomes of it, the game goes on. */
async function open(request: ParamReqOpenUI, what: string) {
  try {
    await terrok.openUI(request)
    log(`${what}打开成功`)
  } catch (error) {
    getLogger().info(`${what}打开失败${error}`)
  }
}
