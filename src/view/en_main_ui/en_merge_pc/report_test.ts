import { SENSOR } from '../../../core/analytics/sensor'

/** Reports a tap on a test's button: it begins, or its report is looked at. */
export function reportTest(page_name: string, message: string, test_id: number, isTaken: boolean) {
  const tap = { page_name, message, test_id }
  if (isTaken) SENSOR.ENGLISH.查看报告点击(tap)
  else SENSOR.ENGLISH.开始测试点击(tap)
}
