/*
 * Lays out a full page with a frame that `FitBox` fits between the title and the lower edge, and
 * with the back and share buttons outside that frame. `memory` makes the three pictures in the
 * frame and `star` its two corners. The pictures have no skin and stay hidden until they are
 * filled in.
 */
import { gridOf, stretched } from '../../../component/look/controls'
import { wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { PAGE } from '../common_win/parts'
import { art, said } from './small'

/** A picture of the end of a stage, in the middle of a point. */
const memory = <const N extends string>(name: N, x: number, width: number) =>
  image({ var: name, runtime: ImageRunTime, x, y: 406, width, height: 520, visible: false })

/** At an upper corner of the frame, seen from the side that `scaleX` tells. */
const star = (x: number, scaleX: 1 | -1) =>
  image({ skin: art('img_xing23'), x, y: -44, width: 200, height: 180, scaleX, mouseEnabled: false })

/** What is left of a stage of the course: a photo and a letter. */
export const grade_mail = layout({
  // `imgOnlyOne` stands near the middle of the frame, 722 of 1443, and overlaps the places of
  // `imgPhhto` and `imgLetter`, so show either it alone or the other two. The right star is
  // flipped about its x, so from 1469 it reaches back to 1269 and sticks out by 26, just as the
  // left one does from -26. `part` repeats the frame's width and height, and these have to be
  // changed together.
  pad: () =>
    view(
      { ...PAGE, coversStage: true },
      image({ skin: 'game_res/achievement/page/img_bgn.jpg', centerX: 0, centerY: 0, width: 2048, height: 1536 }),
      box(
        {
          runtime: FitBox,
          room: { part: { top: 0, bottom: 771, left: 0, right: 1443 }, above: 140, below: 20, most: 1.2 },
          width: 1443,
          height: 771,
        },
        image({ skin: art('img_jx'), sizeGrid: gridOf('board'), width: 1443, height: 771 }),
        star(-26, 1),
        star(1443 + 26, -1),
        memory('imgPhhto', 494, 779),
        memory('imgLetter', 1143, 400),
        memory('imgOnlyOne', 722, 779),
        label({
          var: 'labGradeDate',
          text: '结课纪念',
          ...said(46),
          x: 0,
          width: 1443,
          y: 46,
          align: 'center',
        }),
      ),
      image(
        { var: 'imgTop', ...stretched('button', 'yellow'), centerX: 0, top: 12, width: 620, height: 124 },
        label({ text: '我的时光信箱', ...wordsOn('yellow', 60), centerX: 0, centerY: -6 }),
      ),
      image({
        var: 'btnClose',
        runtime: ImageRunTime,
        skin: 'game_res/game_public/page/menu_btn_back.png',
        x: 110,
        y: 100,
        width: 140,
        height: 140,
      }),
      image({
        var: 'imgShare',
        runtime: ImageRunTime,
        skin: art('img_fen2'),
        right: 40,
        y: 100,
        width: 140,
        height: 140,
      }),
    ),
})
