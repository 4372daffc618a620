import { readdirSync, readFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { fontWith } from './kit/font.ts'
import { fontFiles } from './kit/words.ts'

/** What most children and their teachers are called. */
const NAMES =
  '王李张刘陈杨黄赵吴周徐孙马朱胡郭何林高罗郑梁谢宋唐许韩邓冯曹彭曾肖田董潘袁蔡蒋余于杜叶程魏苏吕丁任卢姚沈钟姜崔谭陆范汪廖石金韦贾夏付方邹熊白孟秦邱侯江尹薛闫段雷龙黎史陶贺毛郝顾龚邵万覃武钱戴严莫孔向常汤' +
  '梓涵轩萱睿熙昊宇浩晨欣怡诗雨子思佳嘉琪妍婷晗诺依然皓铭泽博文俊杰豪逸彤彦淇菲雯静瑶瑞琳悦可馨紫墨沐语桐若曦芷柔艺凡翰霖毅昕航辰源润祺桦煜煊钰珊珂琦璇莹莉颖雅韵乐安宁心一天明志强伟芳娜敏丽娟艳磊洋勇军涛超鹏飞华平刚桂英兰玉红霞玲燕萍'

/**
 * The display font in parts, so that no page waits for letters that hardly any shows. Both weights are one font here, and
 * the client takes from the first what the second lacks.
 */
const parts: Record<string, (letter: string) => boolean> = {
  'fonts/HuaKang.ttf': (letter) => usual().has(letter),
  'fonts/HuaKangw9.ttf': () => false,
  'fonts/rare.ttf': (letter) => !usual().has(letter),
}

export const fontPaths = [...Object.keys(parts), 'fonts/Fredoka.ttf']

export async function fontAt(path: string): Promise<Buffer> {
  const font = await readFile(path === 'fonts/Fredoka.ttf' ? fontFiles.latin : fontFiles.chinese)
  return parts[path] ? fontWith(font, parts[path]) : font
}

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
