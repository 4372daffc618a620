/*
 * Draws the background of a page: a sky with clouds or stars, and before it two hills with plants
 * of the season. `scene` joins `sky` and `meadow`, which can also be used apart, and `large`
 * scales the result for narrow frames. Colours and plants come from tables by light and season.
 * Places are mostly shares of the box but sizes are fixed, so a wider box spreads things out
 * without enlarging them.
 */
import { at, type Drawing, layers, share } from '../drawing.ts'
import { C } from '../palette.ts'
import { pictogram } from '../pictograms.ts'
import { cloud } from '../shapes.ts'
import { bush, flowers, pine, tree } from './land.ts'

export type Light = 'day' | 'dusk' | 'night'
export type Season = 'spring' | 'summer' | 'autumn' | 'winter'

export interface Place {
  light?: Light
  season?: Season
  /** How high the meadow stands, in pixels. */
  ground?: number
  /** Flowers and the like along the lower edge. */
  flowers?: boolean
  /** The far hill behind the meadow. */
  hill?: boolean
  /**
   * Only `scene` reads this, to hand it on to the sky; `meadow` ignores it.
   */
  clouds?: boolean
}

/** The world that all pages stand in: sky, clouds, hills and a meadow. */
export const scene = ({
  light = 'day',
  season = 'spring',
  ground = 190,
  flowers = true,
  clouds = true,
}: Place = {}): Drawing => large(layers(sky({ light, clouds }), meadow({ light, season, ground, flowers })))

/** In a small frame the whole place is seen, not its corner. */
const large =
  (draw: Drawing): Drawing =>
  (w, h) => {
    // The height that keeps the frame's proportions at a width of 1920: a frame of 960 × 600 is
    // drawn as 1920 × 1200 at half size, so a `ground` of 190 takes up 95 pixels there.
    const tall = (h / w) * 1920
    return w < 1400
      ? `<svg width="${w}" height="${h}" viewBox="0 0 1920 ${tall}">${draw(1920, tall)}</svg>`
      : draw(w, h)
  }

export const sky =
  ({ light = 'day' as Light, clouds = true } = {}): Drawing =>
  (w, h) => {
    const [top, low] = skies[light]
    // The light is part of the id, so that skies of different lights on one page don't take each
    // other's gradient.
    const ground = `<defs><linearGradient id="sky-${light}" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${low}"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#sky-${light})"/>`
    // Clouds come last and pass in front of the stars and the moon.
    return ground + (light === 'night' ? nightLights(w, h) : '') + (clouds ? drifting(light)(w, h) : '')
  }

/** Two hills and what grows on them, along the lower edge of the box. */
export const meadow =
  ({ light = 'day', season = 'spring', ground = 190, flowers = true, hill = true }: Place = {}): Drawing =>
  (w, h) => {
    // Night has one set of colours for all seasons, yet the plants still follow `season`.
    const [far, near, low] = grounds[light === 'night' ? 'night' : season]
    // The id is the near colour without its #. Two rows with the same near colour but another low
    // one would share an id and clash.
    const id = `ground-${near.slice(1)}`
    // The line that the hills are reckoned from. In a box 1080 high it is at 890: the far hill
    // starts at 830, the near one at 920.
    const g = h - ground
    const back = `M0 ${g - 60} Q ${w * 0.2} ${g - 190} ${w * 0.45} ${g - 40} T ${w} ${g - 90} V ${h} H0Z`
    const front = `M0 ${g + 30} Q ${w * 0.25} ${g - 60} ${w * 0.55} ${g + 20} T ${w} ${g} V ${h} H0Z`
    return `<defs><linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${near}"/><stop offset="1" stop-color="${low}"/></linearGradient></defs>${hill ? `<path d="${back}" fill="${far}"/>` : ''}<path d="${front}" fill="url(#${id})"/>${
      flowers ? growing[season].map((plant) => grown(w, h, plant)).join('') : ''
    }`
  }

const skies: Record<Light, [top: string, low: string]> = {
  day: [C.sky, C.skyLight],
  dusk: ['#FFB27A', '#FFE9C9'],
  night: ['#2A3F8F', '#7E8FD8'],
}

const grounds: Record<Season | 'night', [far: string, near: string, low: string]> = {
  spring: ['#BDEB93', C.grass, C.grassDark],
  summer: ['#A9E27F', '#8EDB57', '#52B53C'],
  autumn: ['#FFE0A1', '#F7C566', '#E09A3E'],
  winter: ['#EAF7FF', '#FFFFFF', '#D3EAF7'],
  night: ['#4C7FA0', '#3D7F78', '#2A5E62'],
}

/** Stands with its foot at a share of the width, and so high above the lower edge. */
type Plant = [x: number, up: number, width: number, height: number, draw: Drawing]
/**
 * Drawn in this order, so a later plant covers an earlier one.
 */
const growing: Record<Season, Plant[]> = {
  spring: [
    [0.07, 0.03, 110, 61, flowers('#FF8FA3', '#FFFFFF', '#FED836')],
    [0.3, 0.015, 120, 68, bush('lime', '#FFFFFF')],
    [0.71, 0.02, 90, 50, flowers('#B79BFF', '#FFFFFF', '#FF8FA3')],
    [0.91, 0.015, 130, 73, bush('fresh', '#FF8FA3')],
    [0.975, 0.09, 150, 195, tree()],
  ],
  summer: [
    [0.06, 0.03, 76, 76, pictogram('sunflower')],
    [0.13, 0.015, 58, 58, pictogram('sunflower')],
    [0.9, 0.02, 120, 68, bush('fresh', '#FF9A3C')],
    [0.975, 0.09, 160, 208, tree('lime')],
  ],
  autumn: [
    [0.07, 0.04, 60, 60, pictogram('maple-leaf')],
    [0.3, 0.015, 54, 54, pictogram('brown-mushroom')],
    [0.72, 0.02, 50, 50, pictogram('fallen-leaf')],
    [0.92, 0.03, 46, 46, pictogram('chestnut')],
  ],
  winter: [
    [0.06, 0.06, 110, 110, pictogram('snowman-without-snow')],
    [0.975, 0.09, 150, 210, pine()],
    [0.9, 0.04, 90, 126, pine()],
  ],
}

/**
 * In 1920 × 1080 the spring tree has its middle at 1872 and its foot at about 983. It is 150 wide,
 * so its right side runs 27 past the edge.
 */
const grown = (w: number, h: number, [x, up, width, height, draw]: Plant) =>
  at(w * x - width / 2, h * (1 - up) - height, width, height, draw)(w, h)

/**
 * The height given for each cloud is not its top: it lies about 70% of the way down the cloud.
 */
const drifting = (light: Light): Drawing => {
  const dim = light === 'night' ? 0.25 : 1
  return (w, h) =>
    layers(
      at(w * 0.16 - 108, h * 0.2 - 96, 218, 137, cloud(0.9 * dim)),
      at(w * 0.52 - 72, h * 0.13 - 64, 146, 91, cloud(0.7 * dim)),
      at(w * 0.83 - 90, h * 0.3 - 80, 182, 114, cloud(0.8 * dim)),
    )(w, h)
}

const nightLights: Drawing = (w, h) => {
  const stars = Array.from({ length: 40 }, (_, i) => {
    // Steps with a remainder scatter the stars without chance, so the sky is the same each time.
    // They keep to the upper 60% of the box.
    const [x, y] = [(i * 0.618034) % 1, (i * 0.381966 * 1.7) % 0.6]
    return `<circle cx="${Math.round(w * x)}" cy="${Math.round(h * y)}" r="${2 + (i % 3) * 1.5}" fill="#FFF6CF" opacity="${0.5 + (i % 4) * 0.15}"/>`
  })
  return stars.join('') + share(0.72, 0.06, 0.1, 0.14, pictogram('crescent-moon'))(w, h)
}
