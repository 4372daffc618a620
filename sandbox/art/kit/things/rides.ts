/*
 * Draws four things to ride on from a colour and a few options. Each function prepares its
 * optional parts as strings, empty when not wanted, and joins them with the fixed parts in
 * painting order, back to front. A common wrapper sets the result in a box of 300 by 240 and puts
 * a shadow beneath, so the parts are placed to meet the ground at about y 218.
 */
import type { Drawing } from '../drawing.ts'
import { line, oval } from '../figures/family/strokes.ts'
import { drawn, onGround } from '../land/land.ts'
import { type Colour, paints } from '../palette.ts'
import { starPath } from '../star.ts'

// Things to ride on, with parameters, each in a box of 5 to 4.

const ride = (svg: string): Drawing => drawn(300, 240, onGround(146, 218, 250, 16) + svg)
const rect = (x: number, y: number, w: number, h: number, r: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"/>`
/**
 * The centre is raised by the radius, so wheels of different sizes stand on one line: radius 26 is
 * centred at 192, radius 34 at 184.
 */
const wheel = (x: number, r = 26, hub = '#FED836') =>
  oval(x, 218 - r, r, r, '#4A5766') + oval(x, 218 - r, r * 0.5, r * 0.5, hub)

export const engine = (colour: Colour, sign: 'star' | 'stripe', steam: boolean): Drawing => {
  const { face, edge } = paints[colour]
  // Painted first, so that the chimney's cap covers the foot of the lowest puff.
  const puffs = steam
    ? oval(74, 36, 17, 15, '#93A9BA') + oval(100, 20, 22, 18, '#93A9BA') + oval(130, 12, 14, 11, '#93A9BA')
    : ''
  const mark =
    sign === 'star'
      ? `<path d="${starPath(104, 142, 22)}" fill="#FED836" stroke="#F3B21B" stroke-width="5" stroke-linejoin="round"/>`
      : rect(40, 132, 120, 18, 9, '#FFF6CF')
  // The boiler and the cab are each drawn twice, dark and then light. The light shape starts 4
  // higher and is 4 shorter, which leaves a dark strip of 8 along the bottom.
  return ride(
    `${puffs}${rect(58, 54, 32, 54, 6, edge)}${rect(50, 46, 48, 16, 8, '#FED836')}${rect(32, 100, 190, 92, 22, edge)}${rect(32, 96, 190, 88, 22, face)}${rect(160, 46, 104, 146, 14, edge)}${rect(160, 42, 104, 142, 14, face)}${rect(150, 32, 124, 20, 10, '#FED836')}${rect(180, 68, 64, 50, 10, '#DDF5FF')}${mark}${wheel(70)}${wheel(134)}${wheel(216, 34)}`,
  )
}

export const car = (colour: Colour, top: 'luggage' | 'light' | '', door: 'heart' | 'star'): Drawing => {
  const { face, edge } = paints[colour]
  // The empty string has its own entry, so the lookup needs no special case for a bare roof. The
  // luggage reaches down to 60 and the roof starts at 56; painted later, the roof covers the
  // overlap.
  const tops = {
    luggage: rect(104, 26, 92, 34, 8, '#A5694F') + line('M130 26 V58 M170 26 V58', '#FED836', 7),
    light: rect(132, 36, 40, 22, 10, '#FF6B5E'),
    '': '',
  }
  const sign =
    door === 'star'
      ? `<path d="${starPath(150, 152, 20)}" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>`
      : '<path d="M150 172 C122 154 128 132 140 132 C147 132 150 138 150 141 C150 138 153 132 160 132 C172 132 178 154 150 172Z" fill="#fff"/>'
  // The body is one outline drawn twice, the light one 8 higher, so that its dark edge shows
  // below. The wheels come last and overlap it.
  return ride(
    `${tops[top]}<path d="M82 126 C90 76 104 56 130 56 H176 C204 56 216 82 226 126Z" fill="${edge}"/><path d="M102 118 C108 86 116 72 134 72 H144 V118Z M156 72 H172 C190 72 200 92 206 118 H156Z" fill="#DDF5FF"/><path d="M24 190 V152 Q26 122 66 118 H232 Q274 122 276 156 V190 Q276 200 264 200 H36 Q24 200 24 190Z" fill="${edge}"/><path d="M24 182 V148 Q26 118 66 114 H232 Q274 118 276 152 V182 Q276 192 264 192 H36 Q24 192 24 182Z" fill="${face}"/>${oval(262, 152, 11, 13, '#FFF3A8')}${sign}${wheel(82, 30, '#E6EEF2')}${wheel(218, 30, '#E6EEF2')}`,
  )
}

export const bicycle = (colour: Colour, basket: boolean, bell: boolean): Drawing => {
  const { face } = paints[colour]
  // Diagonal spokes go 31 each way, which is about 44 in length, the same as the straight ones.
  const tyre = (x: number) =>
    `<circle cx="${x}" cy="164" r="50" fill="none" stroke="#4A5766" stroke-width="13"/><path d="M${x - 44} 164 H${x + 44} M${x} 120 V208 M${x - 31} 133 L${x + 31} 195 M${x + 31} 133 L${x - 31} 195" stroke="#B9C6CE" stroke-width="4"/>${oval(x, 164, 9, 9, '#4A5766')}`
  const front = basket
    ? `<path d="M228 74 H282 L272 122 H238Z" fill="#E0B070" stroke="#B9773A" stroke-width="6" stroke-linejoin="round"/>${line('M240 90 H276 M242 106 H272', '#B9773A', 4)}`
    : ''
  // The frame's tubes end at the wheels' centres, (74, 164) and (220, 164), and the last oval
  // covers the joint at (138, 164). Move a wheel and the tubes must move with it.
  return ride(
    `${tyre(74)}${tyre(220)}${line('M74 164 L112 88 L138 164 L74 164 M112 88 H202 L138 164 M220 164 L196 62', face, 13)}${line('M112 92 L106 70', '#4A5766', 9)}${line('M86 66 H128', '#8A523C', 19)}${line('M196 62 L174 54 M196 62 L222 52', '#4A5766', 11)}${bell ? oval(178, 40, 15, 13, '#FED836') + line('M178 26 V24', '#F3B21B', 7) : ''}${front}${oval(138, 164, 13, 13, '#4A5766')}`,
  )
}

export const skateboard = (colour: Colour, print: 'stripes' | 'star' | 'waves', wheels: Colour): Drawing => {
  const { face, edge } = paints[colour]
  const d =
    'M16 96 C24 82 44 88 62 104 C80 116 220 116 238 104 C256 88 276 82 284 96 C288 112 262 140 232 144 H68 C38 140 12 112 16 96Z'
  // The wave is six arcs of 28, from 70 to 238; each `t` mirrors the curve before it, so they go
  // up and down by turns.
  const prints = {
    stripes: line('M84 110 L104 142 M116 112 L136 144 M148 112 L168 144 M180 112 L200 144', '#FFF6CF', 10),
    star: [96, 150, 204]
      .map(
        (x) =>
          `<path d="${starPath(x, 127, 11)}" fill="#FFF6CF" stroke="#FFF6CF" stroke-width="3" stroke-linejoin="round"/>`,
      )
      .join(''),
    waves: line('M70 128 q14 -16 28 0 t28 0 t28 0 t28 0 t28 0 t28 0', '#FFF6CF', 9),
  }
  // Both discs share their top at 168, but the dark one reaches 4 lower, so the shade shows
  // underneath.
  const roll = (x: number) =>
    oval(x, 192, 24, 24, paints[wheels].edge) + oval(x, 190, 22, 22, paints[wheels].face) + oval(x, 190, 8, 8, '#fff')
  return ride(
    `${line('M84 146 L96 168 M216 146 L204 168', '#98A3AB', 14)}${roll(88)}${roll(212)}<path d="${d}" fill="${edge}" transform="translate(0 6)"/><path d="${d}" fill="${face}"/>${prints[print]}`,
  )
}
