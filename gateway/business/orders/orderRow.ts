import type { OrderListItem } from '@/services/apis/types'
import { labelOf, ORDER_STATUS } from '@/services/constants'
import type { Order } from '../../records/orders'
import { projects } from '../../records/projects'
import { demandLine } from '../sales/demandLine'
import { tagsOf } from './leaseOrder'
import { lesseeOf, lessorOf } from './orderParties'

/** A lease order as lists show it. */
export const orderRow = (order: Order): OrderListItem => ({
  id: order.id,
  projectName: projects.get(order.projectId).name,
  statusDesc: labelOf(ORDER_STATUS, order.status),
  tenantry: lesseeOf(order).name,
  lessor: lessorOf(order).name,
  entryDate: order.entryDate.slice(0, 10),
  expDate: order.endDate.slice(0, 10),
  sourceType: order.sourceType,
  orderTagDescList: tagsOf(order),
  deviceLabel: '租赁设备',
  devicesRequirements: order.lines.map((line) => ({
    customerSellItemName: demandLine(line).spuName,
    num: line.num,
  })),
})
