import { load, pages } from 'virtual:pages'
import { knowPages, type PageModule, REG } from '../core/layout/registry'
import { TextInput } from '../engine/input/text_input'
import { Node } from '../engine/node'
import { Button } from '../engine/nodes/button'
import { Clip } from '../engine/nodes/clip'
import { FontClip } from '../engine/nodes/font_clip'
import { HBox } from '../engine/nodes/hbox'
import { Label } from '../engine/nodes/label'
import { List } from '../engine/nodes/list'
import { Panel } from '../engine/nodes/panel'
import { RichText } from '../engine/nodes/rich_text'
import { Circle, Drawing, Pie, Poly, Rect } from '../engine/nodes/shapes'
import { CZinnyBox } from '../runtime/CZinnyBox'
import { CZinnyImage } from '../runtime/CZinnyImage'

/** The kinds that layouts name. */
const KINDS = {
  View: Node,
  Scene: Node,
  Box: CZinnyBox,
  HBox,
  Image: CZinnyImage,
  Label,
  Text: Label,
  Button,
  TextInput,
  FontClip,
  Clip,
  List,
  Panel,
  Sprite: Drawing,
  HTMLDivElement: RichText,
  Rect,
  Poly,
  Circle,
  Pie,
}

/** Folders whose pages stand before anybody has signed in. They do without what `controls.ts` registers. */
const FIRST = ['background_image', 'new_login']

/** Fills the registry: the controls by their kind or name, the pages by their place. */
export function fillRegistry() {
  for (const [key, kind] of Object.entries(KINDS)) REG(key, kind)
  const loaders = Object.entries(load).map(([folder, bring]) => [folder, FIRST.includes(folder) ? bring : later(bring)])
  knowPages(pages, Object.fromEntries(loaders))
}

/** Has a folder's pages bring the other controls along. */
const later = (bring: () => Promise<PageModule>) => async () => {
  const [module, { fillControls }] = await Promise.all([bring(), import('./controls')])
  fillControls()
  return module
}
