/** The gateway's key for each request path that needs one; filled at the start. */
export const requestMap: Record<string, string> = {}
