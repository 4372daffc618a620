/** What a good costs in shops, if that is known. */
export const listPrice = (yuan: number | undefined): string => (yuan ? `原价￥${yuan}` : '')

/** When a good is sent after `consent`, as far as that is known. */
export const sentAfter = (consent: string, days: number | undefined): string =>
  `${consent}后${days ? `${days}天内` : ''}发货`
