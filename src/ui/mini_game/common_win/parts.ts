import { gridOf } from '../../../component/look/controls'
import { cross, SPRINGING, veil } from '../../../component/look/note'
import { FONT, INK } from '../../../component/look/words'
import { box, image, label, panel, view } from '../../../core/layout/makers'
import type { All, Named, Tree } from '../../../core/layout/tree'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import { FitBox } from '../../../runtime/FitBox'
import { SoftPanel } from '../../../runtime/SoftPanel'
import { win_runTime } from '../../../runtime/win_runTime'

/** The stage of pads; on wide screens the page follows the stage, and its windows stay in the middle. */
export const PAGE = { width: 2048, height: 1536, top: 0, bottom: 0, left: 0, right: 0 }

export const games = (name: string) => `game_res/game_public/page/${name}.png`

interface Board<N extends string> {
  /** The page's member for it, if it isn't `board`. */
  name?: N
  width: number
  height: number
  /** How far below the stage's middle it stands: whoever looks over a high board needs room above. */
  centerY?: number
  /** How much larger it may be on pads. */
  onPads?: number
  /** Who looks over its upper edge. */
  peeks?: 'panda' | 'fox' | 'koala'
  /** Another picture than the family's white board, with borders if it stretches. */
  skin?: string
  sizeGrid?: string
}

/** A window of a given size over a game. What stands on its board is placed from the board's upper left corner. */
export const popUp = <const C extends readonly Tree[], const N extends string = 'board'>(
  { peeks, name, ...board }: Board<N>,
  ...children: C
): Tree<Named<'bg', CZinnyImage> & Named<N, win_runTime> & All<C>> =>
  view(
    PAGE,
    image({ var: 'bg', ...veil }),
    image(
      {
        var: name ?? 'board',
        ...SPRINGING,
        onPads: 1.2,
        skin: games('tanchuangkuang'),
        sizeGrid: gridOf('board'),
        centerX: 0,
        centerY: 0,
        ...board,
      },
      ...(peeks ? [image({ skin: games(`peek_${peeks}`), centerX: 0, y: -188, width: 256, height: 200 })] : []),
      ...children,
    ),
  ) as never

/** Words in the middle of a board. */
export const said = <const N extends string>(
  name: N,
  text: string,
  place: { width: number; height: number; fontSize: number; centerY?: number },
) =>
  label({
    var: name,
    text,
    centerX: 0,
    centerY: 0,
    font: FONT,
    color: INK,
    align: 'center',
    valign: 'middle',
    wordWrap: true,
    ...place,
  })

/** Five pictures that explain something, one below the other, to be drawn up with a finger. */
export const helpPages = (folder: string, name: string, width: number, starts: readonly number[]) =>
  helpColumn(
    width,
    starts.map((y, i) => [`${folder}/${name}${i + 1}.png`, y]),
  )

/** Stands where the first picture will lie, which covers it as soon as it has come. */
const onItsWay = (width: number) =>
  image(
    { skin: games('tanchuangkuang'), sizeGrid: gridOf('board'), x: width / 2 - 260, y: 170, width: 520, height: 200 },
    image({ skin: games('peek_koala'), centerX: 0, y: -138, width: 192, height: 150 }),
    label({ text: '加载中...', centerX: 0, centerY: -4, font: FONT, fontSize: 52, color: INK }),
  )

/** Any such pictures, each with its distance from the column's upper end. */
export const helpColumn = (width: number, pictures: readonly (readonly [skin: string, y: number])[]) =>
  view(
    PAGE,
    image({ var: 'bg', ...veil }),
    box(
      {
        var: 'board',
        runtime: FitBox,
        // The first picture is seen whole, and that there is another one.
        room: { rows: pictures[1][1] + 40, most: 1.2 },
        centerX: 0,
        width: width + 180,
      },
      box(
        // As high as the screen, so it springs open at its own size.
        { runtime: win_runTime, mouseThrough: true, top: 0, bottom: 0, centerX: 0, width: width + 180 },
        panel(
          { var: 'pan', runtime: SoftPanel, direction: 'y', top: 0, bottom: 0, width },
          onItsWay(width),
          ...pictures.map(([skin, y]) => image({ skin, y, width })),
        ),
        cross('closeBtn', width + 100, 120),
      ),
    ),
  )
