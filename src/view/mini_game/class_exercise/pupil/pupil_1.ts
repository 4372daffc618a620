import { town } from '../../../../ui/mini_game/class_exercise/plans'
import { pupil_1 as layout } from '../../../../ui/mini_game/class_exercise/pupil/pupil_1'
import { ClassMap } from '../base/ClassMap'

/** The sweet town. */
export class pupil_1 extends ClassMap(layout, town) {}
