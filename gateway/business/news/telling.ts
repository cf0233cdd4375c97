import type { MessageRecord, NavTarget } from '@/services/apis/types'
import type { Collection, Key, Row } from '../../store'

/** What messages are about: their name, and the dot before a task. */
const subjects = {
  ENTER: ['进场', '#FFC302'],
  EXIT: ['退场', '#FFC302'],
  SUSPENSION: ['报停', '#FF5933'],
  OTHER: ['整备', '#662AFF'],
  APPROVAL: ['审批', '#4250F4'],
  CLUE: ['线索', '#4250F4'],
  BUSINESS: ['商机', '#4250F4'],
  ORDER: ['订单', '#4250F4'],
  TRANSPORT: ['运输', '#4250F4'],
  REPAIR: ['维修', '#4250F4'],
  FUND: ['资金', '#4250F4'],
  CUSTOMER: ['客户', '#4250F4'],
  PROJECT: ['工程', '#4250F4'],
  DEVICE: ['设备', '#4250F4'],
  SYSTEM: ['系统', '#4250F4'],
} as const

export type Subject = keyof typeof subjects

type Shown =
  | 'messageType'
  | 'messageSubType'
  | 'messageSubTypeDesc'
  | 'tagColor'
  | 'title'
  | 'content'
  | 'navigate'
  | 'buttons'
  | 'cardType'
  | 'bannerUrl'
  | 'bannerJumpUrl'

export type MessageText = Pick<MessageRecord, Shown>

const headOf = (subject: Subject, title: string, content: string) => ({
  messageSubType: subject,
  messageSubTypeDesc: subjects[subject][0],
  title,
  content,
})

/** Says that something has happened; whoever taps it gets to where that is seen. */
export const noticeText = (
  subject: Subject,
  title: string,
  content: string,
  navigate?: NavTarget,
): MessageText => ({
  ...headOf(subject, title, content),
  messageType: 'NOTICE',
  navigate: navigate ?? null,
})

/** Something that somebody is to be told. */
export type News = {
  accountId: Key
  /** What he is told of which record. */
  about: string
  text: () => MessageText
  /** Where the message leads once its task is done; undefined until then. */
  outcome?: () => NavTarget | undefined
}

type Line<R extends Row> = {
  of: Collection<R>
  subject: Subject
  title: string
}

type People = (Key | undefined)[]

const known = (people: People) => [...new Set(people)].filter((id) => id !== undefined)

type Task<R extends Row> = Line<R> & {
  /** As long as this holds, somebody has to do something. */
  when: (row: NoInfer<R>) => boolean
  who: (row: NoInfer<R>) => People
  text: (row: NoInfer<R>) => string
  button: string
  /** Where he does it. */
  way: (row: NoInfer<R>) => NavTarget
  /** Where the message leads afterwards, unless that is the same place. */
  then?: (row: NoInfer<R>) => NavTarget
}

/** What records of a kind ask of people, as they stand now. */
export function task<R extends Row>({ of, subject, title, when, who, text, button, way, then }: Task<R>) {
  const isAsked = (row: R, accountId: Key) => when(row) && who(row).includes(accountId)
  return (): News[] =>
    of
      .all()
      .filter(when)
      .flatMap((row) =>
        known(who(row)).map((accountId) => ({
          accountId,
          about: `${title} ${row.id}`,
          text: () => ({
            ...headOf(subject, title, text(row)),
            messageType: 'TASK',
            tagColor: subjects[subject][1],
            buttons: [{ buttonName: button, colorType: 'primary', ...way(row) }],
          }),
          outcome: () =>
            of.find(row.id) === row && isAsked(row, accountId) ? undefined : (then?.(row) ?? {}),
        })),
      )
}

type Change<R extends Row, Seen> = Line<R> & {
  /** What other records say of it, and may say otherwise afterwards. */
  look?: (row: NoInfer<R>) => Seen
  /** Whether somebody has to know, by what the record is now and what it was. */
  when: (row: R, was: R & NoInfer<Seen>) => boolean
  who: (row: R, was: R & NoInfer<Seen>) => People
  text: (row: R, was: R & NoInfer<Seen>) => string
  way?: (row: NoInfer<R>) => NavTarget
}

/** Looks at the records of a kind, and hands back what tells how they have changed since. */
export function change<R extends Row, Seen = unknown>(line: Change<R, Seen>) {
  const { of, subject, title, look, when, who, text, way } = line
  return () => {
    const before = of.all().map((row) => [row, { ...row, ...(look?.(row) as Seen) }] as const)
    return (): News[] =>
      before
        .filter(([row, was]) => when(row, was))
        .flatMap(([row, was]) =>
          known(who(row, was)).map((accountId) => ({
            accountId,
            about: `${title} ${row.id}`,
            text: () => noticeText(subject, title, text(row, was), way?.(row)),
          })),
        )
  }
}
