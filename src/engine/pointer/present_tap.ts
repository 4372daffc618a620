/** The tap that nodes are being told of at this moment, by its number; 0 while there is none. */
export const presentTap = { number: 0 }
