/*
 * Makes a picture for each thing that can be owned and a voice for each description that the
 * service's store gives a sound file. The store's list is imported as things, because items here
 * is the table from file name to pictogram.
 */
import { items as things } from '../../../../../service/state/mini_game/store.ts'
import type { Recipes } from '../../../../book.ts'
import { pictogram } from '../../../../kit/pictograms.ts'
import { picture } from '../../../../kit/picture.ts'
import { voice } from '../../../../kit/sound/sounds.ts'

/** Things that can be owned, as the service names them. */
const items = {
  ticket: 'admission-tickets',
  star: 'star',
  apple: 'red-apple',
  watermelon: 'watermelon',
  strawberry: 'strawberry',
  milk: 'glass-of-milk',
  juice: 'beverage-box',
  noodles: 'spaghetti',
  cake: 'shortcake',
  sushi: 'sushi',
  carrot: 'carrot',
  broccoli: 'broccoli',
  soap: 'soap',
  brush: 'lotion-bottle',
  towel: 'scarf',
  bubbles: 'bubbles',
  moon: 'crescent-moon',
  turtle: 'turtle',
  house: 'house-with-garden',
  flower: 'cherry-blossom',
  books: 'books',
  school: 'school',
  pencil: 'pencil',
  notice: 'loudspeaker',
}

/**
 * Entries without a voice file are filtered out first, which is what makes the ! hold. The slice
 * drops the first character of the URL, its leading slash, since recipe paths are written without
 * one.
 */
export default {
  ...Object.fromEntries(
    Object.entries(items).map(([name, icon]) => [`pictures/items/${name}.png`, picture(190, 190, pictogram(icon))]),
  ),
  ...Object.fromEntries(
    things
      .filter(({ descVoiceFileUrl }) => descVoiceFileUrl)
      .map(({ descVoiceFileUrl, description }) => [descVoiceFileUrl!.slice(1), voice(description)]),
  ),
} satisfies Recipes
