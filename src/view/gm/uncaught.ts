let tell: ((text: string) => void) | undefined

/** Tells of every uncaught error from now on; whoever was told before isn't any more. */
export function hearErrors(teller: (text: string) => void) {
  if (!tell) addEventListener('error', heard)
  tell = teller
}

function heard({ message, error }: ErrorEvent) {
  tell?.(`PixiJS 出错啦 \n${message}${error ? `\n${error.stack}` : ''}`)
}

let last = ''

/** Stops the client to show an error, but not again and again for the same one. */
export function alertError(text: string) {
  if (text !== last) alert(text)
  last = text
}
