/*
 * Wins a watch game on each device, with a different level for each. The way leads through the
 * arena and its weekly rewards to the strip of levels. There the answers are taken from the game's
 * own topics, so a change to those changes the taps as well. At the end the requests to the
 * service are compared, as they carry the result.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import type { ChoiceTopic } from '../src/model/watch_game/topics/choices'
import { topics as wear } from '../src/model/watch_game/topics/game_3'
import { topics as rabbits } from '../src/model/watch_game/topics/game_4'
import { topics as books } from '../src/model/watch_game/topics/game_6'
import { enterArena } from './arena'
import { type Flow, test } from './flow'

// She has come further in the arena.
const [, child] = newFamily().children
// The tournament has opened by itself already this week.
const disk = { cookie_info: cookieOf(child), SUDO_KING_OPENTIME: Date.now() }

/**
 * A level has to stand beside the topics of its own game, since the taps follow them: level 3 goes
 * with `game_3`.
 */
const games: [device: 'phone' | 'pad' | 'pc', level: number, topics: readonly ChoiceTopic[]][] = [
  ['phone', 3, wear],
  ['pad', 4, rabbits],
  ['pc', 6, books],
]

/** Where a level's cell stands among the strip's. */
const placeOf = (flow: Flow, level: number) =>
  flow.client.evaluate((text) => {
    const { client } = window as unknown as { client: { find(path: string): { node: { children: Cell[] } } } }
    // Gives -1 while no cell bears the level's number. The cells hold text, so the number is
    // passed as a string.
    return client.find('difficult_select/levelList').node.children.findIndex((cell) => cell.level.text === text)
  }, `${level}`)
interface Cell {
  level: { text: string }
}

test.for(games)(
  'a watch game is won from the arena to its result: %s, level %d',
  async ([device, level, topics], { open }) => {
    const flow = await open({ disk, host: { device } })
    await enterArena(flow)
    // Stars for last week's places in two games.
    for (let i = 0; i < 2; i++) {
      await flow.see('week_reward/btnSure')
      await flow.step(1100)
      await flow.tap('week_reward/btnSure')
    }
    await flow.gone('week_reward')
    await flow.tap('new_pkmain/btnObserve')
    await flow.page.getByRole('button', { name: 'All downloaded', exact: true }).click()
    const first = 'difficult_select/levelList/0'
    await flow.see(first)
    // The strip begins with the newest level.
    await flow.step(2000)
    // Turns the strip until the level has a cell. The place is asked for anew afterwards, as it
    // may differ after each turn.
    while ((await placeOf(flow, level)) < 0) {
      await flow.tap('difficult_select/btnLeft')
      await flow.step(1100)
    }
    await flow.tap(`difficult_select/levelList/${await placeOf(flow, level)}`)

    const game = `game_${level}`
    await flow.see(`${game}/btnJudge`)
    // The clouds go first.
    await flow.gone('layer_translate_bg')
    for (const { topicDropAnswerName } of topics) {
      // One topic can want several answers, parted by commas, and all are tapped before the judge.
      // The box is named by what follows the first three characters of the answer's name.
      for (const name of topicDropAnswerName.split(',')) await flow.tap(`${game}/selectBox/${name.slice(3)}`)
      await flow.tap(`${game}/btnJudge`)
      await flow.step(3100)
    }
    await flow.tap('pk_settle/btnGet')
    await flow.gone('game_main')
    await flow.gone(game)
    await flow.see(first)
    const asked = (await flow.requests()).filter(({ path }) => /gameObserve\/(play|end)/.test(path))
    // Arrays must agree in length too, so exactly one `play` and one `end` may have been sent, in
    // this order.
    expect(asked).toMatchObject([{ body: { level, use_unexpect: null } }, { body: { result: { finished: true } } }])
    // The result has to carry four times, whichever of the games was played.
    expect(asked[1].body).toMatchObject({
      result: { times: [expect.any(Number), expect.any(Number), expect.any(Number), expect.any(Number)] },
    })
  },
)
