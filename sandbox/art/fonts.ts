import { readdirSync, readFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import subsetFont from 'subset-font'
import { fontFiles } from './kit/words.ts'

/** What most children and their teachers are called. */
const NAMES =
  '王李张刘陈杨黄赵吴周徐孙马朱胡郭何林高罗郑梁谢宋唐许韩邓冯曹彭曾肖田董潘袁蔡蒋余于杜叶程魏苏吕丁任卢姚沈钟姜崔谭陆范汪廖石金韦贾夏付方邹熊白孟秦邱侯江尹薛闫段雷龙黎史陶贺毛郝顾龚邵万覃武钱戴严莫孔向常汤' +
  '梓涵轩萱睿熙昊宇浩晨欣怡诗雨子思佳嘉琪妍婷晗诺依然皓铭泽博文俊杰豪逸彤彦淇菲雯静瑶瑞琳悦可馨紫墨沐语桐若曦芷柔艺凡翰霖毅昕航辰源润祺桦煜煊钰珊珂琦璇莹莉颖雅韵乐安宁心一天明志强伟芳娜敏丽娟艳磊洋勇军涛超鹏飞华平刚桂英兰玉红霞玲燕萍'

/** A font's file holds a part of a large font. */
interface Part {
  of: keyof typeof fontFiles
  has: (letter: string) => boolean
}

const CHINESE = /[\u3400-\u9fff]/
const isChinese = (letter: string) => CHINESE.test(letter)

/**
 * The display font in parts, so that no page waits for letters that hardly any shows. Both weights are one font here, and
 * the client takes from the first what the second lacks.
 */
const parts: Record<string, Part> = {
  'fonts/HuaKang.ttf': { of: 'chinese', has: (letter) => !isChinese(letter) || usual().has(letter) },
  'fonts/HuaKangw9.ttf': { of: 'chinese', has: (letter) => !isChinese(letter) },
  'fonts/Fredoka.woff2': { of: 'latin', has: (letter) => /[ -~×÷•]/.test(letter) },
  ...Object.fromEntries(
    // By the first digit of their code.
    [...'456789'].map((digit): [string, Part] => [
      `fonts/rare${digit}.woff2`,
      { of: 'chinese', has: (letter) => isChinese(letter) && codeOf(letter)[0] === digit && !usual().has(letter) },
    ]),
  ),
}

export const fontPaths = Object.keys(parts)

const cut = new Map<string, Promise<Buffer>>()

/** The font of a path; of one that nobody knows, the display font's signs. */
export function fontAt(path: string): Promise<Buffer> {
  const font = cut.get(path) ?? cutFont(path)
  // Every start of the client asks for some, and cutting keeps the server from all else.
  cut.set(path, font)
  return font
}

async function cutFont(path: string): Promise<Buffer> {
  const { of, has } = parts[path] ?? parts['fonts/HuaKangw9.ttf']
  const letters = ALL.filter(has).join('')
  const targetFormat = path.endsWith('.woff2') ? 'woff2' : 'sfnt'
  return subsetFont(await readFile(fontFiles[of]), letters, { targetFormat })
}

const codeOf = (letter: string) => letter.charCodeAt(0).toString(16)

/** Every letter that a font may have, without the halves of pairs. */
const ALL = Array.from({ length: 0xffff }, (_, code) => String.fromCharCode(code)).filter(
  (letter) => letter >= ' ' && (letter < '\ud800' || letter > '\udfff'),
)

let letters: Set<string> | undefined

/** The letters of the client's own words, of its servers' answers and of names. */
function usual(): Set<string> {
  const read = (folder: string) =>
    (readdirSync(folder, { recursive: true }) as string[])
      .filter((name) => /(?<!\.test)\.ts$/.test(name))
      .map((name) => readFileSync(join(folder, name), 'utf8'))
  letters ??= new Set([NAMES, ...read('src'), ...read('sandbox/service')].join(''))
  return letters
}
