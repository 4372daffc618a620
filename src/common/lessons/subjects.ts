/**
 * Subjects in the service's records; 100 and 101 are second kinds of maths and Chinese and treated like them.
 * The framework's list of the same name is for messages to the host, and has other numbers.
 */
export enum E_SUBJECT_TYPE {
  MATHEMATICS = 0,
  CHINESE = 1,
  ENGLISH = 2,
  CODE = 3,
  ART = 4,
  MATHEMATICS_AB = 100,
  CHINESE_AB = 101,
}

/** Names by subject, for reports. */
export const E_SUBJECT_NAME = ['益智', '口才', '英语', '编码', '美术'] as const

/** Categories of courses. */
export enum ECLASS_TYPE {
  CAL_COUSE = 206,
  SD_COUSE = 183,
  MATH_COUSE = 36,
  /** From kindergarten to school. */
  YOUNG_JOIN = 462,
  ACTIVITY_COUSE = 1,
}

/** Categories of courses, and one for all of them together. */
export enum ECLASS_TYPE_NEW {
  CAL_COUSE = 206,
  SD_COUSE = 183,
  MATH_COUSE = 36,
  YOUNG_JOIN = 462,
  ACTIVITY_COUSE = 1,
  ALL = 999998,
}

/** Categories of courses under the names that the course centre uses. */
export enum EX_CLASS_TYPE {
  CALCULATE = 206,
  SODOKU = 183,
  MATH = 36,
  YOUNG = 462,
  ACTIVITY = 1,
}
