/** Ms in which a pop-up closes. */
export const E_TIME_POPBACK = 300

/** How far lists stretch beyond their ends, in px, and the ms in which they spring back. */
export const EELASTICDISTANCE = 10
export const EELASTICBACKTIME = 100

/** Ms in which a list glides to a chosen card, and snaps to the nearest. */
export const ETIME_CARD = 600
export const ETIME_RESET = 100

/** Scale of the guide finger on the pet's pages. */
export const FINGER_RATIO = 1

/** The old home's lights on pads. */
export const E_IPAD_LIGHT_Y = -300
export const E_IPAD_LIGHT_SCALE = 1.35
