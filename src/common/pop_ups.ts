/** Pop-ups that wait for their turn after the start; the lowest number comes first. */
export enum POP_PRIORITY {
  UpgradeGift = 0,
  Explore = 1,
  Activity = 2,
  Ticket = 3,
}

/** Raised when a pop-up's turn has come. */
export const POP_EVENT = {
  UpgradeGift: 'pop_upgrade_gift_open',
  Explore: 'pop_explore_open',
  Activity: 'pop_act_open',
  Ticket: 'pop_req_ticket',
} as const

export enum POP_STATE {
  Opening = 0,
  Keeping = 1,
  Closed = 2,
}
