import type { Image } from '../../../../engine/nodes/image'
import type { Label } from '../../../../engine/nodes/label'
import { edgeOn } from '../../../../ui/home/card_parts'

/** Gives a card's button a face and words. */
export function dress(face: Image, label: Label, skin: string, text: string, color = '#FFFFFF') {
  face.skin = skin
  Object.assign(label, { text, color, ...edgeOn(skin) })
}
