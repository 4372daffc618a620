/** What a child owns, as the mall knows it. */
export interface Purse {
  /** Coins. */
  qlb: number
  star: number
  qlbFrozen: number
  qlbAboutToExpire: number
}

/** A kind of a good. Only the first is ever sold. */
export interface Sku {
  skuId: number | string
  /** In coins. */
  niboPrice: number
  /** In yuan, as shops have it. */
  rmbPrice?: number
  nowStock: number
}

/** A thing that coins buy. */
export interface Good {
  goodsId: number | string
  goodsName: string
  classifyName: string
  img: string[]
  skuList: Sku[]
  /** How often a child may have it: see `limitText`. */
  restricteType: number
  restricteNum: number
  /** Days from the parent's consent until it is sent. */
  settlementDate?: number
  detailsMedia?: string[]
}

/** A thing for the pet, which stars buy. */
export interface Prop {
  id: number
  name: string
  /** 1 food, 2 for washing, 4 stories. */
  type: number
  subType?: number | string
  buyPrice: number
  iconFileUrl: string
  /** How many the child has. */
  count?: number
  description?: string
  descVoiceFileUrl?: string
  hunger?: number
  clean?: number
  mood?: number
  wisdom?: number
}

export interface Category {
  value: number
  label: string
  children?: Category[] | null
}

/** A good that the child has asked its parents for. */
export interface Wish {
  goodsInfo: { thumb: string; price: number; name: string }
  applyTime: string
  status: number
}

export interface Banner {
  imgPath: string
  link?: string
}

export interface Notice {
  content?: string
  url?: string
}

export interface Income {
  tranReasonName: string
  getTime: string
  count: number
}

export interface Expense {
  goodsUrl: string
  goodsName: string
  goodsCount: number
  expenseTime: string
  count: number
}

export interface Rules {
  qlb?: Rule[] | null
  starPictureUrl?: string
}

export interface Rule {
  title?: string
  content?: string
}

/** Proves to the mall which order is meant. */
export interface OrderNumber {
  orderNumber: string
  sign: string
}

export interface Listed<T> {
  list?: T[] | null
  total?: number
}
