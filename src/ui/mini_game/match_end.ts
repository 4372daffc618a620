/*
 * Builds the end of a match: a backdrop, and over it a fitted box with a figure on a podium and a
 * board for whatever content a game passes in. `fact` makes one piece for such content, a number
 * beside its picture. The result's type joins the chosen name of the whole, both figures and the
 * members of the content, so a page can reach them all.
 */
import { stretched } from '../../component/look/controls'
import { FONT, INK } from '../../component/look/words'
import { box, image, label, view } from '../../core/layout/makers'
import type { All, Named, Tree } from '../../core/layout/tree'
import type { CZinnyBox } from '../../runtime/CZinnyBox'
import { FitBox } from '../../runtime/FitBox'
import { QoSkeleton } from '../../runtime/QoSkeleton'
import { PAGE } from './common_win/parts'

/**
 * `art('podium')` gives `game_res/start_pk/startimg/settle_podium.png`; the prefix is added here,
 * so callers leave it out.
 */
const art = (name: string) => `game_res/start_pk/startimg/settle_${name}.png`

/** A number of the match, with its picture. */
export const fact = <const N extends string>(name: N, icon: string, x: number) =>
  box(
    { x, y: 340, width: 480, height: 150 },
    image({ ...stretched('row', 'white'), left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: art(icon), x: 30, y: 30, width: 90, height: 90 }),
    label({ var: name, x: 130, y: 0, width: 330, height: 150, font: FONT, fontSize: 52, color: INK, valign: 'middle' }),
  )

/** The end of a match: somebody who is glad, and a board of 1110 × 850 for what it brought. `all` names the whole. */
export const matchEnd = <const N extends string, const C extends readonly Tree[]>(
  all: N,
  ...content: C
): Tree<Named<N, CZinnyBox> & Named<'friend' | 'star', QoSkeleton> & All<C>> =>
  view(
    { ...PAGE, coversStage: true },
    image({ skin: 'game_res/start_pk/settle.jpg', centerX: 0, centerY: 0, width: 2048, height: 1536 }),
    box(
      {
        var: all,
        runtime: FitBox,
        room: { part: { left: 38, right: 2010, top: 268, bottom: 1268 }, most: 1 },
        width: 2048,
        height: 1536,
      },
      image({ skin: art('podium'), x: 100, y: 1070, width: 700, height: 210 }),
      figure('friend', 'settle', 450, 1150),
      image({ ...stretched('board', 'white'), x: 866, y: 384, width: 1110, height: 850 }, ...content),
      figure('star', 'settle_star', 1421, 408),
    ),
  ) as never

/**
 * Takes its name as a plain string, so the type doesn't learn it from here: `matchEnd` states
 * 'friend' and 'star' itself, and that list must be kept in step with the names it passes. The x
 * values are middles: 450 is the podium's, 100 + 700 / 2, and 1421 the board's, 866 + 1110 / 2.
 */
const figure = (name: string, file: string, x: number, y: number) =>
  box({ var: name, runtime: QoSkeleton, url: `game_res/start_pk/spine/${file}.sk`, x, y, skeX: 0, skeY: 0 })
