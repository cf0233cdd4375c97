import type { MessageButton, MessageRecord, NavTarget } from '@/services/apis/types'
import { memberOf } from '../memberOf'
import { picture } from '../platform/pictures'
import type { Random } from '../random'
import { Collection, ofPerson, partOf, type Key } from '../store'
import { daysAgo, today } from '../time'
import { accounts, BUSIEST, holds, type Account } from './accounts'
import { clues } from './clues'
import { customers } from './customers'
import { machines, type Machine } from './machines'
import { models } from './models'
import { EXCAVATOR_MERCHANT } from './merchants'
import { notices, type Notice, type NoticeKind, type NoticeStage } from './notices'
import { opportunities } from './opportunities'
import { orders } from './orders'
import { projects } from './projects'
import { readyStatus, readyTickets } from './readyTickets'
import { repairs, type RepairStatus } from './repairs'
import { suspensions } from './suspensions'
import { transfers } from './transfers'

type Written =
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

export type Message = Pick<MessageRecord, Written> & {
  id: Key
  accountId: Key
  createTime: string
  status: 'UNREAD' | 'READ' | 'EXPIRED'
  /** Where the message leads once its task is done; undefined until then. */
  outcome?: () => NavTarget | undefined
  /** Whose demand waits: the task goes with him to whoever looks after him. */
  customerId?: Key
}

type Text = Omit<Message, 'id' | 'accountId' | 'createTime' | 'status'>

/** The dot before a task's kind; other kinds are blue. */
const tagColors = new Map([
  ['ENTER', '#FFC302'],
  ['EXIT', '#FFC302'],
  ['SUSPENSION', '#FF5933'],
  ['OTHER', '#662AFF'],
])

const task = (
  kind: [string, string],
  title: string,
  content: string,
  buttonName: string,
  pageName: string,
  params = {},
  more: MessageButton[] = [],
): Text => ({
  messageType: 'TASK',
  messageSubType: kind[0],
  messageSubTypeDesc: kind[1],
  tagColor: tagColors.get(kind[0]) ?? '#4250F4',
  title,
  content,
  buttons: [...more, { buttonName, colorType: 'primary', pageName, params }],
})

export const notice = (
  kind: [string, string],
  title: string,
  content: string,
  pageName?: string,
  params = {},
): Text => ({
  messageType: 'NOTICE',
  messageSubType: kind[0],
  messageSubTypeDesc: kind[1],
  title,
  content,
  navigate: pageName ? { pageName, params } : null,
})

const noticeScreens = {
  ENTER_NOTICE: { dispatch: '/distribution/form', detail: '/enter/detail' },
  EXIT_NOTICE: { dispatch: '/distribution/exit-form', detail: '/exit/detail' },
} satisfies Record<NoticeKind, object>

/** The outcome of a message that leads to the same screen before and after its task is done. */
export const doneOnce = (isDone: () => boolean) => () => (isDone() ? {} : undefined)

/** The outcome of a message that leads to the notice itself once that has left a stage. */
export const whenPast = (row: Notice, stage: NoticeStage) => () =>
  row.stage === stage ? undefined : { pageName: noticeScreens[row.kind].detail, params: { noticeId: row.id } }

/** Leads to where a notice's machines are chosen, until they are. For excavators that begins at the notice itself. */
export function dispatching(row: Notice) {
  const { dispatch, detail } = noticeScreens[row.kind]
  const params = { noticeId: row.id }
  return {
    pageName: row.merchantId === EXCAVATOR_MERCHANT ? detail : dispatch,
    params,
    outcome: whenPast(row, 'dispatch'),
  }
}

/** What the platform tells the staff of a store; each line speaks of records that exist and leads to them. */
function staffText(random: Random, account: Account, merchantId: Key): Text {
  const project = random.pick(partOf(projects, merchantId))
  const customer = random.pick(partOf(customers, merchantId))
  const machine = random.pick(partOf(machines, merchantId))
  const nameOf = ({ modelId, selfNo }: Machine) => `${models.get(modelId).name}（${selfNo}）`
  /** One of the store's notices that wait for machines, the way to it, and its site. */
  const waiting = (kind: NoticeKind) => {
    const found = partOf(notices, merchantId).filter((row) => row.kind === kind && row.stage === 'dispatch')
    const row = random.pick(found)
    return { ...dispatching(row), site: projects.get(orders.get(row.orderId).projectId) }
  }
  /** A task's text, only for accounts that have the right to do it. */
  const asking = (right: string, text: () => Text) => (holds(account, right) ? [text] : [])
  return random.pick([
    ...asking('ORDER_NOTICE_ENTER_DISPATCH', () => {
      const { site, pageName, params, outcome } = waiting('ENTER_NOTICE')
      const content = `${site.name}申请设备进场，请尽快安排配货。`
      return {
        ...task(['ENTER', '进场'], '进场通知待处理', content, '去处理', pageName, params),
        outcome,
      }
    }),
    ...asking('ORDER_NOTICE_EXIT_DISPATCH', () => {
      const { site, pageName, params, outcome } = waiting('EXIT_NOTICE')
      const content = `${site.name}有设备申请退场，请安排物流。`
      return {
        ...task(['EXIT', '退场'], '退场通知待处理', content, '去处理', pageName, params),
        outcome,
      }
    }),
    ...asking('REORGANIZED_ORDER_DISPATCH', () => {
      const idle = partOf(readyTickets, merchantId).filter((row) => readyStatus(row) === 'WAIT_DISPATCH')
      const ticket = random.pick(idle)
      const content = `${nameOf(machines.get(ticket.machineId))}已入库，请安排整备。`
      const text = task(['OTHER', '整备'], '设备待整备', content, '去整备', '/reorganized-order/list')
      const detail = { pageName: '/reorganized-order/detail', params: { reorganizeTicketId: ticket.id } }
      return { ...text, outcome: () => (readyStatus(ticket) === 'WAIT_DISPATCH' ? undefined : detail) }
    }),
    ...asking('ORDER_SERVING', () => {
      const suspension = random.pick(partOf(suspensions, merchantId))
      const site = projects.get(orders.get(suspension.orderId).projectId)
      const detail = { pageName: '/project/detail', params: { id: site.id } }
      const text = task(
        ['SUSPENSION', '报停'],
        '报停申请待确认',
        `${site.name}申请设备报停，确认后暂停计费。`,
        '去确认',
        '/single-webview',
        { uri: '/v2/pages/suspension/list' },
        [{ buttonName: '查看工程', colorType: 'tertiary', ...detail }],
      )
      return { ...text, outcome: () => (suspension.isConfirmed ? detail : undefined) }
    }),
    () =>
      notice(
        ['CUSTOMER', '客户'],
        '客户资料已更新',
        `客户${customer.name}的资料有变更，请核对。`,
        '/customer/detail',
        { id: customer.id },
      ),
    () =>
      notice(['PROJECT', '工程'], '工程有新动态', `${project.name}的施工阶段已更新。`, '/project/detail', {
        id: project.id,
      }),
    () =>
      notice(
        ['DEVICE', '设备'],
        '设备离线提醒',
        `${nameOf(machine)}超过 24 小时没有上报位置。`,
        '/device/instance-detail',
        { deviceInstanceId: machine.id },
      ),
    () =>
      notice(
        ['SYSTEM', '系统'],
        '系统维护通知',
        '本周日凌晨 1:00 至 3:00 进行系统维护，期间部分功能可能无法使用，请提前安排工作。',
      ),
  ])()
}

/** A picture in place of a text. */
const banner: Text = {
  ...notice(['SYSTEM', '系统'], '秋季设备焕新', '租赁满三个月，享一次免费保养。'),
  cardType: 'BANNER',
  bannerUrl: picture.banner('autumn'),
  bannerJumpUrl: '/v2/pages/activity/autumn',
}

const drivers: Text[] = [
  notice(['TRANSPORT', '运输'], '雨天行车提醒', '今明两天有中到大雨，装卸设备前请检查绑带和坡板。'),
  notice(
    ['TRANSPORT', '运输'],
    '消息提醒设置',
    '打开语音播报，新的运输任务不会错过。',
    '/me/settings/notification',
  ),
]

const guests: Text[] = [
  notice(['SYSTEM', '系统'], '欢迎使用', '您的账号已开通，可在“我的”中完善个人资料。'),
  notice(
    ['SYSTEM', '系统'],
    '系统维护通知',
    '本周日凌晨 1:00 至 3:00 进行系统维护，期间部分功能可能无法使用。',
  ),
]

/** What the sales staff are told of their customers who wait for them. */
function salesTexts({ id: salesId }: Account): Text[] {
  const lead = clues
    .all()
    .find(
      (row) => row.salesId === salesId && !row.transfer && row.stage === 'OPEN' && row.entryDate >= today(),
    )
  const deal = opportunities.all().find((row) => row.salesId === salesId && row.status === 'APPROVED')
  const siteOf = ({ projectId }: { projectId?: Key }) => projects.find(projectId)?.name ?? ''
  const texts: Text[] = []
  if (lead) {
    texts.push({
      ...task(
        ['CLUE', '线索'],
        '线索待转化',
        `${siteOf(lead)}需要设备，请联系客户并转为商机。`,
        '去转化',
        '/clue/detail',
        { id: lead.id },
      ),
      outcome: doneOnce(() => lead.stage !== 'OPEN'),
      customerId: lead.customerId,
    })
  }
  if (deal) {
    texts.push({
      ...task(
        ['BUSINESS', '商机'],
        '商机已通过审批',
        `${siteOf(deal)}的报价已通过，请创建订单。`,
        '去创建',
        '/business/detail',
        { id: deal.id },
      ),
      outcome: doneOnce(() => deal.status !== 'APPROVED'),
      customerId: deal.customerId,
    })
  }
  return texts
}

/** What repairers are told of the repairs that wait for them. */
function repairTexts(merchantId: Key): Text[] {
  const about = (status: RepairStatus, title: string, buttonName: string, params = {}) =>
    partOf(repairs, merchantId)
      .filter((repair) => repair.status === status)
      .slice(0, 1)
      .map((repair) => {
        const { id, machineId, report } = repair
        const content = `${machines.get(machineId).selfNo}${report.faults.join('、')}：${report.remark}。`
        return {
          ...task(['REPAIR', '维修'], title, content, buttonName, '/repair/detail', { id, ...params }),
          outcome: () =>
            repair.status === status ? undefined : { pageName: '/repair/detail', params: { id } },
        }
      })
  return [
    ...about('WAIT_DISPATCH', '维修工单待派工', '去派工', { autoShow: 'dispatch' }),
    ...about('REJECT', '维修方案被驳回', '去修改'),
  ]
}

/** Who runs a store is told of money that nobody knows the purpose of, as long as there is any. */
function fundTexts(merchantId: Key): Text[] {
  const own = partOf(transfers, merchantId)
  if (!own.length) return []
  const content = '收到客户转入的资金，请关联到对应的工程或订单。'
  return [
    {
      ...task(['FUND', '资金'], '有资金待关联', content, '去关联', '/project-billing/unlinked-amount-list'),
      outcome: doneOnce(() => own.every(({ isLinked }) => isLinked)),
    },
  ]
}

const amount = ({ phone }: Account) => (phone === BUSIEST ? 2000 : 26)

function textsOf(random: Random, account: Account): Text[] {
  const { role, merchantId } = account
  if (role === 'carrier' || role === 'driver') return [...drivers, ...guests]
  if (role === 'merchant' || !merchantId) return guests
  const count = amount(account)
  const texts: Text[] = []
  while (texts.length < count) {
    const text = staffText(random, account, merchantId)
    // Only accounts with more messages than there are texts get a text twice.
    if (count > 100 || texts.every(({ content }) => content !== text.content)) texts.push(text)
  }
  const funds = fundTexts(merchantId)
  const own = {
    repairer: repairTexts(merchantId),
    sales: salesTexts(account),
    manager: funds,
    excavator: funds,
  }
  return [...(memberOf(own, role) ?? []), ...texts.toSpliced(4, 1, banner)]
}

/** The newest are still to be read and the oldest have run out; whoever has thousands has read none. */
function stateAt(index: number, count: number): Message['status'] {
  if (index < 9 || count > 100) return 'UNREAD'
  return index < 22 ? 'READ' : 'EXPIRED'
}

export const messages = new Collection<Message>(11001, ofPerson, (random) =>
  accounts
    .all()
    .filter(({ note }) => Boolean(note))
    .flatMap((account) => {
      const texts = textsOf(random, account)
      return texts.map((text, index) => ({
        ...text,
        accountId: account.id,
        createTime: daysAgo(1 + Math.floor(index / 3), 17 - (index % 3) * 3, random.int(0, 59)),
        status: stateAt(index, texts.length),
      }))
    }),
)
