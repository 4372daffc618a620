declare module 'espeak-ng' {
  /** Runs the program once; what it wrote is in its own file system. */
  export default function (options: { arguments: string[] }): Promise<{ FS: { readFile(path: string): Uint8Array } }>
}
