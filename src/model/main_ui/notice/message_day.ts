const WORDS = ['今天', '昨天', '前天']

/** "2021-03-05 09:07:02" as "今天 09:07:02" if it is of the last three days of this month. */
export function messageDay(time: string, now: Date): string {
  const [year, month, day] = [time.slice(0, 4), time.slice(5, 7), time.slice(8, 10)].map(Number)
  const isThisMonth = year === now.getFullYear() && month === now.getMonth() + 1
  const word = isThisMonth ? WORDS[now.getDate() - day] : undefined
  return word ? `${word}${time.slice(10)}` : time
}
