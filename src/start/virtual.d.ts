declare module 'virtual:pages' {
  /** Page names by folder below `src/view`. */
  export const pages: Record<string, readonly string[]>
  /** Loads the pages of a folder. */
  export const load: Record<string, () => Promise<Record<string, unknown>>>
}
