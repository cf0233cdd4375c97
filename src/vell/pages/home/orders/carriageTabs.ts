import type { StatusTab } from './StatusTabs'

const states = [
  { state: 'pending', title: '待处理', status: 'PENDING' },
  { state: 'processing', title: '进行中', status: 'PROCESSING' },
  { state: 'completed', title: '已完成', status: 'COMPLETED' },
  { state: 'unconfirmed', title: '未确认', status: 'UNCONFIRMED' },
  { state: 'canceled', title: '已取消', status: 'CANCEL' },
] as const

type State = (typeof states)[number]['state']

/** What is moved by how far it is; each list names and counts its tabs in its own way. */
export const carriageTabs = (own: (state: State) => Pick<StatusTab, 'name' | 'count'>): StatusTab[] =>
  states.map(({ state, ...tab }) => ({ ...tab, ...own(state) }))
