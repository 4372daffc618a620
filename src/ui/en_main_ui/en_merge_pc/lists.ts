/*
 * Two pages of one pattern, the common test page and over it a strip that scrolls sideways; the
 * strip's height is that of the cards meant for it, 397 for months and 500 for stages, and has to
 * change with them.
 */
import { stageOf } from '../../../component/look/page'
import { layout } from '../../../core/layout/layout'
import { view } from '../../../core/layout/makers'
import { strip, testPage } from './test_parts'

export const en_month_list = layout((v) => view(stageOf(v), ...testPage(v, '月度测评'), strip(397)))
export const en_phase_list = layout((v) => view(stageOf(v), ...testPage(v, '阶段测评'), strip(500)))
