/*
 * Wins a watch game on three devices, each with its own level and topics. Each row of games
 * becomes one test: winWatchGame plays the level with the topics given, and the requests then show
 * that one match was started and finished.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../../sandbox/service/family'
import type { ChoiceTopic } from '../../src/model/mini_game/watch_game/topics/choices'
import { topics as wear } from '../../src/model/mini_game/watch_game/topics/game_3'
import { topics as rabbits } from '../../src/model/mini_game/watch_game/topics/game_4'
import { topics as books } from '../../src/model/mini_game/watch_game/topics/game_6'
import { test } from '../flow'
import { winWatchGame } from '../watch_game'

// She has come further in the arena.
const [, child] = newFamily().children
// The tournament has opened by itself already this week.
const disk = { cookie_info: cookieOf(child), SUDO_KING_OPENTIME: Date.now() }

/**
 * Level and topics belong together: 3 goes with game_3, 4 with game_4 and 6 with game_6. A mixed
 * row would play a level with the topics of another.
 */
const games: [device: 'phone' | 'pad' | 'pc', level: number, topics: readonly ChoiceTopic[]][] = [
  ['phone', 3, wear],
  ['pad', 4, rabbits],
  ['pc', 6, books],
]

test.for(games)(
  'a watch game is won from the arena to its result: %s, level %d',
  async ([device, level, topics], { open }) => {
    const flow = await open({ disk, host: { device } })
    await winWatchGame(flow, level, topics)
    const asked = (await flow.requests()).filter(({ path }) => /gameObserve\/(play|end)/.test(path))
    expect(asked).toMatchObject([{ body: { level, use_unexpect: null } }, { body: { result: { finished: true } } }])
    // There must be exactly four times; their values depend on the run, so any number will do.
    expect(asked[1].body).toMatchObject({
      result: { times: [expect.any(Number), expect.any(Number), expect.any(Number), expect.any(Number)] },
    })
  },
)
