import { load, pages } from 'virtual:pages'
import { knowPages, REG } from '../core/layout/registry'
import { Button } from '../engine/button'
import { Clip } from '../engine/clip'
import { FontClip } from '../engine/font_clip'
import { HBox } from '../engine/hbox'
import { Image } from '../engine/image'
import { TextInput } from '../engine/input/text_input'
import { Label } from '../engine/label'
import { List } from '../engine/list'
import { Node } from '../engine/node'
import { Panel } from '../engine/panel'
import { RichText } from '../engine/rich_text'
import { Circle, Drawing, Pie, Poly, Rect } from '../engine/shapes'

/** The kinds that layouts name. */
const KINDS = {
  View: Node,
  Scene: Node,
  Box: Node,
  HBox,
  Image,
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

/** Fills the registry: the controls by their kind, the pages by their place. */
export function fillRegistry() {
  for (const [key, kind] of Object.entries(KINDS)) REG(key, kind)
  knowPages(pages, load)
}
