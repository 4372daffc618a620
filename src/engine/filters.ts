import {
  type Bounds,
  ColorMatrixFilter,
  type Container,
  extensions,
  type Filter,
  FilterPipe,
  FilterSystem,
} from 'pixi.js'
import { GlowFilter } from 'pixi-filters/glow'
import { keep, letGo, Reason } from './kept'

extensions.add(FilterSystem, FilterPipe)

/** A shine around a node: its colour, and how far it reaches. */
export interface Glow {
  color: string
  blur: number
}

/** Nodes share filters: their colours are few, and each filter costs its own memory. */
let grayFilter: Filter | undefined
const glowFilters = new Map<string, Filter>()

/** Gives a view its filters anew. */
export function applyFilters(view: Container, gray: boolean, glow: Glow | undefined) {
  const filters: Filter[] = []
  if (gray) filters.push((grayFilter ??= makeGray()))
  if (glow) filters.push(glowFilter(glow))
  const old = view.filters ?? []
  if (filters.length === old.length && filters.every((filter, i) => filter === old[i])) return
  view.filters = filters
  const before = view.effects?.find((effect) => effect instanceof Filtered)
  if (before) letGo(view, before)
  if (filters.length) keep(view, new Filtered(view, glow ? reachOf(glow) : 0))
  // The renderer doesn't notice that one filter takes another one's place.
  const group = view.renderGroup ?? view.parentRenderGroup
  if (group) group.structureDidChange = true
}

/** What filters add around a view belongs to its picture. */
class Filtered extends Reason {
  readonly priority = -1

  constructor(
    view: Container,
    private readonly reach: number,
  ) {
    super(view)
  }

  addLocalBounds(bounds: Bounds) {
    bounds.pad(this.reach)
  }
}

/** How far it shines, in pixels. */
const reachOf = ({ blur }: Glow) => blur + 4

/** A filter of a kept view. What it leaves is the first on that view's picture. */
function forPictures<F extends Filter>(filter: F): F {
  filter.resolution = 'inherit'
  filter.apply = (system, input, output) => system.applyFilter(filter, input, output, true)
  return filter
}

function makeGray(): Filter {
  const filter = forPictures(new ColorMatrixFilter())
  // As bright as the eye finds each colour, so that what was readable stays so.
  const [r, g, b] = [0.299, 0.587, 0.114]
  filter.matrix = [r, g, b, 0, 0, r, g, b, 0, 0, r, g, b, 0, 0, 0, 0, 0, 1, 0]
  return filter
}

function glowFilter(glow: Glow): Filter {
  const { color, blur } = glow
  const key = `${color} ${blur}`
  let filter = glowFilters.get(key)
  if (!filter) {
    const distance = reachOf(glow)
    // Looks around each pixel in 14 directions at least: with fewer, corners show steps.
    const quality = Math.max(0.16, 2.2 / distance)
    filter = forPictures(new GlowFilter({ color, distance, outerStrength: 4, quality }))
    glowFilters.set(key, filter)
  }
  return filter
}
