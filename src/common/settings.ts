/** What else the deployment decides; where its servers are stands in `servers.ts`. The start fills it. */
export const settings = {
  /** Ten characters shared with the service. They prove that a picture puzzle was solved in this client. */
  puzzleKey: '',
  /** Id of the account that sees a reduced client, until the service names another. */
  reviewAccount: '',
  /** Telephone number of the people who help with lessons. */
  hotline: '',
  /** The video that presents the English course. */
  englishVideo: '/client-guide/guide.mp4',
  /** Where families book the holiday class that the sudoku tournament shows. */
  applyUrl: '/holiday_class',
  /** For builds that a store reviews for pads: English, programming and the playground hide. */
  padReview: false,
  /** Names of the client's files that are kept under others, such as one with a version. */
  files: {} as Record<string, string>,
}
