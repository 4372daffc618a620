import { CTimeTool } from '../tools/CTimeTool'
import { ofChild } from './of_child'

/** Notes that something has happened to the child today. */
export const setLocalStorage = (key: string): Promise<boolean> => ofChild.disk.write(today(key), true)

/** Whether it has happened today. */
export const isNotedToday = async (key: string): Promise<boolean> => !!(await ofChild.disk.read(today(key)))

const today = (key: string) => `${new CTimeTool().getYearDateString('横线')}_${key}`
