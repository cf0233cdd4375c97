import dayjs from 'dayjs'
import { Collection, ofMerchant, type Key } from '../store'
import { DAY, daysAgo, inDays, today } from '../time'
import { customers } from './customers'
import { projects } from './projects'

/** A company's word that a customer may sign for it. */
export type AuthorityLetter = {
  id: Key
  merchantId: Key
  customerId: Key
  enterpriseId: Key
  /** The sites for which it holds; without them for all of the customer's. */
  projectIds?: Key[]
  start: string
  end: string
  /** The signed paper. */
  files: { url?: string | null; fileName?: string | null; extension?: string | null }[]
}

/** The last day of a letter that holds for some months. */
export const lastDay = (start: string, months: number) =>
  dayjs(start).add(months, 'month').subtract(1, 'day').format(DAY)

/** How many days ago the letters began that are there at the start: one has run out, one is about to. */
const ages = [20, 400, 350, 90]

export const authorityLetters = new Collection<AuthorityLetter>(39001, ofMerchant, () =>
  customers
    .all()
    .filter(({ enterpriseIds }) => enterpriseIds.length)
    .flatMap(({ id: customerId, merchantId, enterpriseIds: [enterpriseId] }, index) => {
      const site = projects.all().find((project) => project.customerId === customerId)
      if (!enterpriseId || !site || index % 3) return []
      const start = inDays(-ages[index % ages.length]!).slice(0, 10)
      const projectIds = index % 2 ? [site.id] : undefined
      return [{ merchantId, customerId, enterpriseId, projectIds, start, end: lastDay(start, 12), files: [] }]
    }),
)

const dayAfter = (day: string) => dayjs(day).add(1, 'day').format(DAY)

/** Until which day letters hold that follow one another without a gap; nothing where none holds today. */
export function heldUntil(letters: AuthorityLetter[]) {
  const until = letters
    .toSorted((one, other) => one.start.localeCompare(other.start))
    .reduce(
      (last, { start, end }) => (start <= dayAfter(last) && end > last ? end : last),
      daysAgo(1).slice(0, 10),
    )
  return until < today() ? undefined : until
}

/** So many days before the last letter ends, the staff are reminded to get a new one. */
const reminderDays = 30

export function letterWarning(letters: AuthorityLetter[]) {
  const until = heldUntil(letters)
  if (!until) {
    const next = letters.find(({ start }) => start > today())
    return next ? `授权书${next.start}起生效` : '授权书已过期，请重新上传'
  }
  const left = dayjs(until).diff(today(), 'day')
  return left <= reminderDays ? `授权书将在${left}天后到期，请及时更新` : ''
}
