import { E_SUDO_RANKTYPE } from '../../../../common/playground/tournament'
import { cutStr } from '../../../../core/tools/texts'
import type { KingEntry, MyKingEntry } from '../../../../model/mini_game/sudoku_new/nsudo_king/records'

const { ALL, VOTE } = E_SUDO_RANKTYPE
const art = (name: string) => `game_res/sudoku_king/kingrank/${name}.png`

/** Grounds of the first three rows, then of every other one. */
const GROUNDS = ['img16', 'img2', 'img4'].map(art)
const STRIPES = ['img126', 'img127'].map(art)
/** Medals of the first three places. */
const E_RANK_ICON = ['img17', 'img3', 'img15'].map(art)
/** The first three places stand on colour. */
const WINNER = { color: '#fffafa', sizeGrid: '0,5,0,265' }
const OTHER = { color: '#ae7162', sizeGrid: '17,3,11,3' }

/** Room for a name: seven Chinese letters. */
const NAME = 15

/** What the ranking says in place of points; who takes part has points. */
const STATUS: Record<number, string> = { [-1]: '无效', 0: '未有资格', 2: '晋级失败', 3: '晋级成功' }

/** A row of a ranking, by its place in the list from 0. */
export function rowOf(entry: KingEntry, place: number, type: E_SUDO_RANKTYPE) {
  const { rank, userName, userAge, playCount, credit, statusCs } = entry
  const isWinner = rank >= 1 && rank <= E_RANK_ICON.length
  const { color, sizeGrid } = isWinner ? WINNER : OTHER
  const isVote = type === VOTE
  const points = STATUS[statusCs] ?? points0(credit)
  return {
    imgBg: { skin: GROUNDS[place] ?? STRIPES[place % 2], sizeGrid },
    imgTopThree: { visible: isWinner, skin: E_RANK_ICON[rank - 1] ?? '' },
    labRank: { visible: !isWinner, text: `${rank}`, color },
    labName: { text: cutStr(userName ?? '', NAME), color },
    labAge: { text: `${userAge ?? '--'}岁`, color },
    labStatusNum: { visible: !isVote, text: `${playCount ?? 0}场`, color },
    labScore: { visible: !isVote, text: type === ALL ? getScoreTextByAll(rank) : points, color },
    labVoteScore: { visible: isVote, text: points, color },
  }
}

/** The child's own row. Where places count, it has its place in words instead of points. */
export function myRow({ rank, credit, userName, userAge, playCount, myRankStatus }: MyKingEntry, hasTotal: boolean) {
  const place = () => {
    if (myRankStatus === 2) return '未上榜'
    return myRankStatus === 0 || !rank ? '--' : getScoreTextByAll(rank)
  }
  return {
    labRank: rank ? `${rank}` : '--',
    labName: cutStr(userName ?? '', NAME),
    labAge: `${userAge ?? '--'}岁`,
    labStatusNum: `${playCount ?? 0}场`,
    labScore: hasTotal ? points0(credit) : place(),
  }
}

const points0 = (credit = 0) => `${Math.ceil(credit)}`

/** A place in the whole tournament. */
function getScoreTextByAll(rank: number): string {
  if (rank <= 3) return ['冠军', '亚军', '季军'][rank - 1] ?? '--'
  if (rank <= 10) return `第${rank}名`
  return rank <= 1000 ? '未入围' : '未上榜'
}
