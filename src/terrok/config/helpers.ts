/** A function that runs the given one at its first call only, and answers every later call with that result. */
export function once<A extends unknown[], R>(fn: (...args: A) => R): (...args: A) => R {
  let called = false
  let result: R
  return (...args) => {
    // Marked first: a release that throws, or that calls itself, must not run twice either.
    if (!called) {
      called = true
      result = fn(...args)
    }
    return result
  }
}

/** One new record with the fields of all; a later record wins. */
export function mixinSyn<T extends object>(records: T[]): T {
  return Object.assign({}, ...records)
}

/** A new instance of a class, made without arguments. */
export function createObject<T>(type: new () => T): T {
  return new type()
}
