/** Pictures that all of the pet's rooms share. */
const picture = (name: string) => `ql_sprite/public/${name}.png`

export const pets = Object.assign(picture, {
  /** White digits for levels and counts. */
  digits: { skin: picture('menu_font_09'), sheet: '1234567890x' },
})

/** What something gave: "+8". */
export const GAINS = { skin: picture('shuzi_baise_new'), sheet: '0123456789+' }
