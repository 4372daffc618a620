const parts: Record<string, (date: Date) => number> = {
  y: (date) => date.getFullYear(),
  m: (date) => date.getMonth() + 1,
  d: (date) => date.getDate(),
  h: (date) => date.getHours(),
  i: (date) => date.getMinutes(),
  s: (date) => date.getSeconds(),
}

/** A time in seconds (ten digits) or ms, in a pattern such as "{y}-{m}-{d}" or "{h}:{i}:{s}". */
export function formatTime(time: number | string, pattern: string): string {
  const date = new Date(Number(time) * (`${time}`.length === 10 ? 1000 : 1))
  return pattern.replace(/\{([ymdhis])\}/g, (_, letter) => `${parts[letter](date)}`.padStart(2, '0'))
}
