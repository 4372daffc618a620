import { kept } from '../kept.ts'

/** Speaks a sentence, in Chinese or in English. */
export async function speech(words: string): Promise<Int16Array> {
  const voice = /\p{Script=Han}/u.test(words) ? 'cmn' : 'en'
  // A friendly, unhurried voice.
  const manner = ['-v', voice, '-s', '140', '-p', '68']
  const wav = await kept('voices/#.wav', [...manner, words].join(' '), async () => {
    // Large, and only needed here. An instance says one sentence.
    const { default: speaker } = await import('espeak-ng')
    const { FS } = await speaker({ arguments: [...manner, '-w', '/said.wav', words] })
    return Buffer.from(FS.readFile('/said.wav'))
  })
  return new Int16Array(Uint8Array.from(wav.subarray(wav.indexOf('data') + 8)).buffer)
}
