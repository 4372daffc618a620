export type Worlds = Map<string, unknown>
