import { infant_2 as layout } from '../../../../ui/mini_game/class_exercise/infant/infant_2'
import { snow } from '../../../../ui/mini_game/class_exercise/plans'
import { ClassMap } from '../base/ClassMap'

/** The snowy hill. */
export class infant_2 extends ClassMap(layout, snow) {}
