/*
 * Paints the land of the park map in the map's own coordinates, from back to front. The meadows,
 * water, ways, bridge and plants are put together once, in `ground`, and `parkLand` sets them
 * before a sky by day or by night. The order in `ground` carries meaning: water and ways cover the
 * tufts under them, the bridge lies over both the river and the way that crosses it, and the boat
 * comes after the lake. A change to a path's coordinates may therefore need a change to what was
 * placed on it by hand.
 */
import { MAP } from '../../../../src/ui/mini_game/park_buildings.ts'
import { at, type Drawing, layers } from '../drawing.ts'
import { paints } from '../palette.ts'
import { cloud } from '../shapes.ts'
import { bush, drawn, flowers, meadows, type Planted, planted, tufts, water, ways } from './land.ts'
import { atNight } from './night.ts'
import { sky } from './scene.ts'

// The playground's land: its ways lead to every building's door.

const { width, height } = MAP

/**
 * Used twice, as the edge of the second meadow and as the clip of the water, so that the river
 * begins exactly at the crest. It has to start at x 0 and stay an open line, because both uses
 * close it with `V` and `H0Z`.
 */
const ridge = 'M0 372 Q520 290 1060 352 T2060 336 T3036 350'

/**
 * The far ones come first, since each meadow is filled from its edge down to the map's bottom and
 * covers the ones before it. The edges all run from x 0 to 3036.
 */
const land = meadows(
  height,
  ['M0 300 Q260 190 560 270 T1180 240 T1900 260 T2500 220 T3036 270', '#BFE8D6', '#D3F1E4'],
  [ridge, '#C3EDA0', '#DBF7C2'],
  ['M0 560 Q420 470 900 566 T1900 540 T3036 590', '#B0E580', '#C9F2A2'],
  ['M0 850 Q500 720 1040 846 T2080 850 T3036 850', '#9CDC68', '#B7EB8A'],
  ['M0 1180 Q420 1060 900 1176 T2050 1230 T3036 1150', '#86D053', '#A2E072'],
)

/**
 * It starts at y 300, above the ridge, which is at about 362 there. The clip takes off that end
 * along with its sandy rim, and the water seems to come from behind the crest.
 */
const river =
  'M1846 300 C1850 400 1900 480 1868 600 C1840 710 1800 760 1820 880 C1838 990 1740 1060 1716 1200 C1690 1340 1640 1420 1630 1560 H1880 C1880 1420 1930 1340 1912 1210 C1900 1090 1960 1010 1950 890 C1940 770 1920 730 1944 630 C1970 500 1890 400 1880 300Z'
/**
 * It goes out to x -40, so that its left shore, with a rim 17 wide, stays outside the map.
 */
const lake = 'M-40 1040 C120 990 330 980 470 1040 C620 1100 720 1180 690 1290 C660 1400 560 1420 540 1570 H-40Z'

/** The river comes over the ridge. */
const rivers: Drawing = () =>
  `<clipPath id="ridge"><path d="${ridge} V${height} H0Z"/></clipPath><g clip-path="url(#ridge)">${water(
    [river, lake],
    [
      [90, 1130],
      [330, 1110],
      [500, 1210],
      [180, 1400],
      [420, 1360],
      [90, 1480],
      [1836, 1120],
      [1790, 1330],
      [1780, 1460],
      [1866, 830],
      [1890, 600],
    ],
  )(width, height)}</g>`

/**
 * The number is the width of the way. Ends lie on other ways, as at 1455 1060 and 1010 900,
 * because only overlapping strokes join. The last, short and 150 wide, makes a round-ended place
 * from x 1315 to 1595, and the ring in `ground` has the same middle, 1455.
 */
const paths = ways(
  ['M1010 900 C1120 810 1160 700 1155 512', 50],
  ['M1455 1060 C1290 1010 1170 910 1010 900 S780 830 752 730', 66],
  ['M1455 1060 C1650 1010 1760 980 1900 962 S2180 880 2330 880 S2500 870 2560 830', 66],
  ['M2200 892 C2230 800 2190 720 2183 632', 54],
  ['M2440 880 C2640 900 2830 900 2860 760 S2800 640 2754 556', 50],
  ['M2400 884 C2540 960 2580 1180 2530 1330 S2330 1462 2142 1452', 66],
  ['M1541 850 C1541 950 1450 1010 1440 1120 S1330 1380 1340 1580', 100],
  ['M1400 1250 C1340 1370 1200 1440 1078 1432', 76],
  ['M1390 1060 H1520', 150],
)

/**
 * The posts follow the curves by a parabola around the middle, x 130: the planks start at y 22
 * there and at about 46 for x 36. If a curve is changed, its formula must change with it.
 */
const bridge = drawn(
  260,
  150,
  `<path d="M6 62 Q130 -22 254 62 V120 Q130 40 6 120Z" fill="#E0AE78"/>${[36, 67, 98, 130, 162, 193, 224].map((x) => `<path d="M${x} ${22 + ((x - 130) / 124) ** 2 * 42} v60" stroke="#C98A56" stroke-width="5"/>`).join('')}<path d="M6 120 Q130 40 254 120 V138 Q130 62 6 138Z" fill="#A5694F"/><path d="M8 36 Q130 -46 252 36" transform="translate(0 4)" stroke="#C98A56" stroke-width="9" fill="none" stroke-linecap="round"/><path d="M8 92 Q130 12 252 92" stroke="#A5694F" stroke-width="11" fill="none" stroke-linecap="round"/>${[10, 70, 130, 190, 250].map((x) => `<path d="M${x} ${50 + ((x - 130) / 120) ** 2 * 40} v38" stroke="#8A523C" stroke-width="12" stroke-linecap="round"/>`).join('')}`,
)

/**
 * The ropes come first and the basket last, so that both ends of the ropes are hidden.
 */
export const balloon = drawn(
  120,
  190,
  `<path d="M38 120 L48 152 M82 120 L72 152" stroke="#A5694F" stroke-width="4"/><path d="M60 6 C100 6 118 36 114 66 C110 96 86 112 78 124 H42 C34 112 10 96 6 66 C2 36 20 6 60 6Z" fill="#FF8FA3"/><path d="M60 6 C84 20 88 90 70 124 H50 C32 90 36 20 60 6Z" fill="#fff"/><path d="M80 10 C104 18 118 40 114 66 C110 96 86 112 78 124 H70 C92 90 98 50 80 10Z" fill="#D9506A" opacity=".6"/><path d="M42 150 H78 L74 180 Q60 186 46 180Z" fill="#D9A066"/><rect x="39" y="146" width="42" height="9" rx="4.5" fill="#A5694F"/>`,
)

/**
 * The hull is drawn after the mast, which ends at 156, and covers its foot; the blue ellipse below
 * is the shadow on the water.
 */
const boat = drawn(
  200,
  210,
  `<ellipse cx="104" cy="188" rx="92" ry="14" fill="#1F8FBE" opacity=".35"/><path d="M98 20 V156" stroke="#A5694F" stroke-width="8" stroke-linecap="round"/><path d="M106 22 Q176 70 180 140 H106Z" fill="#fff"/><path d="M106 22 Q150 76 150 140 H180 Q176 70 106 22Z" fill="#D9E9F2"/><path d="M90 44 Q40 90 32 140 H90Z" fill="${paints.red.face}"/><path d="M16 150 H190 Q178 194 140 194 H66 Q28 194 16 150Z" fill="#E0AE78"/><path d="M120 150 H190 Q178 194 140 194 H112Z" fill="#C98A56"/><rect x="10" y="144" width="186" height="14" rx="7" fill="#FFF8EA"/>`,
)

/**
 * The order of this list doesn't matter, for `planted` sorts a copy by y. Sizes tend to grow
 * downwards, from 84 at y 440 to 220 at y 1470, which gives the land its depth.
 */
const trees: Planted[] = [
  [480, 470, 96, 'pine'],
  [110, 716, 150, 'fresh'],
  [250, 680, 130, 'pine'],
  [390, 716, 150, 'lime'],
  [500, 640, 116, 'deep'],
  [130, 950, 180, 'blossom'],
  [340, 930, 170, 'fresh'],
  [980, 500, 96, 'pine'],
  [900, 440, 84, 'fresh'],
  [1330, 470, 96, 'fresh'],
  [1250, 640, 110, 'blossom'],
  [1810, 470, 90, 'pine'],
  [2420, 470, 100, 'pine'],
  [2500, 510, 116, 'fresh'],
  [2960, 520, 120, 'pine'],
  [2950, 720, 130, 'lime'],
  [2930, 980, 180, 'fresh'],
  [2740, 1080, 160, 'blossom'],
  [2880, 1200, 190, 'deep'],
  [2660, 1290, 170, 'fresh'],
  [2900, 1470, 220, 'lime'],
  [2690, 1500, 190, 'pine'],
  [760, 1020, 150, 'fresh'],
]
/** Everything but the buildings, which have figures of their own. */
const ground = layers(
  land,
  at(0, 0, width, height, tufts(90, 600)),
  rivers,
  paths,
  () => '<ellipse cx="1455" cy="1060" rx="92" ry="40" fill="none" stroke="#F3DCA6" stroke-width="12"/>',
  at(1762, 872, 260, 150, bridge),
  planted(trees),
  at(120, 1110, 200, 210, boat),
  at(1240, 800, 110, 62, bush('fresh', '#FF8FA3')),
  at(1700, 806, 90, 52, bush('deep')),
  at(1500, 1330, 120, 66, flowers('#FF8FA3', '#fff', '#B79BFF')),
  at(2440, 1400, 120, 66, flowers('#fff', '#FF8FA3', '#fff')),
  at(560, 900, 110, 60, flowers('#fff', '#FED836', '#fff')),
  at(2540, 1010, 110, 60, flowers('#B79BFF', '#fff', '#FF8FA3')),
)

export const parkLand = (isDay: boolean): Drawing => {
  // These hang between sky and ground, so a hill would cover whatever reaches below its edge. At
  // night they are left out.
  const above = isDay
    ? [at(700, 60, 260, 160, cloud(0.85)), at(2360, 40, 270, 168, cloud(0.85)), at(1700, 40, 120, 190, balloon)]
    : []
  const light = isDay ? 'day' : 'night'
  // The sky is 420 high, well below the farthest meadow's edge, so no gap shows between them. Only
  // the ground goes through `atNight`: the sky has night colours of its own, and these would be
  // darkened a second time.
  return layers(at(0, 0, width, 420, sky({ light, clouds: false })), ...above, isDay ? ground : atNight(ground))
}
