/** `attendClass`: the user's grade. */
export enum E_CLASS {
  KID_1 = 1,
  KID_2 = 2,
  KID_3 = 3,
  YOUND_1 = 4,
  YOUND_2 = 5,
  YOUND_3 = 6,
  YOUND_4 = 7,
}

/** `payStatus` of the user. */
export enum E_PAY_STATUS {
  NORMAL = 0,
  PAYED = 1,
}

/** `studentType` of the user. */
export enum E_STUDENT_TYPE {
  NORMAL = 0,
  VIP = 1,
}

/** `isGradeEvaluation` of the user: whether the evaluation of the grade is due. */
export enum E_NEED_EVALUATION {
  NO = 0,
  YES = 1,
}

/** `is_new_user` of a login's answer, `isNewUser` of the user. */
export enum E_IS_NEW_USER {
  OLD = 0,
  NEW = 1,
}

/** Kind of device in the home's data. */
export enum EDEV_TYPE {
  IPAD = 2,
  PC = 4,
  ANDROID = 5,
}

const noGrade = '不在范围内'

/** Names that reports use. */
export const Constant = {
  /** By grade. */
  E_CLASS_NAME: [
    noGrade,
    '幼儿园小班',
    '幼儿园中班',
    '幼儿园大班',
    '小学一年级',
    '小学二年级',
    '小学三年级',
    '小学四年级',
    noGrade,
  ],
  /** By the page type of an activity pop-up. */
  E_PAGE_NAME: [
    '其他页面',
    '首页',
    '测评中心',
    '定级测评',
    '专题测评',
    '我的课程',
    '学习录播课',
    '精品录播课',
    '入门课',
    '互动AI课',
    '家长课堂',
    '其他页面',
    '游乐园',
    '精灵之家',
    '大直播报名弹窗',
  ],
} as const
