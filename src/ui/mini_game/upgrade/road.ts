/** The land of the challenge's map, and where its ten levels stand along the way. */
export const LAND = { width: 2840, height: 800 }
export const PLACES = Array.from({ length: 10 }, (_, i) => ({ x: 190 + i * 270, y: [510, 340, 470, 580, 420][i % 5] }))
