import { HomeConst } from '../../../common/home'
import type { Image } from '../../../engine/image'
import type { Label } from '../../../engine/label'

const { IMG_BTN_BG_GARY, IMG_BTN_BG_ORANGE, IMG_BTN_BG_BLUE } = HomeConst

/** White words stand out by the darker edge of the face that they are on. */
const EDGES: Record<string, string> = {
  [IMG_BTN_BG_GARY]: '#98A3AB',
  [IMG_BTN_BG_ORANGE]: '#EF713A',
  [IMG_BTN_BG_BLUE]: '#2E8FE0',
}

/** Gives a card's button a face and words. Coloured words have no edge. */
export function dress(face: Image, label: Label, skin: string, text: string, color = '#FFFFFF') {
  face.skin = skin
  label.text = text
  label.color = color
  label.strokeColor = EDGES[skin] ?? ''
  label.stroke = EDGES[skin] ? 9 : 0
}
