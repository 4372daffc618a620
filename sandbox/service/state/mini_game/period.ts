const DAY = 24 * 60 * 60

/** A time as the playground's server writes it, on the clocks of Peking. */
const written = (seconds: number) => new Date((seconds + 8 * 3600) * 1000).toISOString().slice(0, 16).replace('T', ' ')

/** Activities are always under way: they began three days ago and go on for ten. */
export function period() {
  const now = Math.floor(Date.now() / 1000)
  const [startAt, endAt] = [now - 3 * DAY, now + 10 * DAY]
  return { startAt, endAt, playStartTime: written(startAt), playEndTime: written(endAt) }
}
