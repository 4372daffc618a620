/**
 * A class that also has these values, under their names: others read and set them there, and they stay where they are.
 *
 *     class soduku_control extends lending(Page(layout), sudokuGame, 'customs')
 */
export function lending<C extends object, V extends object, K extends keyof V>(kind: C, values: V, ...names: K[]) {
  for (const name of names) {
    const set = (value: V[K]) => {
      values[name] = value
    }
    Object.defineProperty(kind, name, { get: () => values[name], set })
  }
  return kind as C & Pick<V, K>
}
