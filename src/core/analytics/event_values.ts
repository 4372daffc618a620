/** What the statistics call an event, by its key: mostly the key with what the child did before it. */
export const E_STATISTICS_VALUE: { readonly [key: string]: string | undefined } = {
  ...named(
    'tap_',
    `
    registerBoard registerUser registerQuit loginUser textLogin passwordLogin wechatLogin loginFail
    coursePreview evaluateEnter courseSchedule prepareTask classTask previewTask homeworkTask evaluateTask
    detailView preview previewAll classPrepare homework review reviewAll testEnter testTask myClassEnter
    redoClass redoClassFail recordEnter AIRecordEnter radioRecordEnter enterStageEva doStageEva latelyParentEva
    moreLateParentEva indexadventurecamp indexsubjectevaluation dventurediaries campsubjectevaluation camppiece
    campprolative retroactionlearn retroactionplay treasureget repeatplay challengeEnter courseContent
    subjectAnalysis practice setTaskButton getTaskRewards getPlanTaskRewards getEverydayRewards buyFoodClean
    indeGoinexplore indeGoinPiece courseGoinPiece courseGoinChallenge courseGoinAssess campExplain campHelp
    campPiece campAssess campReplenish campComplete campCourseHistory campAIReplenish campStarsReplenish
    campAssessReport inTest achieve_square getTaskReward viewStoryEvent storySpendStar cardAdvertisingSpace
    thisClosure neverShow popWindowClick cardAdvertisingClick`,
  ),
  ...named(
    'open_',
    `
    scheduleUser homeworkAll askForLeave gameStartCount gameCompleteCount buyTicketCount starConsume
    weekRankReward rankListShow winterVacationActivityEnterCount winterVacationActivityCompleteCount
    winterVacationActivityDailyEnterCount winterVacationActivityRankListShow winterVacationActivityResultShow
    winterVacationActivityClothesGot rulepage starprolative ranking viewTasks campReviewCourse campReviewPartake
    achieve_get achieve_exp achieve_gift viewStoryMP3 enterArena exitArena`,
  ),
  ...named('time_', 'inMyClass inRecord'),
  ...named('', 'dventurecamp activateStudentClient renovateTap TestTap'),
  enterAiCampeva: 'tapEnterAiCampeva',
  activityTheater: 'openActivityTheater',
  dischargeFireworks: 'tapDischargeFireworks',
  elfVisitseva: 'open_Visitseva',
  elfElveshomelandeva: 'tap_Elveshomelandeva',
  elfElflevel: 'open_Elflevel',
  elfClickTable: 'tap_ClickTable',
  elfClickCistern: 'tap_ClickCistern',
  elfClickHammock: 'open_ClickHammock',
  elfClickElf: 'open_ClickElf',
  elfClickMood: 'open_ClickMood',
  elfClickFull: 'open_ClickFull',
  elfClickClean: 'open_ClickClean',
  elfClickPower: 'open_ClickPower',
  elfClickHelp: 'open_ClickHelp',
  elfClickFood: 'tap_ClickFood',
  elfDragFood: 'tap_DragFood',
  elfClickStore1: 'ClickStore1',
  elfFoodMaxTime: 'FoodMaxTime',
  elfCleanser: 'tap_Cleanser',
  elfDragCleanItem: 'tap_DragCleanItem',
  elfClickStore2: 'ClickStore2',
  elfCleanlinessMaxTime: 'CleanlinessMaxTime',
  elfRestTime: 'RestTime',
  elfTvTime: 'open_TvTime',
  elfShopping1: 'open_shopping',
  elfShopping2: 'open_shopping',
  elfStudent: 'open_elf_home',
  elfLogin: 'elf_login',
  beanClaim: 'time_bean_claim',
  beanLogin: 'time_bean_login',
  beanEventclick: 'tap_questionSwitch',
  beanBoxclaim: 'time_boxclaim',
  viewShop: 'op_viewShop',
  park_visitseva_student: 'open_park_student',
  park_visitseva_elf: 'open_park_elf',
  game_quest_sub_pk: 'game_quest_sub',
}

/**
 * Makes a table from a list of keys parted by any white space, each with `before` put in front as
 * its value: `named('time_', 'inMyClass inRecord')` gives `inMyClass: 'time_inMyClass'` and
 * `inRecord: 'time_inRecord'`. The long lists start with a line break and indentation; without
 * `trim` the split would yield an empty first key. An empty list would still give one entry, with
 * an empty key. A key named twice is kept once, and an entry further down in the table above
 * replaces an earlier one. It must stay a function declaration, which is hoisted: the table calls
 * it while the module loads, before this line is reached.
 */
function named(before: string, keys: string) {
  return Object.fromEntries(
    keys
      .trim()
      .split(/\s+/)
      .map((key) => [key, before + key]),
  )
}
