import type { ChoiceTopic } from '../src/model/mini_game/watch_game/topics/choices'
import { enterArena } from './enter_arena'
import type { Flow } from './flow'

/** Where a level's cell stands among the strip's. */
const placeOf = (flow: Flow, level: number) =>
  flow.client.evaluate((text) => {
    const { client } = window as unknown as { client: { find(path: string): { node: { children: Cell[] } } } }
    return client.find('difficult_select/levelList').node.children.findIndex((cell) => cell.level.text === text)
  }, `${level}`)
interface Cell {
  level: { text: string }
}

/** A child who has come further in the arena plays a level from the door to its result. */
export async function winWatchGame(flow: Flow, level: number, topics: readonly ChoiceTopic[]) {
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
    for (const name of topicDropAnswerName.split(',')) await flow.tap(`${game}/selectBox/${name.slice(3)}`)
    await flow.tap(`${game}/btnJudge`)
    await flow.step(3100)
  }
  await flow.tap('pk_settle/btnGet')
  await flow.gone('game_main')
  await flow.gone(game)
  await flow.see(first)
}
