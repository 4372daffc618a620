/*
 * Gives each sound call a label to tap: single effects above, repeats and ways to stop them in the
 * middle, music below. Effects that report their end do so through `done`, which writes into one
 * shared label.
 */
import { Label } from '../../../src/engine/nodes/label'
import { sound } from '../../../src/engine/sound/sound'
import { make, room, shelf } from './exhibit'

/**
 * Each name needs its file: 'pop' is played from sheet/pop.wav.
 */
const EFFECTS = ['click', 'catch', 'right', 'wrong', 'win', 'star', 'pop']

/** Effects that overlap, the one music channel, and what stops what. */
export function show() {
  const said = make(Label, { text: '…', fontSize: 30, color: '#80888D' })
  // Replaces the text, so of effects that overlap only the last to end stays readable.
  const say = (text: string) => (said.text = text)
  const button = (text: string, tap: () => void) => {
    const node = make(Label, { text, fontSize: 34, color: '#2E8FE0', underline: true })
    node.on('click', node, tap)
    return node
  }
  const path = (name: string) => `sheet/${name}.wav`
  const music = 'sheet/bgmusic.mp3'
  // 'stop pop' works by path, the same one the endless pop was started with. `times: 0` means
  // endless, not silent.
  return room(
    shelf(
      0,
      EFFECTS.map((name) => [
        '',
        button(name, () =>
          sound.play(path(name), { done: (played) => say(`${name} ${played ? 'ended' : 'is missing'}`) }),
        ),
      ]),
    ),
    shelf(270, [
      ['three times', button('star × 3', () => sound.play(path('star'), { times: 3, done: () => say('three times') }))],
      ['endless until stopped', button('pop ∞', () => sound.play(path('pop'), { times: 0 }))],
      ['stops one by its path', button('stop pop', () => sound.stop(path('pop')))],
      ['stops effects, not music', button('stop effects', () => sound.stopEffects())],
    ]),
    shelf(540, [
      ['the one music channel', button('music', () => sound.playMusic(music))],
      ['', button('stop music', () => sound.stopMusic())],
      ['all at once', button('stop all', () => sound.stopAll())],
      ['what was heard', said],
    ]),
  )
}
