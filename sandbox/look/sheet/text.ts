/*
 * Shows labels, input fields and rich text on three shelves. The link and the first field report
 * what happens to them in one shared label on the last shelf, each event replacing the one before.
 * The other samples differ only in their settings and have no listeners here.
 */
import { TextInput } from '../../../src/engine/input/text_input'
import { Label } from '../../../src/engine/nodes/label'
import { RichText } from '../../../src/engine/nodes/rich_text'
import { make, room, shelf } from './exhibit'

/**
 * Long enough to overflow both samples: 24 full-width characters at 26 px take about 624 px
 * against 260, and at 30 px about 720 against 200.
 */
const poem = '床前明月光，疑是地上霜。举头望明月，低头思故乡。'
/**
 * Spread first into each field, so that a sample can override it: the one with several lines is
 * 150 high instead of 70.
 */
const field = {
  width: 330,
  height: 70,
  fontSize: 32,
  font: 'HuaKang',
  color: '#36515B',
  promptColor: '#9AABB3',
} as const

export function show() {
  const heard = make(Label, { text: '…', fontSize: 26, color: '#80888D' })
  const link = make(RichText, {
    width: 340,
    innerHTML:
      '<span style="color:#36515B;font-size:30px">我已阅读<a href="agreement" style="color:#2E8FE0">《用户协议》</a><br/><b style="color:#EF713A;font-size:44px">很重要</b></span>',
  })
  // The listener gets the `href` as written, here 'agreement', and only reports it; nothing is
  // opened.
  link.on('link', link, (href) => (heard.text = `link: ${href}`))
  const typed = make(TextInput, { ...field, prompt: '请输入名字' })
  typed.on('input', typed, () => (heard.text = `input: ${typed.text}`))
  typed.on('enter', typed, () => (heard.text = `enter: ${typed.text}`))
  // The lower shelves pass 400 where the first passes 310, as their fields are 330 wide and the
  // rich text 340.
  return room(
    shelf(
      0,
      [
        ['display font, 30 px', make(Label, { text: '今天 10:30 上课', font: 'HuaKang', fontSize: 30 })],
        [
          'outlined, 60 px',
          make(Label, {
            text: '开始 123',
            font: 'HuaKangw9',
            fontSize: 60,
            color: '#fff',
            stroke: 8,
            strokeColor: '#EF713A',
          }),
        ],
        ['wrapped, leading 12', make(Label, { text: poem, fontSize: 26, width: 260, wordWrap: true, leading: 12 })],
        [
          'right and middle in 260 × 120',
          make(Label, { text: '靠右', fontSize: 34, width: 260, height: 120, align: 'right', valign: 'middle' }),
        ],
        ['cut off at 200', make(Label, { text: poem, fontSize: 30, width: 200, overflow: 'hidden' })],
        ['underlined, spaced', make(Label, { text: 'Hello 你好', fontSize: 34, underline: true, letterSpacing: 4 })],
      ],
      310,
    ),
    shelf(
      270,
      [
        ['any text, Chinese input too', typed],
        [
          'digits only, 11 at most',
          make(TextInput, { ...field, prompt: '请输入手机号', restrict: '0-9', maxChars: 11 }),
        ],
        ['a password', make(TextInput, { ...field, prompt: '请输入密码', type: 'password', text: 'abc123' })],
        ['several lines', make(TextInput, { ...field, height: 150, multiline: true, prompt: '写点什么' })],
      ],
      400,
    ),
    shelf(
      540,
      [
        ['rich text with a link', link],
        ['what was heard', heard],
      ],
      400,
    ),
  )
}
