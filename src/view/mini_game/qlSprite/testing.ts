import { vi } from 'vitest'
import { clock } from '../../../clock/clock'
import { xs } from '../../../core/request/xs'
import { Template } from '../../../engine/skeleton/template'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { settle } from '../../testing'

/** Opens the stage of a pad, on which nothing is drawn. */
export async function openPad() {
  const screen = document.createElement('div')
  screen.style.cssText = 'width:1024px;height:768px'
  document.body.append(screen)
  await stage.open({ width: 2048, height: 1536 }, screen)
  stage.view.renderable = false
}

/** The playground's server for a test, and what was heard. */
export class Park {
  /** What it answers, by the end of the path; a function gets the body, and a number is the code of a refusal. */
  readonly answers: Record<string, unknown> = {}
  readonly asked: { path: string; body: unknown }[] = []
  /** Names of the sounds that were played, and of the music. */
  readonly said: string[] = []
  readonly music: string[] = []
  private late: (() => void)[] | undefined

  constructor() {
    CGameInfo.destroy()
    vi.spyOn(xs, 'reqProto').mockImplementation(async ({ proto, reqData }) => {
      const path = proto.split('/').pop()!
      this.asked.push({ path, body: reqData })
      if (this.late) await new Promise<void>((done) => this.late?.push(done))
      const answer = this.answers[path]
      const data = typeof answer === 'function' ? answer(reqData) : answer
      if (typeof data === 'number') throw Object.assign(new Error(path), { data: { code: data, msg: '' } })
      return { respData: data, protoData: { code: 200, data: structuredClone(data) } } as never
    })
    // Figures without a file end their clips at once.
    vi.spyOn(Template.prototype, 'load').mockImplementation(async function (this: Template) {
      this.failed = true
      this.event('failed')
      return false
    })
    const name = (path: string) =>
      path
        .split('/')
        .pop()!
        .replace(/\.\w+$/, '')
    vi.spyOn(sound, 'play').mockImplementation((path, { done } = {}) => {
      this.said.push(name(path))
      clock.once(1000, {}, () => done?.(true))
      return { destroyed: true, stop() {} } as never
    })
    vi.spyOn(sound, 'playMusic').mockImplementation((path) => {
      this.music.push(name(path))
      return { destroyed: true } as never
    })
  }

  /** Keeps all answers back until `answer`. */
  wait() {
    this.late = []
  }
  async answer() {
    const { late } = this
    this.late = undefined
    for (const done of late ?? []) done()
    await settle()
  }

  count = (path: string) => this.asked.filter((one) => one.path === path).length
  bodies = (path: string) => this.asked.filter((one) => one.path === path).map(({ body }) => body)
}

export async function pass(ms: number, step = 100) {
  for (let passed = 0; passed < ms; passed += step) {
    clock.advance(step)
    await settle()
  }
}
