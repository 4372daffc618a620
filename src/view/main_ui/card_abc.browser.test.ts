import { expect, test } from 'vitest'
import { openAs } from '../../core/layout/page'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { settle, startPages } from '../testing'
import { card_abc } from './card_abc'

test('the card shows the course that it was given last, and its button opens that', async () => {
  await stage.open({ width: 1920, height: 1000 })
  const client = await startPages({})
  const card = stage.addChild(openAs('pad', () => new card_abc()))
  await card.setData(0, { name: '入门', coverUrl: 'a.png', chapterCount: 5, studyCount: 3, recordCid: 1, campId: 2 })
  expect(card.labelTips.text).toBe('(共5节/剩余2节)')
  await card.setData(0, { recordCid: 3, campId: 4 })
  const { labelCourseName, labelTips, imgCoursePic } = card
  expect([labelCourseName.text, labelTips.text, imgCoursePic.skin]).toEqual([
    '课题缺失',
    '(共0节/剩余0节)',
    'pages/main_ui/cards/card_cont_1.png',
  ])
  // On the button's words.
  finger.tap({ x: 329, y: 717 })
  await settle()
  expect(client.asked).toContainEqual({ page: 'cousel_view', params: [null, false, { id: 3, campId: 4 }, 3] })
})
