/*
 * Goes through the arena's prize, ticket shop and rankings on three devices, then plays a sudoku
 * match and a calculation match to their results. Every test enters with enterArena and takes the
 * prize before it goes on, all with the same child's cookie. The taps go through the client's
 * pages, while the requests gathered by the flow show at the end what really reached the service.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import { enterArena, takePrize } from '../enter_arena'
import { type Flow, test } from '../flow'

const [child] = newFamily().children
const disk = { cookie_info: cookieOf(child) }

for (const device of ['phone', 'pad', 'pc'] as const)
  test(`the arena gives a prize, sells a ticket and shows who is first: ${device}`, async ({ open }) => {
    const flow = await open({ disk, host: { device } })
    await enterArena(flow)
    await takePrize(flow)
    await flow.tapFor('new_pkmain/btnBuy', 'pk_conversion/btnOne')
    await flow.step(500)
    await flow.tap('pk_conversion/btnOne')
    await flow.gone('pk_conversion')
    await flow.tapFor('new_pkmain/btnList', 'new_pk_rank/rankList/0')
    await flow.step(500)
    await flow.tap('new_pk_rank/btnCalculate')
    await flow.tap('new_pk_rank/btnClose')
    // Turns each request into a string such as "app/game/rank 200". The list is read afresh at
    // every poll, so an answer that comes late still counts.
    const asked = async () => (await flow.requests()).map(({ path, code }) => `${path} ${code}`)
    for (const path of ['UpgradePrimarySchool/takeReward', 'order/itemFromStar', 'gameSudoku/rank', 'game/rank'])
      await expect.poll(asked).toContain(`app/${path} 200`)
  })

/** Chooses the sudoku that the menu points at. */
async function chooseSudoku(flow: Flow) {
  await flow.tapFor('new_pkmain/btnSodoku', 'nsudo_main/mList/3/listAll/0')
  await flow.step(1000)
  await flow.tap('nsudo_main/mList/3/listAll/0')
}

test('a match breaks off; its ticket pays for the next one, which ends with its result', async ({ open }) => {
  // A tester's boards take any answer for right.
  const flow = await open({ disk: { ...disk, game_admin: true } })
  await enterArena(flow)
  await takePrize(flow)
  await chooseSudoku(flow)
  await flow.see('soduku_control/map/0')

  // The reload ends the client in the middle of the match, and no end is sent for it. The next
  // choice therefore meets picket_return, whose btnYes leads back to a board.
  await flow.page.reload()
  await enterArena(flow)
  await chooseSudoku(flow)
  await flow.tapFor('picket_return/btnYes', 'soduku_control/map/0')
  // The clouds go first.
  await flow.step(2000)
  await flow.tap('share_examine/btnYan1')
  // The same button is tapped three times: the first two boards each bring one more ImgXinAdd, the
  // third brings the result.
  for (const next of ['soduku_control/ImgXinAdd/0/bg', 'soduku_control/ImgXinAdd/1/bg', 'pk_settle/btnGet']) {
    await flow.tapFor('soduku_control/map/0/btnOver', next)
  }
  await flow.tapFor('pk_settle/btnGet', 'nsudo_main/mList/3')

  // The list must match in length too: two plays and one end. The first play names no old ticket,
  // the second carries the one left over.
  const asked = (await flow.requests()).filter(({ path }) => /gameSudoku\/(play|end)/.test(path))
  expect(asked).toMatchObject([
    { body: { use_unexpect: null } },
    { body: { use_unexpect: { game_type: 'rurire_user_game_log' } } },
    { body: { result: { finished: true } } },
  ])
})

test('calculation is answered until time is up, and leads to the rankings', async ({ open }) => {
  const flow = await open({ disk })
  await enterArena(flow)
  await takePrize(flow)
  const door = await flow.see('new_pkmain/btnCalculate')
  await flow.tapFor('new_pkmain/btnCalculate', 'difficult_win/list/0')
  await flow.step(500)
  // Who taps on slowly in the same place plays no level by that, which would cost a ticket.
  const level = await flow.see('difficult_win/list/1')
  // Compares the level's middle with door.x: at x 100 and width 60 the middle is 130, so door.x
  // must be greater than 130.
  expect(level.x + level.width / 2).toBeLessThan(door.x)
  await flow.tapFor('difficult_win/list/0', 'nextLeveBtn')
  await flow.step(2000)
  await flow.tapFor('nextLeveBtn', 'calculate_feedback_win/board')
  await flow.step(500)
  await flow.tap('calculate_feedback_win/board')
  await flow.step(500)
  await flow.gone('calculate_feedback_win')
  // 165 s at one go and 14 single seconds make 179 s; with the half seconds before and after the
  // tap on the board it is 180 s.
  await flow.step(165_000)
  // Second by second: requests need their answers, and would run out of time at once.
  for (let i = 0; i < 14; i++) await flow.step(1000)
  await flow.see('pk_settle/btnLookRa')
  await flow.step(500)
  await flow.tapFor('pk_settle/btnLookRa', 'new_pk_rank/rankList/0')
  await flow.gone('calculate')

  const asked = (await flow.requests()).filter(({ path }) => /app\/game\/(play|end|rank)/.test(path))
  // The one tap on the board is the one wrong answer, and a match that runs out of time ends with
  // finished false.
  expect(asked).toMatchObject([
    { body: { game_id: 4, level: 1 } },
    { body: { result: { finished: false, right_count: 0, wrong_count: 1 } } },
    { body: { game_id: 4 } },
  ])
})
