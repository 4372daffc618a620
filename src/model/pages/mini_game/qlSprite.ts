import { opens } from '../../../core/layout/opens'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { VIOCE_EXIT_TYPE } from '../../mini_game/qlSprite/care'
import type { PROP_TYPE } from '../../mini_game/qlSprite/records'
import { GAMES, news, resolution } from './files'

const { LAYER_1, LAYER_2, TIPS } = E_UI_TYPE

const model = 'mini_game.qlSprite'
const PUBLIC = 'ql_sprite/public.atlas'
const homes = {
  model,
  type: LAYER_1,
  resolution,
  playTrans: true,
  atlas: ['ql_sprite/10.atlas', 'ql_sprite/main.atlas', PUBLIC],
}
const SEEDLING = `rain qingli qingli2 qingli_1 qingli_12 qingli_13 qingli_14 qingli_15 qingli_16 qingli_17 qingli_2 qingli_22
  qingli_shengji qingli_shengji2 qingli_shengji3 qingli_shengji4 qingli_shengji5 qingli_shengji6 qingli_shengji7`
const room = (name: string) => ({
  model,
  type: LAYER_2,
  resolution,
  playTrans: true,
  atlas: [`ql_sprite/${name}.atlas`, PUBLIC],
})
const note = { model, type: TIPS, resolution }

/** Where the child came from: 1 the home's study page, 2 the playground's task to put the pet to bed, or the mall. */
export type Origin = 1 | 2 | 'nibosMall'

/** The films that a seedling's page has still to show, noted for a restart. */
export interface FilmNotes {
  2?: { name: 'arrival' | 'waking' | 'help'; steps: string[] } | null
}

/** What became of the pet's old things. */
export interface Moved {
  data?: {
    /** Stars for the old things, and those on top. */
    itemStars?: number
    givingStars?: number
    items?: { itemName: string; number: number; star: number; icon_url: string }[] | null
  } | null
  /** The child has only just moved here. */
  bFirst?: boolean
}

/** A story for sale. */
interface StoryOffer {
  imgUrl?: string
  price?: number
  /** Its number in the store. */
  buyId: number
  selIndex?: number
  buyName?: string
}

/** How the pet greets the child, and where the way back leads. */
type Visit = { 0?: string | number | boolean; 1?: Origin }
/** What the pet needs there, and where the way back leads, if that isn't its home. */
type Care = [prop?: PROP_TYPE, from?: unknown]

/** The pet. The pictures of its home and rooms follow the hour: who opens them names those. */
export const qlSprite = {
  // Its home: a seedling has another one, and slow devices a still one
  qlOne: opens<Visit & FilmNotes>({
    ...homes,
    image: ['ql_sprite/10/jl10_bg.jpg', ...SEEDLING.split(/\s+/).map((name) => `ql_sprite/10Spine/${name}.png`)],
  }),
  mainSprite: opens<Visit>(homes),
  mainSprite_low: opens<Visit>(homes),
  version_move: opens<Moved>({ ...note, ...news, atlas: ['game_res/game_homepage/page.atlas', GAMES] }),
  /** A box in a seedling's garden. */
  box_reward: opens<{ boxId: number; index: number }>({ ...note, atlas: [GAMES] }),

  // Its rooms
  eatMode: opens<Care>(room('eat')),
  cleanMode: opens<Care>(room('clear')),
  /** The bath for slow devices. */
  cleanMode_low: opens<Care>(room('clear')),
  sleepMode: opens<Care>(room('sleep')),

  // Stories
  vioce_box: opens({ ...note, atlas: ['ql_sprite/voicebox.atlas'] }),
  vioce_help: opens(note),
  buyMusic: opens<StoryOffer>({ ...note, isQuestion: true }),
  /** Asks before a story that is being told is cut off; takes where the child wants to go. */
  exit_vioce: opens<{ exitType?: VIOCE_EXIT_TYPE }>(note),
}
