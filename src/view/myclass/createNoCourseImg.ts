import { NoCourseImg } from '../../component/look/NoCourseImg'
import { MyClassControl } from '../../model/my_class/MyClassControl'

/** What stands where there are no lessons, as large as the latest page of lessons has it. */
export const createNoCourseImg = () => new NoCourseImg(MyClassControl.ins().isIpad)
