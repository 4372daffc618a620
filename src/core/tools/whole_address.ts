/**
 * A path on the client's own server as a whole address: the host, which knows nothing of the page, can't fetch it
 * otherwise. An address stays as it is.
 */
export const wholeAddress = (path: string): string => new URL(path, globalThis.location?.href).href
