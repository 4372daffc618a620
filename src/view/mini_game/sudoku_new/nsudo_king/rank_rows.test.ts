/*
 * Checks the texts, colours and visibility that rowOf and myRow derive from plain records, without
 * opening a page. Each case changes only the fields it is about.
 */
import { expect, test } from 'vitest'
import { E_SUDO_RANKTYPE } from '../../../../common/playground/tournament'
import { myRow, rowOf } from './rank_rows'

const { ALL, RISE, VOTE } = E_SUDO_RANKTYPE
/**
 * statusCs 1 has no words of its own, so this entry shows its points: 80.2 is rounded up to 81.
 */
const entry = { rank: 4, userName: '爱吃西瓜的小熊猫', userAge: 8, playCount: 3, credit: 80.2, statusCs: 1 }

test.each([
  ['points, rounded up', {}, RISE, '81'],
  ['who is out', { statusCs: 2 }, RISE, '晋级失败'],
  ['who plays on', { statusCs: 3 }, RISE, '晋级成功'],
  ['who is not qualified', { statusCs: 0 }, RISE, '未有资格'],
  ['invalid points', { statusCs: -1 }, RISE, '无效'],
  ['the first of all', { rank: 1 }, ALL, '冠军'],
  ['the tenth of all', { rank: 10 }, ALL, '第10名'],
  ['the next one', { rank: 11 }, ALL, '未入围'],
  ['far behind', { rank: 1001 }, ALL, '未上榜'],
])('a ranking shows %s', (_, more, type, text) => {
  expect(rowOf({ ...entry, ...more }, 0, type).labScore).toMatchObject({ visible: true, text })
})

// Rank decides on medal and colour, the place in the list only on the ground. The name has eight
// letters and is cut to seven.
test('three places have a medal on colour, the others a number; votes stand in their own column', () => {
  const [winner, other, voted] = [rowOf({ ...entry, rank: 3 }, 2, RISE), rowOf(entry, 3, RISE), rowOf(entry, 3, VOTE)]
  expect([winner.imgTopThree.visible, winner.labRank.visible, winner.labName.color]).toEqual([true, false, '#fffafa'])
  expect([other.imgTopThree.visible, other.labRank.text, other.labName]).toEqual([
    false,
    '4',
    { text: '爱吃西瓜的小熊', color: '#ae7162' },
  ])
  expect([voted.labScore.visible, voted.labStatusNum.visible, voted.labVoteScore.text]).toEqual([false, false, '81'])
})

// The flag is hasTotal: true puts points in the last column, false the place in words. Missing
// points count as 0, but a missing rank gives '--'.
test.each([
  ['without a place', {}, true, ['--', '0']],
  ['with points', { rank: 7, credit: 12.1 }, true, ['7', '13']],
  ['among all', { rank: 7, myRankStatus: 1 }, false, ['7', '第7名']],
  ['among all, too far behind', { rank: 7, myRankStatus: 2 }, false, ['7', '未上榜']],
  ['among all, without a place', { myRankStatus: 1 }, false, ['--', '--']],
])("the child's own row %s", (_, my, hasTotal, texts) => {
  const { labRank, labScore } = myRow(my, hasTotal)
  expect([labRank, labScore]).toEqual(texts)
})
