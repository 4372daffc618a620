/*
 * Composes two more buildings as SVG markup, each in the box whose size it hands to `drawn`. Both
 * begin with `onGround` and then paint from back to front, so the order within a string decides
 * what covers what. Repeated parts, such as rays, hour marks, poles and planks, come from small
 * local functions, and the strings are built once, when the module loads.
 */
import type { Drawing } from '../drawing.ts'
import { paints } from '../palette.ts'
import { star } from '../star.ts'
import { drawn, onGround } from './land.ts'

// The castle's two neighbours, in the light of the park: from the upper left, so all is darker along its right side.

const warm = '#FFE27A'
/**
 * Takes the middle, the crown and the full height; the half circle uses up w / 2 of that height,
 * so `h` may not be less. Nested arches share a foot: the sun tower's door has 470 + 162, 484 +
 * 148 and 496 + 136, all 632.
 */
const arch = (cx: number, y: number, w: number, h: number, fill: string) =>
  `<path d="M${cx - w / 2} ${y + h} V${y + w / 2} A${w / 2} ${w / 2} 0 0 1 ${cx + w / 2} ${y + w / 2} V${y + h}Z" fill="${fill}"/>`

/** A tower with a sun for its clock, for what is done every day: 460 × 660. */
export const sunTower: Drawing = drawn(
  460,
  660,
  (() => {
    const { face, edge } = paints.orange
    // One ray, drawn at the top and turned about 230, 190 in steps of 30 degrees. Its tip points
    // inwards and ends 94 from that centre, just outside the disc's radius of 92. The dial and the
    // hour marks use the same centre, so all of them have to move together.
    const rays = Array.from(
      { length: 12 },
      (_, i) => `<path d="M230 96 L216 66 H244Z" transform="rotate(${i * 30} 230 190)" fill="#FFC23C"/>`,
    )
    // Dots 60 from the centre, within the white dial of 72. i % 3 is 0 for 0, 3, 6 and 9, so the
    // marks at twelve, three, six and nine are the large ones.
    const hours = Array.from(
      { length: 12 },
      (_, i) => `<circle cx="230" cy="130" r="${i % 3 ? 4 : 7}" transform="rotate(${i * 30} 230 190)" fill="${edge}"/>`,
    )
    // The sun comes after the roof because its rays reach 124 from the centre, over the roof and
    // down to 314 on the wall. The hands are fixed and show about four o'clock.
    return `${onGround(230, 622, 440, 54)}
<path d="M110 250 H350 L366 618 Q230 640 94 618Z" fill="#FFF4E0"/><path d="M272 250 H350 L366 618 Q326 626 286 629 Q294 420 272 250Z" fill="#F0CFA2"/>
<path d="M102 400 H358 L360 440 H100Z" fill="${face}"/><path d="M280 400 H358 L360 440 H283Z" fill="${edge}"/>
<path d="M84 262 Q230 300 376 262 L330 150 Q230 90 130 150Z" fill="${face}" stroke="${face}" stroke-width="14" stroke-linejoin="round"/><path d="M286 122 Q312 134 330 150 L376 262 Q340 272 300 277Z" fill="${edge}" stroke="${edge}" stroke-width="12" stroke-linejoin="round"/>
${rays.join('')}<circle cx="230" cy="190" r="92" fill="#F3A51B"/><circle cx="230" cy="186" r="88" fill="#FED836"/><circle cx="230" cy="190" r="72" fill="#fff"/>${hours.join('')}<path d="M230 190 V146 M230 190 L262 206" stroke="#36515B" stroke-width="10" stroke-linecap="round"/><circle cx="230" cy="190" r="9" fill="#36515B"/>
${arch(156, 312, 46, 66, '#fff')}${arch(156, 318, 34, 58, '#7CCBF7')}${arch(304, 312, 46, 66, '#fff')}${arch(304, 318, 34, 58, '#7CCBF7')}
${arch(230, 470, 126, 162, edge)}${arch(230, 484, 100, 148, '#C4552A')}${arch(230, 496, 80, 136, warm)}<path d="M190 632 V538 A40 40 0 0 1 216 500 V632Z" fill="#fff" opacity=".35"/><path d="M164 628 H296 L310 646 H150Z" fill="#FFF3D8"/>
<rect x="34" y="560" width="58" height="60" rx="10" fill="#fff"/><rect x="34" y="560" width="58" height="18" rx="9" fill="${paints.red.face}"/><path d="M44 592 h12 M62 592 h20 M44 606 h38" stroke="#CBDCE4" stroke-width="7" stroke-linecap="round"/>`
  })(),
)

/** An observatory that isn't finished: its scaffold still stands, and a lock hangs on the door. 460 × 620. */
export const newDome: Drawing = drawn(
  460,
  620,
  (() => {
    const { face, edge } = paints.grey
    // The dark line is 5 wide and shifted by 4, so its right edge meets that of the pole, which is
    // 13 wide: both end at x + 6.5.
    const pole = (x: number) =>
      `<path d="M${x} 600 V160" stroke="#C98A56" stroke-width="13" stroke-linecap="round"/><path d="M${x + 4} 600 V160" stroke="#A5694F" stroke-width="5"/>`
    // The dark strip starts 12 down and ends 2 below the board, which gives the board its
    // thickness.
    const plank = (y: number) =>
      `<rect x="18" y="${y}" width="424" height="18" rx="8" fill="#E0AE78"/><rect x="18" y="${y + 12}" width="424" height="8" rx="4" fill="#B07A52"/>`
    // Planks follow the poles and so lie across them. The door follows the planks and interrupts
    // the lower one between x 168 and 292; the lock has to come after the door.
    return `${onGround(230, 586, 440, 50)}
<path d="M86 300 H374 V582 Q230 604 86 582Z" fill="#EEF4F8"/><path d="M286 300 H374 V582 Q330 590 286 593Z" fill="#C6D5DF"/>
<path d="M66 306 C66 90 394 90 394 306 Q230 336 66 306Z" fill="${face}"/><path d="M300 158 C362 188 394 240 394 306 Q352 314 310 318 Q330 230 300 158Z" fill="${edge}"/><path d="M98 262 C106 214 136 182 174 166" stroke="#fff" stroke-width="14" stroke-linecap="round" fill="none" opacity=".6"/>
<path d="M214 140 L246 140 L252 318 H208Z" fill="#5C7C93"/><path d="M222 160 L286 74 L316 96 L250 186Z" fill="${paints.blue.face}"/><path d="M250 186 L316 96 L304 87 L238 177Z" fill="${paints.blue.edge}"/><ellipse cx="301" cy="84" rx="20" ry="13" transform="rotate(36 301 84)" fill="#D9F1FF"/>
${pole(40)}${pole(420)}${plank(356)}${plank(470)}
${arch(230, 400, 124, 186, '#fff')}${arch(230, 410, 104, 176, '#9DB3C1')}
<path d="M206 492 V474 a24 24 0 0 1 48 0 V492" stroke="#fff" stroke-width="12" fill="none"/><rect x="192" y="486" width="76" height="60" rx="14" fill="#FED836"/><rect x="192" y="530" width="76" height="16" rx="8" fill="#F3B21B"/><circle cx="230" cy="510" r="8" fill="#A5694F"/><path d="M230 512 V526" stroke="#A5694F" stroke-width="7" stroke-linecap="round"/>
${star(70, 560, 15)}${star(392, 566, 13)}`
  })(),
)
