/*
 * Builds the resting room in three layers: the room with the pet, a beam with the sign, and the
 * way back. zOrder 5 and 100 keep the last two above the room, and the back button above the sign.
 * Several pictures (bg, jlImg, hImg, btnTv) have no skin here, and qlSke has no starting
 * animation, so the page is complete only once code has filled these in.
 */
import { FULL } from '../../../component/look/page'
import { FONT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, fontClip, image, label, view } from '../../../core/layout/makers'
import { CoverBox } from '../../../runtime/CoverBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { inPublic, spine } from './map_nodes'

/**
 * Adds no ending, unlike inPublic, so the caller must write it: inSleep('clock.png').
 */
export const inSleep = (name: string) => `ql_sprite/sleep/${name}`

/**
 * Shared by the page, the background and the day and night boxes, so all four keep the same
 * coordinates.
 */
const PAD = { width: 2048, height: 1536 }
/**
 * For scenery, which must not hold back touches meant for the pet, the teddy or the buttons.
 */
const STILL = { mouseThrough: true }
/**
 * Where this is spread last, its mouseThrough holds. The pet is therefore not tapped itself;
 * plateHit, laid over it afterwards, takes the touch.
 */
const FIGURE = { skeX: 0, skeY: 0, mouseThrough: true }

/**
 * The anchor sits a tenth down from the top, so x and y mark a point near the upper edge: at 1060,
 * 800 the picture starts at 985, 785. Both fingers start hidden on this same point, where
 * szClickAni also stands.
 */
const finger = <const N extends string>(name: N) =>
  image({
    var: name,
    skin: inPublic('jsqje_pic_shouzhi'),
    x: 1060,
    y: 800,
    width: 150,
    height: 150,
    anchorX: 0.5,
    anchorY: 0.1,
    visible: false,
    mouseThrough: true,
  })

/** Where the pet rests. */
export const sleepMode = layout({
  // The day and night boxes both start visible, so code has to hide the one that does not fit the
  // hour. In timeClip the sheet text must list the characters in the order in which digits.png
  // shows them, or wrong digits appear; the clip leaves 10 on either side of the 236 wide clock.
  // The beam is only 40 high, and the sign hangs from it down to 14 + 130 = 144.
  pad: () =>
    view(
      { ...PAD, ...FULL },
      box(
        { var: 'map', runtime: CoverBox },
        image({ var: 'bg', ...PAD, ...STILL }),
        box(
          { var: 'day', ...PAD, ...STILL },
          box({
            runtime: QoSkeleton,
            url: spine('zjm_yg'),
            curAniName: 'idle1',
            bLoop: true,
            x: 700,
            y: 300,
            ...FIGURE,
          }),
        ),
        box(
          { var: 'night', ...PAD, ...STILL },
          box({
            runtime: QoSkeleton,
            url: spine('zjm_xingxing'),
            curAniName: 'idle',
            bLoop: true,
            x: 1000,
            y: 420,
            ...FIGURE,
          }),
        ),
        image({ var: 'jlImg', x: 660, y: 1130, width: 730, height: 210, ...STILL }),
        image({ var: 'hImg', x: 250, y: 870, width: 230, height: 300, ...STILL }),
        image(
          { skin: inSleep('clock.png'), x: 1572, y: 492, width: 236, height: 100, ...STILL },
          fontClip({
            var: 'timeClip',
            skin: inSleep('digits.png'),
            sheet: '0123456789:',
            value: '00:00:00',
            align: 'center',
            x: 10,
            y: 26,
            width: 216,
            spaceX: -4,
          }),
        ),
        image({ skin: inSleep('xxjm_pic_suzi.png'), x: 1560, y: 732, width: 250, height: 110, ...STILL }),
        image({ var: 'btnTv', runtime: ImageRunTime, x: 1685, y: 704, width: 190, height: 168 }),
        box({
          var: 'aniVoicePlay',
          runtime: QoSkeleton,
          url: spine('notes'),
          curAniName: 'idle',
          bLoop: true,
          x: 1690,
          y: 630,
          visible: false,
          ...FIGURE,
        }),
        image({
          var: 'czImg',
          runtime: ImageRunTime,
          skin: inSleep('teddy.png'),
          x: 1560,
          y: 1130,
          width: 210,
          height: 230,
        }),
        box({
          var: 'qlSke',
          runtime: QoSkeleton,
          url: spine('qingli_xiuxi'),
          x: 1024,
          y: 991,
          scaleX: 1.55,
          scaleY: 1.55,
          ...FIGURE,
        }),
        box({ var: 'plateHit', x: 690, y: 560, width: 670, height: 500 }),
        box({ var: 'hdSke', runtime: QoSkeleton, url: spine('hudie'), x: 1024, y: 640, visible: false, ...FIGURE }),
        box({
          var: 'szClickAni',
          runtime: QoSkeleton,
          url: spine('click'),
          x: 1060,
          y: 800,
          visible: false,
          ...FIGURE,
        }),
        finger('tipImg1'),
        finger('tipImg2'),
        box({ var: 'clickSke', runtime: QoSkeleton, url: spine('click'), visible: false, ...FIGURE }),
      ),
      box(
        { var: 'boxS', top: 0, left: 0, right: 0, height: 40, zOrder: 5, mouseThrough: true },
        image({ skin: inSleep('beam.png'), ...FULL, ...STILL }),
        image(
          { var: 'title', skin: inSleep('sign.png'), centerX: 0, y: 14, width: 330, height: 130, ...STILL },
          label({ text: '休息室', font: FONT, fontSize: 62, color: '#ffffff', centerX: 0, y: 46 }),
        ),
      ),
      box(
        { var: 'map1', ...FULL, zOrder: 100, mouseThrough: true },
        image({
          var: 'btnBreak',
          runtime: ImageRunTime,
          skin: inPublic('menu_btn_back'),
          x: 96,
          y: 110,
          width: 140,
          height: 149,
        }),
      ),
    ),
})
