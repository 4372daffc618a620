/*
 * Connects the sprite's request paths to the state modules for the pet, the seedling and the
 * stories, and keeps no state of its own. Plain data are wrapped in ok here, while steps such as
 * levelling, sleeping, using an item or telling a story return the state function's answer as the
 * whole reply. The replies about the move of old data are constants, the same for each child.
 */
import { type Ask, ok, routes } from '../../route'
import { levelUp, petInfo, petOf, rest, useItem, visit } from '../../state/mini_game/qlSprite/pet'
import { grow, lookAfter, openBox, price, serve } from '../../state/mini_game/qlSprite/seedling'
import { storyKinds, storyList, tell, told } from '../../state/mini_game/qlSprite/stories'

export default routes({
  'app/sprite/info': ({ child }) => ok(petInfo(child)),
  'app/sprite/level': ({ child }) => ok({ level: petOf(child).level }),
  'app/sprite/upgrade': ({ child }) => levelUp(child),
  'app/sprite/sleep': ({ child }) => rest(child, true),
  'app/sprite/wakeup': ({ child }) => rest(child, false),
  'app/item/useItem': ({ child, body }: Ask<{ item_id: number }>) => useItem(child, body.item_id),
  'app/app/heartbeat': ({ child, body }: Ask<{ exit: boolean }>) => {
    // What visit returns is dropped, so the page gets a bare ok whatever comes of the visit.
    // Returning it, as the handlers above do, would change the reply.
    visit(child, body.exit)
    return ok()
  },

  // While it is a seedling
  'app/seedling/index': ({ child }) => lookAfter(child),
  'app/seedling/propConf': () => ok({ price }),
  'app/seedling/usingProp': ({ child, body }: Ask<{ prop: keyof typeof price }>) => serve(child, body.prop),
  'app/seedling/upgrade': ({ child }) => grow(child),
  'app/seedling/getBoxReward': ({ child, body }: Ask<{ box_id: number }>) => openBox(child, body.box_id),

  // Its stories
  'app/story/subtypes': () => ok(storyKinds()),
  'app/story/list': ({ child, body }: Ask<{ item_sub_type?: number }>) => ok(storyList(child, body.item_sub_type)),
  'app/story/playStart': ({ child, body }: Ask<{ id: number }>) => tell(child, body.id),
  'app/story/playEnd': ({ child, body }: Ask<{ play_id: number }>) => told(child, body.play_id),

  // Its data were moved long ago.
  'app/trans/status': () => ok({ status: 1, migratedTime: 1_616_200_000 }),
  'app/trans/migrate': () => ok(),
  'app/trans/migrateLog': () =>
    ok({
      itemStars: 120,
      givingStars: 100,
      items: [
        { itemName: '红苹果', number: 4, star: 32, icon_url: '/pictures/items/apple.png' },
        { itemName: '香香皂', number: 6, star: 48, icon_url: '/pictures/items/soap.png' },
        { itemName: '甜草莓', number: 4, star: 40, icon_url: '/pictures/items/strawberry.png' },
      ],
    }),
})
