import { at, type Drawing, layers } from '../drawing.ts'
import { meadows, pine, tree } from '../land/land.ts'
import { atNight } from '../land/night.ts'
import { sky } from '../land/scene.ts'
import { cloud } from '../shapes.ts'
import { canopy, opening, room } from './furniture.ts'

/** The park, as it is seen through the round window. */
const view = (isDay: boolean): Drawing =>
  layers(
    at(0, 0, 1080, 700, sky({ clouds: false, light: isDay ? 'day' : 'night' })),
    at(90, 250, 170, 106, cloud(isDay ? 0.8 : 0.2)),
    at(720, 200, 190, 119, cloud(isDay ? 0.9 : 0.2)),
    lit(
      isDay,
      layers(
        meadows(900, ['M0 430 Q260 350 540 420 T1080 400', '#C3EDA0', '#DBF7C2']),
        at(70, 350, 100, 130, tree('deep')),
        at(920, 318, 90, 126, pine()),
      ),
    ),
  )

const lit = (isDay: boolean, draw: Drawing) => (isDay ? draw : atNight(draw))

/** A lamp keeps the room warm at night; only its corners are dark. */
const evening: Drawing = (w, h) =>
  `<defs><radialGradient id="evening" cy=".45" r=".75"><stop offset=".3" stop-color="#22346F" stop-opacity=".06"/><stop offset="1" stop-color="#22346F" stop-opacity=".5"/></radialGradient></defs><rect width="${w}" height="${h}" fill="url(#evening)"/>`

/** The inside of the pet's tree, with things in it. */
export const indoors = (isDay: boolean, ...things: Drawing[]): Drawing =>
  layers(room(1010), at(470, 196, 1080, 680, opening(view(isDay))), canopy(130), ...things, isDay ? () => '' : evening)
