import type { ParamReqOpenUI } from '../../terrok/ui/open_request'

declare const given: unique symbol
declare const known: unique symbol

/** What holds for every opening of a page, whoever asks for it: its module and layer, and the files that it needs. */
type How = Omit<ParamReqOpenUI, 'page' | 'params'>

/** How a page opens, and `P`, what it is given. */
export type Opening<P = unknown> = How & { readonly [given]: P }

/** Asks for a page that is known, with what it is given. Only `requestOf` makes it. */
export type PageRequest = ParamReqOpenUI & { readonly [known]: true }

/** Functions are gone when the host has ended the client, and would leave a window whose "yes" does nothing. */
type Plain<T> = T extends (...args: never[]) => unknown ? never : T extends object ? { [K in keyof T]: Plain<T[K]> } : T
type OnlyPlain<P> = [P] extends [Plain<P>] ? unknown : { 'a page gets plain data, and answers by an event': never }

/**
 * How a page opens, and with which parameters. They are told to the host, and outlive a client that it ends.
 *
 *     egg_done: opens<{ seconds: number }>({ model: 'play', type: E_UI_TYPE.TIPS }),
 */
export const opens = <P = void>(how: How & OnlyPlain<P>): Opening<P> => how as How as Opening<P>

/** What asks for a page that opens like this. */
export const requestOf = <P>(how: Opening<P>, page: string, params?: P, more?: Partial<How>): PageRequest =>
  ({ ...how, page, ...(params !== undefined && { params }), ...more }) as ParamReqOpenUI as PageRequest
