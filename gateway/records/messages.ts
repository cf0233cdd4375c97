import type { NavTarget } from '@/services/apis/types'
import { openTasks } from '../business/news/news'
import { noticeText, type MessageText } from '../business/news/telling'
import { picture } from '../platform/pictures'
import type { Random } from '../random'
import { Collection, ofPerson, partOf, type Draft, type Key } from '../store'
import { daysAgo } from '../time'
import { accounts, BUSIEST, type Account } from './accounts'
import { customers } from './customers'
import { knownAs, machines } from './machines'
import { models } from './models'
import { projects } from './projects'

export type Message = MessageText & {
  id: Key
  accountId: Key
  createTime: string
  status: 'UNREAD' | 'READ' | 'EXPIRED'
  /** Of a task: what waits for him in which record. */
  about?: string
  /** How a task reads by now: its place, time or machines may have changed since it came. */
  text?: () => MessageText
  /** Where the message leads once its task is done; undefined until then. */
  outcome?: () => NavTarget | undefined
}

/** What the platform tells the staff of a store; each line speaks of records that exist and leads to them. */
function staffText(random: Random, merchantId: Key): MessageText {
  const project = random.pick(partOf(projects, merchantId))
  const customer = random.pick(partOf(customers, merchantId))
  const machine = random.pick(partOf(machines, merchantId))
  return random.pick([
    noticeText('CUSTOMER', '客户资料已更新', `客户${customer.name}的资料有变更，请核对。`, {
      pageName: '/customer/detail',
      params: { id: customer.id },
    }),
    noticeText('PROJECT', '工程有新动态', `${project.name}的施工阶段已更新。`, {
      pageName: '/project/detail',
      params: { id: project.id },
    }),
    noticeText(
      'DEVICE',
      '设备离线提醒',
      `${models.get(machine.modelId).name}（${knownAs(machine)}）超过 24 小时没有上报位置。`,
      { pageName: '/device/instance-detail', params: { deviceInstanceId: machine.id } },
    ),
    noticeText(
      'SYSTEM',
      '系统维护通知',
      '本周日凌晨 1:00 至 3:00 进行系统维护，期间部分功能可能无法使用，请提前安排工作。',
    ),
  ])
}

/** A picture in place of a text. */
const banner: MessageText = {
  ...noticeText('SYSTEM', '秋季设备焕新', '租赁满三个月，享一次免费保养。'),
  cardType: 'BANNER',
  bannerUrl: picture.banner('autumn'),
  bannerJumpUrl: '/v2/pages/activity/autumn',
}

const drivers = [
  noticeText('TRANSPORT', '雨天行车提醒', '今明两天有中到大雨，装卸设备前请检查绑带和坡板。'),
  noticeText('TRANSPORT', '消息提醒设置', '打开语音播报，新的运输任务不会错过。', {
    pageName: '/me/settings/notification',
    params: {},
  }),
]

const guests = [
  noticeText('SYSTEM', '欢迎使用', '您的账号已开通，有新消息时会在这里提醒您。'),
  noticeText('SYSTEM', '系统维护通知', '本周日凌晨 1:00 至 3:00 进行系统维护，期间部分功能可能无法使用。'),
]

const amount = ({ phone }: Account) => (phone === BUSIEST ? 2000 : 16)

/** What somebody has heard of the platform so far. Only accounts that the start names have got anything. */
function noticesFor(random: Random, account: Account): MessageText[] {
  const { role, merchantId, note } = account
  if (!note) return []
  if (role === 'carrier' || role === 'driver') return [...drivers, ...guests]
  if (role === 'merchant' || !merchantId) return guests
  const count = amount(account)
  const texts = [banner]
  while (texts.length < count) {
    const text = staffText(random, merchantId)
    // Only accounts with more messages than there are texts get a text twice.
    if (count > 100 || texts.every(({ content }) => content !== text.content)) texts.push(text)
  }
  return texts
}

/** The newest are still to be read and the oldest have run out; whoever has thousands has read none. */
function stateAt(index: number, count: number): Message['status'] {
  if (index < 5 || count > 100) return 'UNREAD'
  return index < 12 ? 'READ' : 'EXPIRED'
}

type Sent = Omit<Draft<Message>, 'id' | 'accountId' | 'createTime'>

/** One task of each kind comes before the second ones, and a notice after every three. */
function inTurn(tasks: Sent[], others: Sent[]) {
  const turnOf = (task: Sent) => tasks.filter(({ title }) => title === task.title).indexOf(task)
  const sorted = tasks.toSorted((one, other) => turnOf(one) - turnOf(other))
  return others
    .flatMap((other, index) => [...sorted.slice(3 * index, 3 * index + 3), other])
    .concat(sorted.slice(3 * others.length))
}

export const messages = new Collection<Message>(11001, ofPerson, (random) => {
  const waiting = openTasks()
  return accounts.all().flatMap((account) => {
    const tasks = waiting
      .filter(({ accountId }) => accountId === account.id)
      .map(({ text, about, outcome }): Sent => ({ ...text(), text, about, outcome, status: 'UNREAD' }))
    const others = noticesFor(random, account)
    const told = others.map((text, index): Sent => ({ ...text, status: stateAt(index, others.length) }))
    return inTurn(tasks, told).map((message, index) => ({
      ...message,
      accountId: account.id,
      createTime: daysAgo(1 + Math.floor(index / 3), 17 - (index % 3) * 3, random.int(0, 59)),
    }))
  })
})

export const newestFirst = (rows: Message[]) =>
  rows.toSorted((one, other) => other.createTime.localeCompare(one.createTime))
