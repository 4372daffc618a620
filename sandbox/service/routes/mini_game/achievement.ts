/*
 * Serves the medals of a child, the level worked out from them, and the keepsakes for children who
 * have been here for years.
 */
import { type Ask, ok, routes } from '../../route'
import { levelsOf, medalsOf } from '../../state/mini_game/achievement'

/**
 * The sendTime is in seconds.
 */
const prize = { prizeName: '小小数学家', sendTime: 1_780_000_000, picture: '/pictures/medals/trophy.png' }

/**
 * The packInfo route answers in full only for a child whose past is 'years'; others get an empty
 * prize object, so that the client can still read the field prize.
 */
export default routes({
  'app/achievement/index': ({ child, body: { type } }: Ask<{ type: number }>) => ok(medalsOf(child, type)),
  'app/achievement/achievementMedal': ({ body }: Ask<{ achievement_id: number }>) => ok(levelsOf(body.achievement_id)),
  'app/achievement/getUserLevel': ({ child }) => {
    // Nothing is stored for the level: it follows from the number of medals of type 0. With 9 of
    // them the level is floor(9 / 4) = 2 and exper is 9 * 17 = 153.
    const count = medalsOf(child, 0).length
    const items = [{ itemIcon: '/pictures/items/star.png', itemValue: 50 }]
    return ok({ level: Math.floor(count / 4), exper: count * 17, ranking: 12, nextLevel: { exper: 600, items } })
  },
  'route_student/upgrade/packInfo': ({ child }) =>
    child.past === 'years'
      ? ok({
          prize,
          info: { picture: '/pictures/medals/class_photo.png' },
          letter: { picture: '/pictures/medals/letter.png' },
          vipTime: 128,
        })
      : ok({ prize: {} }),
})
