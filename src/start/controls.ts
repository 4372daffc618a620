/*
 * Gives the layout registry the controls that a layout can name as data, without an import of
 * their classes. One table holds the client's own controls; the keyboards come as a whole module,
 * under a prefix. Nothing is registered on import: fillControls must have run before a layout
 * looks up one of these names.
 */
import { NoCourseImg } from '../component/look/NoCourseImg'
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
import { REG } from '../core/layout/registry'
import { annularPro } from '../runtime/annularPro'
import { boxRunTime, boxRunTimeStyle } from '../runtime/boxRunTime'
import { button_runTime } from '../runtime/button_runTime'
import { guideFingerRuntime } from '../runtime/guideFingerRuntime'
import { ImageNoCursirRunTime, ImageRunTime, ImageSoundRunTime } from '../runtime/ImageRunTime'
import { QoSkeleton } from '../runtime/QoSkeleton'
import { text_input } from '../runtime/text_input'
import { warningAni } from '../runtime/warningAni'
import { new_win_runTime, win_runTime } from '../runtime/win_runTime'
import * as keyboards from '../ui/key_board/keyboards'

/**
 * The key is what a layout has to write in `runtime`. As the entries are shorthand, renaming a
 * class here renames it for the layouts, too.
 */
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
  NoCourseImg,
}

/** Registers the client's own controls, for layouts that come as data and name them in `runtime`, and the keyboards. */
export function fillControls() {
  for (const [name, kind] of Object.entries(CONTROLS)) REG(name, kind)
  // Whatever the module exports gets a name here, so a helper exported there would be registered
  // like a keyboard.
  for (const [name, keyboard] of Object.entries(keyboards)) REG(`ui.key_board.${name}`, keyboard)
}
