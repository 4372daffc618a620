/**
 * Tells a sound from the kit's other results by its `kind`.
 */
export interface Sound {
  kind: 'sound'
}
