import { machines, machineStatuses } from '../../records/machines'
import { merchants } from '../../records/merchants'
import { models } from '../../records/models'
import type { PageForm, Visit } from '../pageForm'

type Rows = [label: string, text: string][]

/** The machines that the store has borrowed from others. */
const borrowed = (visit: Visit): Rows =>
  visit
    .list(machines)
    .filter(({ isLent }) => isLent)
    .map(({ selfNo, modelId, status }) => [
      selfNo,
      `借入，${models.get(modelId).spuName}，${machineStatuses[status].desc}`,
    ])

/** The store's machines that others have borrowed. */
const lentOut = (visit: Visit): Rows =>
  visit.list(machines).flatMap(({ selfNo, modelId, lentTo }): Rows => {
    const borrower = merchants.find(lentTo)
    return borrower ? [[selfNo, `借出，${models.get(modelId).spuName}，${borrower.name}`]] : []
  })

const listOf = (title: string, path: string, rowsAt: (visit: Visit) => Rows): PageForm => ({
  title,
  paths: [path],
  about(visit) {
    const rows = rowsAt(visit)
    return rows.length ? rows : [[title, '暂无设备']]
  },
})

/** Machines that stores lend one another. */
export const lendingForms: PageForm[] = [
  listOf('拆借单', '/v2/pages/acn-lending/lending-list', (visit) => [...borrowed(visit), ...lentOut(visit)]),
  listOf('归还单', '/v2/pages/acn-lending/return-list', borrowed),
]
