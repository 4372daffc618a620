/*
 * Plays the sudoku tournament as two children. The boy comes through the arena, signs up and
 * breaks off his first play; the girl opens the tournament's page directly, skips three boards,
 * solves seven and looks at the ranking. Both use the same card and board, and the bodies of their
 * requests are compared at the end.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../../sandbox/service/family'
import { enterArena, openOver } from '../../enter_arena'
import { type Flow, test } from '../../flow'

/** She has signed up already; he hasn't. */
const [girl, boy] = newFamily().children

const CARD = 'sudoku_king_main/listDoor/2/imgStatus'
const BOARD = 'king_game_control/map/0'

/**
 * The expression decides which calls a comparison must account for: one match too many fails it
 * just as a missing one does.
 */
const asked = async (flow: Flow, paths: RegExp) => (await flow.requests()).filter(({ path }) => paths.test(path))

test('a child signs up for the tournament, and leaves its first play', async ({ open }) => {
  const flow = await open({ disk: { cookie_info: cookieOf(boy) } })
  await enterArena(flow)
  // The tournament opens by itself, once last week's stars are taken.
  for (let game = 0; game < 2; game++) {
    await flow.see('week_reward/btnSure')
    await flow.step(1100)
    await flow.tap('week_reward/btnSure')
  }
  await flow.see(CARD)
  await flow.step(500)
  await flow.tapFor(CARD, 'king_sign_tip/btnSign')
  await flow.step(500)
  await flow.tapFor('king_sign_tip/btnSign', `${BOARD}/btnSkip`)
  // The tip and the clouds go first.
  await flow.step(4000)
  // Leaving takes two answers, first in exit_game and then in time_out; the board goes after the
  // second.
  await flow.tapFor('king_game_control/btnAllBack', 'exit_game/btnYes')
  await flow.step(500)
  await flow.tapFor('exit_game/btnYes', 'time_out/btnYes')
  await flow.step(500)
  await flow.tap('time_out/btnYes')
  await flow.gone('king_game_control')
  // An empty result matches only an empty list: nothing was solved or skipped before he left, and
  // the service still answers 200.
  expect(await asked(flow, /SudokuBigGame\/(apply|play|end)/)).toMatchObject([
    { body: { channel: 'rurire' } },
    { body: { code: 'gz-pk-sdds-1-cs-2' } },
    { body: { result: [] }, code: 200 },
  ])
})

test('a child skips what is too hard, solves the rest, and finds itself in the ranking', async ({ open }) => {
  // A tester's boards take any answer for right.
  const flow = await open({ disk: { cookie_info: cookieOf(girl), game_admin: true } })
  await openOver(flow, { model: 'mini_game.sudoku_new.nsudo_king', page: 'sudoku_king_main', type: 4, resolution: 0 })
  await flow.tapFor(CARD, `${BOARD}/btnSkip`)
  await flow.step(2000)
  await flow.tap('share_examine/btnYan1')
  for (let i = 0; i < 3; i++) {
    await flow.tap(`${BOARD}/btnSkip`)
    await flow.step(1100)
  }
  for (let i = 0; i < 7; i++) {
    await flow.tapFor(`${BOARD}/btnOver`, 'sharejudge_ani')
    await flow.step(4000)
    await flow.gone('sharejudge_ani')
  }
  await flow.see('king_set_score/btnLookRa')
  await flow.step(500)
  await flow.tapFor('king_set_score/btnLookRa', 'king_rank/listRank/0')
  // A solved board is an object with a numeric level, a skipped one is null. Three skips and seven
  // solutions give ten entries, in the order of play.
  const solved = expect.objectContaining({ level: expect.any(Number) })
  expect(await asked(flow, /SudokuBigGame\/(end|riseRank)/)).toMatchObject([
    { body: { result: [null, null, null, ...Array(7).fill(solved)] } },
    { body: { page: 1, limit: 100 }, code: 200 },
  ])
})
