import type { E_FLOW_TYPE, E_GOODS_TYPE_LIST_VALUE, E_OPEN_MALL_TYPE } from '../../../common/playground/mall'
import { opens } from '../../../core/layout/opens'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { Good, Prop } from '../../mini_game/nibos_mall/records'
import { CALCULATION, MAIN } from './files'

const { LAYER_2, LAYER_3, TIPS } = E_UI_TYPE

const model = 'mini_game.nibos_mall'
const PUBLIC = 'nibos_mall/mall_public.atlas'
const SHOP = 'nibos_mall/mall_main.atlas'
const DETAILS = 'nibos_mall/goods_details.atlas'
const details = (...names: string[]) => names.map((name) => `nibos_mall/goods_details/${name}.png`)
const tip = { model, type: TIPS, atlas: [PUBLIC, DETAILS] }

/** What coins are to be exchanged for. */
export interface Exchange {
  goodsName: string
  selNum: number
  onePrice: number
  beforeRmb?: number
  goodsTypeStr: string
  goodsImgUrl: string
  goodsRemainimg: number
  goodsId: number
  skuId: number | string
  settlementDate?: number
}

/** The coin mall. */
export const nibos_mall = {
  /** Takes where the child came from, and the tab to begin with. */
  nibos_mall_main: opens<{ entrance?: E_OPEN_MALL_TYPE; jump?: E_GOODS_TYPE_LIST_VALUE | number }>({
    model,
    type: LAYER_2,
    playTrans: true,
    atlas: [SHOP, PUBLIC, MAIN],
    image: ['nibos_mall/mall_public/img_3.png'],
  }),
  bill_page: opens<{ type?: E_FLOW_TYPE }>({ model, type: LAYER_2, atlas: ['nibos_mall/mall_bill.atlas'] }),
  wish_goods: opens({ model, type: LAYER_2, atlas: ['nibos_mall/wish_goods.atlas', SHOP, PUBLIC] }),
  /** The rules of stars (0) or of coins (1). */
  convert_rule: opens<{ type?: number }>({ model, type: TIPS, atlas: [CALCULATION, SHOP, PUBLIC, MAIN, DETAILS] }),

  /** A good that coins buy; as many are chosen again after a restart. */
  goods_details: opens<Pick<Good, 'goodsId'> & { count?: number }>({
    model,
    type: LAYER_3,
    atlas: [PUBLIC, DETAILS],
    image: details('img_11', 'img_12', 'img_13', 'img_2', 'img_3', 'img_37', 'img_4', 'img_53', 'img_58', 'img_60'),
  }),
  /** Asks once more. */
  nibos_buy_yes: opens<{ buyData: Exchange }>({ ...tip, image: details('img_58') }),
  nibos_buy_success_tip: opens<{ isSuccess: boolean; tipText: string }>({ ...tip, image: details('img_58') }),
  /** A thing for the pet. */
  props_details: opens<{ data: Prop; count?: number }>({ ...tip, image: details('img_2', 'img_11') }),
  sprite_buy_success_tip: opens<{ selNum: number; spriteUrl: string; type: number }>({
    ...tip,
    image: details('img_58', 'img_60'),
  }),
}
