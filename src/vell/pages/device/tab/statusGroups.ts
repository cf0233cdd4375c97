type Status = { key: string; label: string }

export type StatusGroup = Status & {
  children: Status[]
  /** Told to the analytics when it is selected. */
  event?: string
}

const states = (table: Record<string, string>): Status[] =>
  Object.entries(table).map(([key, label]) => ({ key, label }))

/** What the store's machines do, under the names that the counts come by. */
export const storeGroups: StatusGroup[] = [
  {
    key: 'inWarehouse',
    label: '闲置',
    event: 'bus_dev_librarydate_ck',
    children: states({ leaveUnused: '待租', inReady: '整备', downShelvesCount: '已下架' }),
  },
  {
    key: 'inTransit',
    label: '在途',
    event: 'bus_dev_transitdate_ck',
    children: states({ readyDepart: '待发车', depart: '已发车', delivered: '已到达', exited: '已退场' }),
  },
  {
    key: 'underLease',
    label: '在租',
    event: 'bus_dev_leasedate_ck',
    children: states({ inService: '服务中', waitExited: '待退场', lendingOut: '拆借出' }),
  },
  { key: 'allCount', label: '总数', children: [] },
]

export const excavatorGroups: StatusGroup[] = [
  {
    key: 'inWarehouse',
    label: '在库',
    event: 'bus_dev_librarydate_ck',
    children: states({
      leaveUnused: '闲置中',
      readyDepart: '待发车',
      waitExitWarehouse: '待出库',
      waitEnterWarehouse: '待入库',
    }),
  },
  {
    key: 'inTransit',
    label: '在途',
    event: 'bus_dev_transitdate_ck',
    children: states({ depart: '已发车', alreadyLeave: '已离场' }),
  },
  {
    key: 'underLease',
    label: '在项目',
    event: 'bus_dev_leasedate_ck',
    children: states({
      delivered: '已到达',
      inService: '服务中',
      waitRefundRent: '待退租',
      schedulable: '待调度',
      waitLeave: '待离场',
    }),
  },
  {
    key: 'allCount',
    label: '总数',
    children: states({ operation: '运营中', waitOperation: '待运营', downShelvesCount: '已下架' }),
  },
]
