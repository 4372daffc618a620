import { shore } from '../../../../ui/mini_game/class_exercise/plans'
import { pupil_2 as layout } from '../../../../ui/mini_game/class_exercise/pupil/pupil_2'
import { ClassMap } from '../base/ClassMap'

/** The seaside. */
export class pupil_2 extends ClassMap(layout, shore) {}
