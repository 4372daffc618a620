import { load, pages } from 'virtual:pages'
import { knowPages, REG } from '../core/layout/registry'
import { Button } from '../engine/button'
import { Clip } from '../engine/clip'
import { FontClip } from '../engine/font_clip'
import { HBox } from '../engine/hbox'
import { TextInput } from '../engine/input/text_input'
import { Label } from '../engine/label'
import { List } from '../engine/list'
import { Node } from '../engine/node'
import { Panel } from '../engine/panel'
import { RichText } from '../engine/rich_text'
import { Circle, Drawing, Pie, Poly, Rect } from '../engine/shapes'
import { boxRunTime, boxRunTimeStyle } from '../runtime/boxRunTime'
import { button_runTime } from '../runtime/button_runTime'
import { CZinnyBox } from '../runtime/CZinnyBox'
import { CZinnyImage } from '../runtime/CZinnyImage'
import { ImageNoCursirRunTime, ImageRunTime, ImageSoundRunTime } from '../runtime/ImageRunTime'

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

/** The client's own controls, for layouts that come as data and name them in `runtime`. */
const CONTROLS = {
  ImageRunTime,
  ImageNoCursirRunTime,
  ImageSoundRunTime,
  boxRunTime,
  boxRunTimeStyle,
  button_runTime,
}

/** Fills the registry: the controls by their kind or name, the pages by their place. */
export function fillRegistry() {
  for (const [key, kind] of Object.entries({ ...KINDS, ...CONTROLS })) REG(key, kind)
  knowPages(pages, load)
}
