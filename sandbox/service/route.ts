import type { Child, Family } from './family'

/** What a route gets to know. Say what you read of the body: `({ body }: Ask<{ goodsId: number }>) => …`. */
export interface Ask<Body, Who = Child> {
  /** The child who is signed in. */
  child: Who
  family: Family
  body: Body
}

/** The envelope of every answer. Its time is added when it is sent. */
export interface Answer {
  code: number
  data: unknown
  msg: string
  cookie?: unknown
  publicConfig?: unknown
}

export type Route = ((ask: Ask<never>) => Answer) & { open?: true }

/** A feature's answers by path. Each file of `routes/` has one as its default export; nothing else lists them. */
export const routes = (table: Record<string, Route>) => table

/** A route that needs nobody signed in; `child` is then undefined. */
export const open = <Body>(answer: (ask: Ask<Body, Child | undefined>) => Answer): Route =>
  Object.assign((ask: Ask<Body, Child | undefined>) => answer(ask), { open: true as const })

/** The answer to a request that went well; `more` adds to the envelope. */
export const ok = (data: unknown = [], more?: Partial<Answer>): Answer => ({ code: 200, data, msg: '', ...more })

/** The answer to a request that the server turns down; the client shows the message. */
export const refuse = (code: number, msg: string, data: unknown = null): Answer => ({ code, data, msg })
