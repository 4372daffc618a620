import { image } from '../../../../core/layout/makers'
import { ImageSoundRunTime } from '../../../../runtime/ImageRunTime'

/** Opens the rules of a board. */
export const helpButton = (x: number, y: number) =>
  image({
    var: 'btnHelp',
    runtime: ImageSoundRunTime,
    skin: 'game_res/sudoku_king/kingrank/help.png',
    x,
    y,
    width: 116,
    height: 122,
  })
