/*
 * Stacks visit, order and project cards, mixing server records with handwritten ones. Visits and
 * projects load independently, so either group can appear first, while the fixed cards between
 * them are there from the start. The visit list is renewed by an event.
 */
import { OrderCard } from '@/components/business/order/OrderCard'
import { ProjectCard } from '@/components/business/project/ProjectCard'
import { LeadVisitCard } from '@/components/business/visit/LeadVisitCard'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { OrderListItem } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/**
 * A full order, with tags and two device lines, to set against the sparse one rendered after it,
 * which has little more than a project name.
 */
const order: OrderListItem = {
  id: 1,
  projectName: '光谷广场二期厂房项目',
  statusDesc: '已签约',
  entryDate: '2027-01-05',
  expDate: '2027-06-30',
  orderTagDescList: ['已逾期', '待续租'],
  tenantry: '周小龙',
  lessor: '武汉高空设备租赁有限公司',
  deviceLabel: '租赁设备',
  devicesRequirements: [
    { customerSellItemName: '12米剪叉车', num: 3 },
    { customerSellItemName: '20米曲臂车', num: 1 },
  ],
  sourceType: 1,
}

/** The cards of visits, lease orders and projects. */
export function Records() {
  // Kept as a whole object, since both its data and its renew function are used and the project
  // request has the same names.
  const visits = useRequest(Apis.lead.page, { query: { page: 1, size: 2 } })
  // Only the visits listen; projects keep what they first loaded.
  useEvent('change:lead', visits.renew)
  const projects = useRequest(Apis.project.listProject, { query: { page: 1, size: 3 } })
  return (
    <ScrollArea style="flex-1">
      {listOf(visits.data?.records).map((visit, index) => (
        <LeadVisitCard key={visit.id} data={visit} index={index} />
      ))}
      <LeadVisitCard readOnly data={{ visitType: 'AC_VISIT', salesBdName: '李明', purposes: [{}] }} />
      <OrderCard data={order} />
      <OrderCard data={{ projectName: '没有设备的订单', deviceLabel: '租赁设备' }} />
      {listOf(projects.data?.records).map((project) => (
        <ProjectCard key={project.id} data={project} />
      ))}
    </ScrollArea>
  )
}
