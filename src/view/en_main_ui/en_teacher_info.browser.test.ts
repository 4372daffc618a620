/*
 * Opens the certificate page with three answers: a bare 500, one without data, and one with a
 * name. The first two must close the page again; the third leaves it open, although it has no
 * picture.
 */
import { beforeAll, expect, test } from 'vitest'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { en_teacher_info } from './en_teacher_info'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

test.each([
  ['fails', 500, true],
  ['is empty', { code: 200, data: null }, true],
  ['has a name', { code: 200, data: { name: 'Anna' } }, false],
])('a certificate whose answer %s', async (_, answer, isGone) => {
  const { host, open } = await startPages({ en_teacher_info })
  host.service['/api_index.php/stellan/index/teacherCertificate'] = answer
  const page = await open<en_teacher_info>('en_teacher_info', E_UI_TYPE.TIPS, { teacherId: 1 })
  await settle()
  expect(page.destroyed).toBe(isGone)
})
