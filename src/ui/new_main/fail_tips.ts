/*
 * Warns that the device may be too weak; note gets asPad because the pad builder here takes no v.
 */
import { asPad, note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** All screens show it as pads do. */
export const fail_tips = layout({
  pad: () =>
    note(asPad, {
      who: 'koala',
      title: '温馨提示',
      text: ['labelTips', '当前您的设备配置过低，进入可能导致应用闪退，建议更换设备'],
      go: ['btnRemove', '确定'],
      close: 'btnClose',
      board: 'imgScale',
    }),
})
