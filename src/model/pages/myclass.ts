import type { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { opens } from '../../core/layout/opens'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { ViewKind } from '../myclass/MyClassConst'
import type { MyClassCategory, SignCount } from '../myclass/records'

const page = { model: 'myclass', type: E_UI_TYPE.LAYER_3, atlas: ['pages/myclass.atlas'] }

/** The child's own lessons. */
export const myclass = {
  /** Those of one subject, or with null all of them. */
  myclass_main: opens<{ subject?: E_SUBJECT_TYPE | null }>({ ...page, type: E_UI_TYPE.LAYER_1, playTrans: true }),
  myclass_list: opens<{ cardInfo: MyClassCategory }>({ ...page, type: E_UI_TYPE.LAYER_2 }),
  /** Missed lessons, trial lessons or a search, within a course and a grade. */
  myclass_child: opens<{ viewType: ViewKind; catePid?: number; grade?: number }>(page),
  /** How often the child was there. */
  myclass_sign: opens<{ signInfo?: SignCount[] }>(page),
}
