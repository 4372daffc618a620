// What the playground's server is asked about the pet.

export const INFO = '/app/sprite/info'
export const USE_ITEM = '/app/item/useItem'
export const UPGRADE = '/app/sprite/upgrade'
export const WAKEUP = '/app/sprite/wakeup'
export const SLEEP = '/app/sprite/sleep'
export const HEARTBEAT = '/app/app/heartbeat'
export const MIGRATELOG = '/app/trans/migrateLog'

// As long as it is a seedling
export const INDEX = '/app/seedling/index'
export const PROP_CONG = '/app/seedling/propConf'
export const USER_PROP = '/app/seedling/usingProp'
