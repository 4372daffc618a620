import type { Evaluation } from './evaluations'

interface Month {
  year: string
  month: string
  items: Evaluation[]
}

/** Evaluations by their month, the newest first. Those without one come last, under no heading. */
export function byMonth(items: readonly Evaluation[]): Month[] {
  const months = new Map<string, Evaluation[]>()
  for (const item of items) {
    const key = isMonth(item.time) ? item.time : ''
    months.set(key, [...(months.get(key) ?? []), item])
  }
  return [...months]
    .sort(([a], [b]) => ageOf(b) - ageOf(a))
    .map(([time, items]) => {
      const [year = '', month = ''] = time.split('-')
      return { year, month, items }
    })
}

const isMonth = (time: string | undefined): time is string => /^\d{4}-\d{1,2}$/.test(time ?? '')

/** In months; what has none is older than all. */
function ageOf(time: string): number {
  const [year, month] = time.split('-').map(Number)
  return time ? year * 12 + month : 0
}
