import { infant_1 as layout } from '../../../../ui/mini_game/class_exercise/infant/infant_1'
import { wood } from '../../../../ui/mini_game/class_exercise/plans'
import { ClassMap } from '../base/ClassMap'

/** The wood. */
export class infant_1 extends ClassMap(layout, wood) {}
