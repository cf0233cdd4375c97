import type { ReactNode } from 'react'
import { CustomerCard } from '@/components/business/customer/CustomerCard'
import { BusinessCard } from '@/components/business/opportunity/BusinessCard'
import { OrderCard } from '@/components/business/order/OrderCard'
import { ProjectCard } from '@/components/business/project/ProjectCard'
import { LeadVisitCard } from '@/components/business/visit/LeadVisitCard'
import { lazyItem } from '@/kit/form/lazyItem'
import { IconDashboardBusiness } from '@/kit/icons/IconDashboardBusiness'
import { IconDashboardClue } from '@/kit/icons/IconDashboardClue'
import { IconDashboardCustomer } from '@/kit/icons/IconDashboardCustomer'
import { IconDashboardLead } from '@/kit/icons/IconDashboardLead'
import { IconDashboardOrder } from '@/kit/icons/IconDashboardOrder'
import { IconDashboardProject } from '@/kit/icons/IconDashboardProject'
import { Apis } from '@/services/apis'
import type { HeldId, PageResult, SalesIndex, SalesStatistics } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { IconComponent } from '@/services/overlays'

// Loaded on its own: with its actions the lead's card is as heavy as all the other cards.
const ClueCard = lazyItem(async () => (await import('@/pages/clue')).ClueCard)

/** A record of any kind, with the card that its own screens show. */
export type SalesRow = { id: HeldId; draw: (index: number) => ReactNode }

type Load<Row> = (query: object) => Promise<PageResult<Row> | null>

function indexOf<Row extends { id?: HeldId }>(
  title: string,
  Icon: IconComponent,
  load: Load<Row>,
  draw: (data: Row, index: number) => ReactNode,
) {
  return {
    title,
    Icon,
    load: async (query: object): Promise<PageResult<SalesRow>> => {
      const reply = await load(query)
      const records = listOf(reply?.records)
      return {
        last: reply?.last,
        records: records.map((row) => ({ id: row.id, draw: (index) => draw(row, index) })),
      }
    },
  }
}

const { sales } = Apis.dashboard

/** What the sales staff add. */
export const salesIndexes = {
  project: indexOf('新增工程', IconDashboardProject, sales.projectPage, (data) => (
    <ProjectCard data={data} readOnly />
  )),
  customer: indexOf('新增客户', IconDashboardCustomer, sales.customerPage, (data) => (
    <CustomerCard data={data} readOnly />
  )),
  visit: indexOf('新增跑动', IconDashboardLead, sales.visitPage, (data, index) => (
    <LeadVisitCard data={data} index={index} readOnly />
  )),
  clue: indexOf('新增线索', IconDashboardClue, sales.cluePage, (data) => <ClueCard data={data} readOnly />),
  business: indexOf('新增商机', IconDashboardBusiness, sales.businessPage, (data) => (
    <BusinessCard data={data} readOnly />
  )),
  order: indexOf('新增订单', IconDashboardOrder, sales.orderPage, (data) => (
    <OrderCard data={data} readOnly />
  )),
}

export type SalesType = keyof typeof salesIndexes
export type ShownIndex = SalesIndex & { type: SalesType }

const isKnown = (type: string): type is SalesType => Object.hasOwn(salesIndexes, type)

/** The cards without figures, shown until the figures have come. */
export const awaitedIndexes = Object.keys(salesIndexes)
  .filter(isKnown)
  .map((type): ShownIndex => ({ type, requestStatus: 'SUCCESS' }))

/** The figures that the app knows how to show. */
export const shownIndexes = (reply?: SalesStatistics | null): ShownIndex[] =>
  listOf(reply?.statistics).flatMap((index) => {
    const type = String(index.type).toLowerCase()
    return isKnown(type) ? [{ ...index, type }] : []
  })

export const isComputed = ({ requestStatus }: SalesIndex) => requestStatus === 'SUCCESS'

/** The figure whose records are listed: the wanted one if the server could compute it, else the first. */
export const selectedIndex = (indexes: ShownIndex[], wanted?: SalesType): SalesType | undefined =>
  (indexes.find((index) => index.type === wanted && isComputed(index)) ?? indexes[0])?.type
