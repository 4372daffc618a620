/*
 * Checks when the film's element enters the page and when it leaves: with its owner, at its end,
 * or after a failure.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { Node } from '../node'
import { stage } from '../stage'
import { openTestStage } from '../testing'
import { Video } from './video'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

/**
 * Queried anew at each call, so it shows the page as it is then.
 */
const films = () => [...stage.surface.querySelectorAll('video')]

test('a film covers the stage until its owner leaves, inline and with its buttons', () => {
  const page = stage.addChild(new Node())
  page.addComponent(Object.assign(new Video(), { address: 'blob:none', controls: true }))
  const [film] = films()
  expect([film.src, film.controls, film.playsInline]).toEqual(['blob:none', true, true])
  expect(document.elementFromPoint(innerWidth / 2, innerHeight / 2)).toBe(film)
  page.destroy()
  expect(films()).toEqual([])
})

test('a film that ends or cannot be played goes away by itself', async () => {
  const page = stage.addChild(new Node())
  page.addComponent(Object.assign(new Video(), { address: 'data:video/mp4;base64,AAAA', autoplay: true }))
  // The browser reports unplayable data later, hence the polling; the component must go as well as
  // the element.
  await expect.poll(() => [films(), page.components]).toEqual([[], []])
  page.addComponent(Object.assign(new Video(), { address: 'blob:none' }))
  // Handlers run during dispatchEvent, so the film is gone at once.
  films()[0].dispatchEvent(new Event('ended'))
  expect(films()).toEqual([])
})
