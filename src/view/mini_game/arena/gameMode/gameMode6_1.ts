import { compare } from './compare'

/** Which of two numbers is larger, up to 100. */
export class gameMode6_1 extends compare({
  level: 6,
  index: 1,
  title: '请你判断下面数字的大小，填入正确的符号吧。',
  most: 100,
  tries: 30,
  lastResort: 11,
}) {}
