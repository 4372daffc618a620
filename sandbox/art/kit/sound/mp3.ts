import { createMp3Encoder } from 'wasm-media-encoders'
import { kept } from '../kept.ts'

/** Samples a second of all sounds. They have one channel. */
export const rate = 22050

/** Thousands of bits a second. It is constant: with another one, browsers tell a wrong length. */
const bitrate = 32
/** How many samples a frame has, and how many the encoder puts before a sound. */
const [FRAME, DELAY] = [576, 576]

const encoder = createMp3Encoder()

/** The sound as an MP3 file. */
export function mp3(samples: Int16Array): Promise<Buffer> {
  const source = Buffer.from(samples.buffer, samples.byteOffset, samples.byteLength)
  return kept(`sounds/${bitrate}/#.mp3`, source, async () => {
    const tool = await encoder
    tool.configure({ sampleRate: rate, outputSampleRate: rate, channels: 1, bitrate })
    // A copy each, as the tool gives all pieces in one place.
    const begin = Buffer.from(tool.encode([Float32Array.from(samples, (value) => value / 32768)]))
    const sound = Buffer.concat([begin, tool.finalize()])
    return Buffer.concat([info(sound, samples.length), sound])
  })
}

/**
 * A frame that tells players how much silence the encoder has added at both ends: they leave it out, so that loops have
 * no gap.
 */
function info(sound: Buffer, length: number): Buffer {
  const bytes = (72_000 * bitrate) / rate
  const frames = Math.round(sound.length / bytes)
  const frame = Buffer.alloc(Math.floor(bytes))
  sound.copy(frame, 0, 0, 4)
  // It has no byte more, as some frames do.
  frame[2] &= ~2
  frame.write('Info', 13)
  // Of what follows it has the number of frames and of bytes.
  frame.writeUInt32BE(3, 17)
  frame.writeUInt32BE(frames, 21)
  frame.writeUInt32BE(frame.length + sound.length, 25)
  frame.write('LAME', 29)
  // 12 bits each.
  frame.writeUIntBE(DELAY * 0x1000 + frames * FRAME - length - DELAY, 50, 3)
  return frame
}
