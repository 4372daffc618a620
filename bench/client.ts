import { clock } from '../src/clock/clock'
import { E_NEW_SUDOKU_TYPE } from '../src/common/playground/sudoku'
import type { Node } from '../src/engine/node'
import type { Panel } from '../src/engine/nodes/panel'
import { finger } from '../src/engine/pointer/finger'
import { stage } from '../src/engine/stage'
import { passesOf } from '../src/engine/testing'
import { videoBytes } from '../src/engine/video_memory'
import { CGameInfo } from '../src/model/mini_game/CGameInfo'
import { dayAt, sceneImages } from '../src/model/mini_game/scenes'
import { cellsOf, piecesOf, type SudokuBoard } from '../src/model/mini_game/sudoku_new/board'
import { openPage } from '../src/model/open_page'
import { pageRequest, placeOf } from '../src/model/pages/all'
import type { Found } from '../src/start/inspect'
import { terrok } from '../src/terrok/terrok'
import { E_UI_TYPE } from '../src/terrok/ui/open_request'
import type { Row } from './measure'

/** The watch game with the largest pictures. */
const GAME = 9

/** What the client costs on the ways that children take most; a child is at home. */
async function measure(): Promise<Row[]> {
  const strip = (await seen('page_class/panel_list/3')).parent as Panel
  // In software it would take most of the time.
  stage.renderer.gl.drawElements = () => {}
  const rows = [passes('the home scrolls', scrolls(strip))]
  await openPage('new_pkmain')
  await clouds()
  rows.push(passes('the arena’s gates shine', Array(300).fill(rest)))
  await terrok.closeAllUI()
  await openPark()
  rows.push(await memory('1 s on each page', () => walk(1)))
  rows.push(await memory('20 s on each page', () => walk(20)))
  await terrok.closeAllUI()
  rows.push(passes('a full board is dragged on', await drags()))
  return rows
}

// The ways

/** The whole strip of cards, there and back. */
function scrolls({ scroll }: Panel): (() => void)[] {
  const { min, max } = scroll
  const way = Array.from({ length: (max - min) / 20 }, (_, i) => min + i * 20)
  return [...way, ...way.toReversed()].map((at) => () => {
    scroll.value = at
  })
}

async function openPark() {
  const day = dayAt(new Date(clock.now()))
  await openPage('property', [day, true], { image: sceneImages(day) })
  await clouds()
}

/** They go when the page below is ready. */
async function clouds() {
  for (let i = 0; i < 30; i++) {
    await moment()
    clock.advance(50)
  }
}

/** From the map into the arena, to its levels, into a game, and all the way back. */
async function walk(seconds: number) {
  const stay = async () => {
    // Answers must come first: they would be given up.
    await moment(500)
    for (let ms = 0; ms < seconds * 1000; ms += 50) clock.advance(50)
  }
  const { LAYER_2, LAYER_3, TIPS, STATIC_TOP } = E_UI_TYPE
  await stay()
  await terrok.switchUI(placeOf('property'), pageRequest('new_pkmain'))
  await stay()
  await openPage('difficult_select')
  await stay()
  await openPage('game_main', GAME)
  await seen(`game_${GAME}/btnJudge`)
  await stay()
  for (const type of [STATIC_TOP, TIPS, LAYER_3]) await terrok.closeUI({ type }).catch(() => {})
  await stay()
  await terrok.closeUI({ type: LAYER_2 })
  await openPark()
}

/** A killer sudoku with a digit in each cell but the first; one more is moved over all of them. */
async function drags(): Promise<(() => void)[]> {
  const kind = E_NEW_SUDOKU_TYPE.SHASHOU
  await openPage('soduku_control', { OpenUiPageNum: 6, SudokuNewTypeEnumStr: kind, NewSudoDifEnum: 5 })
  await CGameInfo.instance().getNewSoduInfo.checkIsLoadConfig(kind, false)
  const board = (await seen('soduku_control/map/0')) as SudokuBoard
  const free = () => piecesOf(board).find((piece) => !board.viewDrag.getDragOnDropObj(piece))!
  const cells = cellsOf(board)
  for (const cell of cells.slice(1)) {
    finger.swipe(free(), cell)
    clock.advance(50)
  }
  finger.press(free())
  clock.advance(50)
  return cells.map((cell) => () => finger.move(cell))
}

const rest = () => {}

// What they cost

/** Of each frame that the steps cause. */
function passes(when: string, steps: (() => void)[]): Row {
  const counts = steps.map((step) =>
    passesOf(() => {
      step()
      clock.advance(16)
    }),
  )
  const drawn = counts.filter((count) => count)
  const value = drawn.reduce((sum, count) => sum + count, 0) / drawn.length
  return { what: `Render passes of a frame while ${when}`, value, aim: 2, unit: '' }
}

/** The most that lies there in any frame. */
async function memory(pace: string, way: () => Promise<void>): Promise<Row> {
  const { renderer } = stage
  const { render } = renderer
  let most = 0
  renderer.render = (...frame: unknown[]) => {
    render.apply(renderer, frame as never)
    most = Math.max(most, videoBytes(renderer))
  }
  await way()
  renderer.render = render
  return { what: `Video memory from the map to a game and back, ${pace}`, value: most / 1e6, aim: 105, unit: 'MB' }
}

/** A node, as soon as it is there. */
async function seen(path: string): Promise<Node> {
  const { find } = (window as unknown as { client: { find(path: string): Found | undefined } }).client
  for (;;) {
    const found = find(path)
    if (found) return found.node
    await moment()
  }
}

const moment = (ms = 20) => new Promise((resolve) => setTimeout(resolve, ms))

measure().then(
  (rows) => Object.assign(window, { rows }),
  (error) => Object.assign(window, { broken: String(error?.stack ?? error) }),
)
