/*
 * Builds the tree of the news window: a board holding a list of posters, with a smaller video
 * list, a play button and two pairs of arrows laid over it. The video parts, the dots and the
 * select arrows start with visible false, so an opened window shows the poster list until other
 * code turns them on. All of them are children of the board and placed in its coordinates, so they
 * spring and move together.
 */
import { gridOf } from '../../../component/look/controls'
import { cross, SPRINGING, veil } from '../../../component/look/note'
import { again } from '../../../component/look/pressable'
import { layout } from '../../../core/layout/layout'
import { box, image, list, view } from '../../../core/layout/makers'
import { ImageNoCursirRunTime, ImageRunTime } from '../../../runtime/ImageRunTime'
import { PAGE, said } from '../common_win/parts'

const art = (name: string) => `game_res/activity/${name}.png`

/**
 * Shared by the board, its frame and the box of the large arrows, which must stay congruent.
 */
const BOARD = { width: 1680, height: 890 }
/**
 * Placed at x 45, which leaves 45 at the right too: 1680 - 45 - 1590.
 */
const POSTER = { width: 1590, height: 788 }
const VIDEO = { width: 380, height: 220 }
/**
 * At y 843 the dots lie 3 inside the 44 high track that starts at 840.
 */
const DOT = { width: 38, height: 38 }

/** Turns to the next or the last video. */
const turn = <const N extends string>(name: N, x: number, scaleX: 1 | -1) =>
  image({ var: name, runtime: ImageNoCursirRunTime, skin: art('small_arrow'), x, y: 773, scaleX, ...hidden(96, 96) })
/**
 * The large arrows sit on the left and right edges of the board at half its height, 445 of 890.
 * They carry no visible flag of their own, because boxSelect hides both at once.
 */
const flip = <const N extends string>(name: N, x: number, scaleX: 1 | -1) =>
  image({ var: name, runtime: ImageNoCursirRunTime, skin: art('arrow'), x, y: 445, scaleX, width: 130, height: 138 })
/**
 * Declared below turn, which works because turn reads it only when called.
 */
const hidden = (width: number, height: number) => ({ width, height, visible: false })

/** What is new in the playground: posters to leaf through, some with videos. */
export const notice = layout({
  // The order of children is the order of drawing: the frame comes after the lists to cover their
  // edges, and needs mouseThrough so that taps still reach them.
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      image(
        {
          var: 'board',
          ...SPRINGING,
          skin: art('board'),
          sizeGrid: gridOf('board'),
          centerX: 0,
          centerY: 36,
          ...BOARD,
        },
        said('labNone', '暂时没有新公告', { width: 1000, height: 120, fontSize: 72 }),
        again('btnAgain', { centerX: 0, centerY: 190, width: 460, height: 170 }),
        list(
          { var: 'listPage', x: 45, y: 51, repeatY: 1, ...POSTER },
          view(POSTER, image({ var: 'imgPoster', ...POSTER })),
        ),
        list(
          { var: 'listImage', x: 186, y: 510, repeatY: 1, mouseEnabled: false, ...VIDEO, visible: false },
          view(VIDEO, image({ var: 'imgVideo', ...VIDEO })),
        ),
        image({ var: 'btnVideo', runtime: ImageRunTime, skin: art('play'), x: 377, y: 617, ...hidden(150, 150) }),
        turn('btnLeft', 198, -1),
        turn('btnRight', 554, 1),
        image({ var: 'imgMask', skin: art('frame'), ...BOARD, mouseThrough: true, visible: false }),
        image({ var: 'pic', skin: art('title'), centerX: 0, y: -34, width: 420, height: 120 }),
        image({ var: 'pageListMask', skin: art('track'), sizeGrid: '22,22,22,22', y: 840, height: 44, visible: false }),
        list(
          { var: 'pageList', y: 843, repeatY: 1, height: DOT.height, visible: false },
          view(DOT, image({ var: 'click', ...DOT })),
        ),
        box(
          { var: 'boxSelect', ...BOARD, mouseThrough: true, visible: false },
          flip('btnSelectLeft', 0, -1),
          flip('btnSelectRight', BOARD.width, 1),
        ),
        cross('btnClose', 1640, 40),
      ),
    ),
})
