import { outlines } from '../../component/look/words'
import type { Node } from '../../engine/node'
import type { Label } from '../../engine/nodes/label'
import { FILLED } from '../../ui/new_login/parts'

/** Shows whether a form can be sent: its button takes taps, or is grey. */
export function enable(button: Node & { skin: string }, isEnabled: boolean) {
  const { skin, colour } = isEnabled ? FILLED.go : FILLED.off
  button.mouseEnabled = isEnabled
  button.skin = skin
  const caption = button.childByName<Label>('caption')
  if (caption) caption.strokeColor = outlines[colour]
}
