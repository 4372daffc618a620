import { stretched } from '../../component/look/controls'
import { FULL, sized } from '../../component/look/page'
import { FONT, INK } from '../../component/look/words'
import type { Pick } from '../../core/layout/layout'
import { image, label } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

export const art = (name: string) => `pages/myclass/${name}.png`

/** What a subject is about. */
export const subjectIcon = (subject: number) => art(`text_type_${subject}`)

/** A large pill that other things lie on. */
export const plate = { ...stretched('button', 'white'), ...FULL }

/** A round button with its name below; `at` is its middle. */
export const round = <const N extends string, const L extends string>(
  v: Pick,
  [name, caption]: [N, L],
  text: string,
  at: { x: number; y: number },
) => {
  const u = sized(v)
  return [
    image({ var: name, runtime: ImageRunTime, skin: art(name), ...at, width: u(150), height: u(156) }),
    label({
      var: caption,
      text,
      font: FONT,
      fontSize: u(42),
      color: INK,
      stroke: 7,
      strokeColor: '#FFFFFF',
      x: at.x,
      y: at.y + u(80),
      anchorX: 0.5,
    }),
  ] as const
}
