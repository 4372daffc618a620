import { load, pages } from 'virtual:pages'
import { DragObj } from '../component/script/DragObj'
import { DragView } from '../component/script/DragView'
import { DropObj } from '../component/script/DropObj'
import { InputBox } from '../component/script/InputBox'
import { matching_game } from '../component/script/matching_game'
import { matching_item } from '../component/script/matching_item'
import { QoBaseKeyboard } from '../component/script/QoBaseKeyboard'
import { QoInputImage } from '../component/script/QoInputImage'
import { QoKey } from '../component/script/QoKey'
import { SelectableObj } from '../component/script/SelectableObj'
import { SelectBox } from '../component/script/SelectBox'
import { knowPages, REG } from '../core/layout/registry'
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
import { annularPro } from '../runtime/annularPro'
import { boxRunTime, boxRunTimeStyle } from '../runtime/boxRunTime'
import { button_runTime } from '../runtime/button_runTime'
import { CZinnyBox } from '../runtime/CZinnyBox'
import { CZinnyImage } from '../runtime/CZinnyImage'
import { guideFingerRuntime } from '../runtime/guideFingerRuntime'
import { ImageNoCursirRunTime, ImageRunTime, ImageSoundRunTime } from '../runtime/ImageRunTime'
import { QoSkeleton } from '../runtime/QoSkeleton'
import { text_input } from '../runtime/text_input'
import { warningAni } from '../runtime/warningAni'
import { new_win_runTime, win_runTime } from '../runtime/win_runTime'
import * as keyboards from '../ui/key_board/keyboards'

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
  QoSkeleton,
  win_runTime,
  new_win_runTime,
  annularPro,
  warningAni,
  text_input,
  guideFingerRuntime,
  SelectBox,
  SelectableObj,
  InputBox,
  QoInputImage,
  QoKey,
  QoBaseKeyboard,
  DragView,
  DragObj,
  DropObj,
  matching_game,
  matching_item,
}

/** Fills the registry: the controls by their kind or name, the pages by their place. */
export function fillRegistry() {
  for (const [key, kind] of Object.entries({ ...KINDS, ...CONTROLS })) REG(key, kind)
  for (const [name, keyboard] of Object.entries(keyboards)) REG(`ui.key_board.${name}`, keyboard)
  knowPages(pages, load)
}
