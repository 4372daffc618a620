/**
 * The family of controls that stretch: buttons, boards, fields, rows and badges. Layouts take a control's picture and
 * borders from here, and its picture is drawn by the same figures, so no corner can outgrow its border.
 *
 * A control that is less high than its picture shrinks as a whole and stays round.
 */

/** What each control has round itself for its shadow, how wide its rim is, and how deep the edge below it. */
export const AIR = 12
export const RIM = 8
export const EDGE = 10

interface Form {
  /** Of the outer corners. */
  radius: number
  /** Lies on its board: neither shadow nor edge, and no room for them. */
  flat?: boolean
  colours: readonly Colour[]
}

export type Colour =
  'green' | 'orange' | 'yellow' | 'blue' | 'pink' | 'purple' | 'brown' | 'red' | 'white' | 'cream' | 'grey'

const forms = {
  /** A pill up to 194 high. The large one in orange or green is what to do, a smaller white one what else can be done. */
  button: { radius: 80, colours: ['green', 'orange', 'yellow', 'blue', 'pink', 'purple', 'red', 'white', 'grey'] },
  /** For notes and pages. A coloured rim says what it is about. */
  board: { radius: 72, colours: ['white', 'green', 'orange', 'yellow', 'blue', 'purple'] },
  /** Where something is typed or chosen, up to 116 high; orange while it is in use. */
  field: { radius: 58, flat: true, colours: ['white', 'orange'] },
  /** A line of a list; the chosen one is green, one with a fault orange. */
  row: { radius: 40, flat: true, colours: ['white', 'green', 'orange'] },
  /** A pill for a state or a count, up to 94 high. */
  badge: { radius: 30, colours: ['green', 'orange', 'yellow', 'blue', 'purple', 'red', 'white', 'grey'] },
} as const satisfies Record<string, Form>

export type Control = keyof typeof forms
export type ColourOf<C extends Control> = (typeof forms)[C]['colours'][number]

/** How a control is built, and the edges of its picture that aren't stretched. */
export function formOf(control: Control) {
  const { radius, flat = false }: Form = forms[control]
  const side = radius + (flat ? 0 : AIR)
  return { radius, flat, borders: { top: side, right: side, bottom: side + (flat ? 0 : EDGE), left: side } }
}

/** Where a control of this height has its face: words stand in its middle, not in that of the node. */
export function faceOf(control: Control, height: number) {
  const { flat, borders } = formOf(control)
  if (flat) return { top: 0, height }
  const scale = Math.min(1, height / (borders.top + borders.bottom))
  return { top: AIR * scale, height: height - (AIR * 2 + EDGE) * scale }
}

/** For a page's own picture that is drawn as one of the family: `{ skin: 'pages/x/btn.png', sizeGrid: gridOf('button') }`. */
export function gridOf(control: Control): string {
  const { top, right, bottom, left } = formOf(control).borders
  return [top, right, bottom, left].join()
}

/** A control's picture for a layout: `image({ ...stretched('button', 'orange'), width: 480, height: 160 })`. */
export const stretched = <C extends Control>(control: C, colour: ColourOf<C>) => ({
  skin: skinOf(control, colour),
  sizeGrid: gridOf(control),
})

/** They lie in the atlas that is always there. */
const skinOf = (control: Control, colour: Colour) => `pages/main_ui/assets/${control}_${colour}.png`

/** Every picture of the family, for whoever draws them. */
export const allControls = (Object.keys(forms) as Control[]).flatMap((control) =>
  forms[control].colours.map((colour: Colour) => ({ control, colour, skin: skinOf(control, colour) })),
)
