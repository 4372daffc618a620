import { E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import { closeIfOpen, openPage } from '../open_page'

const { LAYER_2, LAYER_3, TIPS } = E_UI_TYPE

const PUBLIC = 'nibos_mall/mall_public.atlas'
const MAIN = 'nibos_mall/mall_main.atlas'
const DETAILS = 'nibos_mall/goods_details.atlas'
const details = (...names: string[]) => names.map((name) => `nibos_mall/goods_details/${name}.png`)

/** How the pages behind the mall's main screen are opened. */
const PAGES = {
  bill_page: { type: LAYER_2, atlas: ['nibos_mall/mall_bill.atlas'] },
  wish_goods: { type: LAYER_2, atlas: ['nibos_mall/wish_goods.atlas', MAIN, PUBLIC] },
  convert_rule: {
    type: TIPS,
    atlas: ['game_res/game_calculate/pages.atlas', MAIN, PUBLIC, 'pages/main_ui/assets.atlas', DETAILS],
  },
  /** A good that coins buy; takes its number. */
  goods_details: {
    type: LAYER_3,
    atlas: [PUBLIC, DETAILS],
    image: details('img_11', 'img_12', 'img_13', 'img_2', 'img_3', 'img_37', 'img_4', 'img_53', 'img_58', 'img_60'),
  },
  /** Asks once more; takes what is to be exchanged. */
  nibos_buy_yes: { type: TIPS, atlas: [PUBLIC, DETAILS], image: details('img_58') },
  nibos_buy_success_tip: { type: TIPS, atlas: [PUBLIC, DETAILS], image: details('img_58') },
  /** A thing for the pet; takes it whole. */
  props_details: { type: TIPS, atlas: [PUBLIC, DETAILS], image: details('img_2', 'img_11') },
  sprite_buy_success_tip: { type: TIPS, atlas: [PUBLIC, DETAILS], image: details('img_58', 'img_60') },
} satisfies Record<string, Pick<ParamReqOpenUI, 'type' | 'atlas' | 'image'>>

/** Closes one of them, if it is open. */
export const closeMallPage = (page: keyof typeof PAGES) =>
  closeIfOpen({ model: 'mini_game.nibos_mall', page, type: PAGES[page].type })

/** Opens one of them, and tells whether it stands. */
export const openMallPage = (page: keyof typeof PAGES, params?: object): Promise<boolean> =>
  openPage({ model: 'mini_game.nibos_mall', ...PAGES[page], page, ...(params && { params }) })
