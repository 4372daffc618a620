/** A topic in which the child chooses among pictures. */
export interface ChoiceTopic {
  /** What each choice shows. */
  answerImg: readonly string[]
  /** What it shows while it is chosen, where that is another picture. */
  answerImgBG?: readonly string[]
  /** The right choices, by their places: "sel0,sel3". */
  topicDropAnswerName: string
}
