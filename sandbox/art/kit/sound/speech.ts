import { kept } from '../kept.ts'

/** Speaks a sentence, in Chinese or in English, as a WAV file. */
export function speech(words: string): Promise<Buffer> {
  const voice = /\p{Script=Han}/u.test(words) ? 'cmn' : 'en'
  // A friendly, unhurried voice.
  const manner = ['-v', voice, '-s', '140', '-p', '68']
  return kept('voices/#.wav', [...manner, words].join(' '), async () => {
    // Large, and only needed here. An instance says one sentence.
    const { default: speaker } = await import('espeak-ng')
    const { FS } = await speaker({ arguments: [...manner, '-w', '/said.wav', words] })
    return Buffer.from(FS.readFile('/said.wav'))
  })
}
