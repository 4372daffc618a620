import { compare } from './compare'

/** Which of two numbers is larger, up to 9. */
export class gameMode1_3 extends compare({
  level: 1,
  index: 3,
  title: '请判断下面数字的大小，分别填入正确的符号吧。',
  most: 9,
  tries: 20,
  lastResort: 1,
}) {}
