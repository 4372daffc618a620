import { INK } from '../../component/look/words'
import { box, button, image, textInput } from '../../core/layout/makers'

/** The sheet that a panel of the console lies on. */
export const sheet = { skin: 'pages/gm/img_mask2.png', sizeGrid: '30,30,30,30', top: 0, bottom: 0, left: 0, right: 0 }

/** The paler place of what is typed or answered. */
export const field = { skin: 'pages/gm/img_input.png', sizeGrid: '22,22,22,22' }

/** A text to read, which a finger scrolls. */
export const reading = { fontSize: 22, color: INK, wordWrap: true, overflow: 'scroll' } as const

/** The look of every button. */
export const key = { skin: 'pages/gm/img_chakan.png', stateNum: 2, labelSize: 18, labelColors: '#FFFFFF' }

/** A field to type in, with a cross that empties it and a button that takes what it says. */
export const inputBox = (place: { x: number; y: number; width: number }, prompt: string, sure: string) =>
  box(
    { var: 'box_input', height: 45, ...place },
    image({ ...field, left: 0, right: 108, height: 45 }),
    textInput({
      var: 'txt_input',
      prompt,
      fontSize: 18,
      color: INK,
      promptColor: '#80888D',
      left: 18,
      right: 154,
      height: 45,
    }),
    image({ var: 'img_clear', skin: 'pages/gm/img_c.png', right: 111, y: 3 }),
    button({ ...key, var: 'btn_sure', label: sure, right: 0 }),
  )
