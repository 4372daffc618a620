import { at, type Drawing, layers } from '../drawing.ts'
import { cloud } from '../shapes.ts'
import { bush, fence, flowers, type Leaves, pine, tree } from './land.ts'
import { meadow, sky } from './scene.ts'

/** A quiet meadow for games: what grows there keeps to its sides, and to what only pads show. */
export const lawn = (ground = 800, kinds: [Leaves, Leaves] = ['deep', 'fresh'], ...more: Drawing[]): Drawing =>
  layers(
    sky({ clouds: false }),
    at(90, 250, 260, 160, cloud(0.6)),
    at(1640, 230, 330, 200, cloud(0.75)),
    at(820, 90, 260, 160, cloud(0.5)),
    meadow({ ground, flowers: false }),
    at(10, 1340 - ground, 190, 247, tree(kinds[0])),
    at(1830, 1290 - ground, 210, 273, tree(kinds[1])),
    at(1720, 1400 - ground, 120, 168, pine()),
    at(1640, 1536 - ground, 420, 70, fence),
    at(-30, 1560 - ground, 220, 124, bush(kinds[1], '#FF8FA3')),
    at(1850, 1570 - ground, 210, 118, bush('lime')),
    at(90, 1370, 150, 84, flowers('#FF8FA3', '#fff', '#B79BFF')),
    at(640, 1420, 150, 84, flowers('#fff', '#FED836', '#fff')),
    at(1180, 1360, 150, 84, flowers('#B79BFF', '#fff', '#FF8FA3')),
    at(1730, 1400, 150, 84, flowers('#fff', '#FF8FA3', '#fff')),
    ...more,
  )
