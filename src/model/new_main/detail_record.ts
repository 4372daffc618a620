/** Flags of the service: 0 or 1, or true. */
type Flag = number | boolean | null

/** Something that was shown in the lesson. */
export interface TeachingTool {
  /** "video", or a picture. */
  type?: string
  cover?: string
  url?: string
}

/** All about one live lesson. The service leaves out what the lesson hasn't got. */
export interface LessonDetail {
  chapter?: {
    chapterName?: string | null
    /** The topic. */
    subjectName?: string | null
    tableName?: string | null
    /** An `E_SUBJECT_TYPE`. */
    subjectType?: number
    coverUrl?: string | null
    /** What the child will learn, in HTML. */
    description?: string | null
  } | null
  liveInfo?: {
    liveId?: number
    /** "2021-03-05 18:00", in the server's zone. */
    startTime?: string
    /** An `ELIVE_STATU`. */
    liveStatus?: number
    /** 2 is a free lesson. */
    courseType?: number
  } | null
  /** An `ECHECK_STATUS`. */
  checkStatus?: number
  /** Stars won. */
  totalScore?: number | null
  /** `missedLessonStatus` is an `E_MISSED_COURSE_STATUS`. */
  remedial?: { missedLessonStatus?: number } | null

  // What belongs to it, and whether the child did it

  prepare?: { prepareStatus?: Flag; userPrepareStatus?: Flag } | null
  onlineWork?: { onlineWorkStatus?: Flag; userOnlineWorkStatus?: Flag; userOnlineWorkRate?: string | number } | null
  /** `limitTime` is the deadline in seconds, 0 for none. */
  littleTeacher?: {
    littleTeacherStatus?: Flag
    userLittleTeacherStatus?: Flag
    littleTeacherScore?: number
    limitTime?: number
  } | null
  summary?: { summaryStatus?: Flag; userSummaryStatus?: Flag; summaryUrl?: string | null } | null
  review?: { reviewStatus?: Flag; userReviewStatus?: Flag } | null
  childrenSong?: { childSongStatus?: Flag; userChildSongStatus?: Flag; childSongUrl?: string | null } | null
  evaluation?: { evaluationStatus?: Flag } | null
  teachingTool?: { coverUrl?: TeachingTool[] | null } | null
  /** `status` tells how far the recording is, below 0 that it failed; `expire` are days. */
  playback?: { data?: { status?: number; expire?: number } | null } | null
}
