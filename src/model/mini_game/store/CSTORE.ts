import { onShowTips } from '../../../core/tools/overlays'
import type { ParamRespProto, ServerReply } from '../../../terrok/request/envelope'
import { listOf, orTell, replyOf, tellFailed } from '../../answers'
import { ask } from '../../ask'
import { tellUnpaid } from '../../pay'
import { type Bought, buy, type Offer, type Purchase, TooFewStars } from './buy'
import { askShelf } from './shelf'

/** Shelves of the star store. */
export enum E_ITEM_TYPE {
  FOOD = 1,
  CLEAN = 2,
  COURSE = 3,
  MUSIC = 4,
  DRESS = 5,
}

export interface StoreItem {
  id: number
  name: string
  type: E_ITEM_TYPE
  buyPrice: number
  iconFileUrl: string
  /** It came only lately, or the pet must grow first. */
  new?: boolean
  isLocked?: boolean
  [more: string]: unknown
}

/** The server's word for what a child owns already, of which nobody needs two. */
export const HAS_IT = 30011
/** Its page tells of it in another way. */
const TOLD_ELSEWHERE = 30040

/** The store where stars buy things for the pet. The child is told what went wrong. */
export class CSTORE {
  private list: ServerReply | undefined
  private sold: ServerReply | undefined
  private shelf: StoreItem[] | undefined

  async reqGetStoreList(listData: object): Promise<ParamRespProto> {
    const answer = await orTell(ask.park('/app/item/list', listData))
    this.list = answer.protoData
    return answer
  }
  getmStoreList = () => this.list

  /** Of `TooFewStars` whoever asks tells the child. */
  async reqBuyItem(buyItemData: Purchase, seen?: Offer): Promise<Bought> {
    try {
      return await buy(buyItemData, seen)
    } catch (error) {
      const { code } = replyOf(error)
      if (code === HAS_IT) onShowTips('已拥有了哦，去看看别的吧')
      else if (code !== TOLD_ELSEWHERE && !(error instanceof TooFewStars)) tellUnpaid(error)
      throw error
    }
  }

  async reqSellItem(sellItemData: object): Promise<ParamRespProto> {
    const answer = await orTell(ask.park('/app/order/itemToStar', sellItemData))
    onShowTips('出售成功', true)
    this.sold = answer.protoData
    return answer
  }
  getmSellData = () => this.sold

  /** Asks for a shelf: what is new comes first, what is locked last. `getNewStoreList` has it then. */
  async reqNewStoreData(type: E_ITEM_TYPE): Promise<ParamRespProto> {
    const answer = await orTell(askShelf<StoreItem>(type), tellFailed)
    const { new: fresh, normal, locked } = answer.respData
    this.shelf = [
      ...listOf(fresh).map((item) => ({ ...item, new: true })),
      ...listOf(normal),
      ...listOf(locked).map((item) => ({ ...item, isLocked: true })),
    ]
    return answer
  }
  getNewStoreList = () => this.shelf
}
