import { leasesOf, type Lease } from '../../business/notices/leases'
import { hoursOn } from '../../business/machines/workSheet'
import { Refusal } from '../../refusal'
import { knownAs, machines } from '../../records/machines'
import { orders } from '../../records/orders'
import { inDays } from '../../time'
import type { PageForm } from '../pageForm'

const shownDays = 7

const isAtWork = ({ begin, end = '9' }: Lease, day: string) => begin.slice(0, 10) <= day && day <= end

/** How long an order's machines have worked each day. */
export const workSheetForms: PageForm[] = [
  {
    title: '工时签单',
    paths: ['/league/work-sheet'],
    about(visit) {
      const order = visit.find(orders, visit.param('orderId'))
      if (!order) throw new Refusal(404, '订单不存在')
      const leases = leasesOf(order)
      const rows = Array.from({ length: shownDays }, (_, age) => {
        const day = inDays(-1 - age).slice(0, 10)
        const texts = leases
          .filter((lease) => isAtWork(lease, day))
          .map((lease) => `${knownAs(machines.get(lease.machineId))} ${hoursOn(lease, day)}小时`)
        return [day, texts.join('，') || undefined] as [string, string | undefined]
      })
      return rows.some(([, text]) => text) ? rows : [['工时', `近${shownDays}天没有设备施工`]]
    },
  },
]
