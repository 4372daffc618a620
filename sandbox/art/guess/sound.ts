import { music, type SoundName, sounds, voice } from '../kit/sound/sounds.ts'
import type { Sound } from '../kit/sound/synth.ts'

/** A sound that fits a path's name; a name that tells nothing is taken for a spoken instruction. */
export function guessSound(path: string): Sound {
  const name = path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '')
  if (path.endsWith('.mp3') || /bgm|theater|music$/i.test(name))
    return music([...name].length % 7, 0.36 + ([...name].length % 4) * 0.04)
  const noise = noiseOf(name)
  return noise ? sounds[noise]() : voice()
}

/** The noise that a file's name tells of. */
export const noiseOf = (name: string) => names.find(([, words]) => words.test(name))?.[0]

const names: [SoundName, RegExp][] = [
  ['right', /right|correct|zhengque|success|succ/i],
  ['wrong', /wrong|error|cuowu/i],
  ['win', /win|complete|upgrade|reward|jl$|achi_new/i],
  ['lose', /lose|fail|sad/i],
  ['star', /star|xing|light|ring|bell/i],
  ['coin', /coin|gold|jinbi/i],
  ['open', /open(box|store)?$|unlock|box/i],
  ['catch', /catch|pick|drag/i],
  ['drop', /drop|put|down/i],
  ['count', /count|second|ready|time/i],
  ['go', /^go$|start/i],
  ['sleep', /sleep|tired/i],
  ['whoosh', /change|move|fly|whoosh/i],
  ['click', /click|btn|button|tap/i],
  ['pop', /pop|bubble|chi|eat/i],
]
