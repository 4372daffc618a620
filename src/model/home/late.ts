/** The home's models, and with them those of the playground: the login page does without them. */
export const homeControl = async () => (await import('./HomeControl')).HomeControl.instance()
export const homeModel = async () => (await import('./HomeModel')).HomeModel.instance()
