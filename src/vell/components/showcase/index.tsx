/*
 * Collects the showcase pages under Chinese labels and hands them to a common Families component,
 * which gets the title and the table. The pages take no props, so each has to load or define its
 * own data.
 */
import type { ComponentType } from 'react'
import { Families } from '@/kit/showcase/Families'
import { Costs } from './Costs'
import { Dispatches } from './Dispatches'
import { Filters } from './Filters'
import { Inspections } from './Inspections'
import { Locations } from './Locations'
import { LongForm } from './LongForm'
import { Maps } from './Maps'
import { Notices } from './Notices'
import { Orders } from './Orders'
import { Parts } from './Parts'
import { Pickers } from './Pickers'
import { Records } from './Records'
import { Repairs } from './Repairs'
import { ShopForm } from './ShopForm'

/**
 * The keys are the visible labels and keep the order written here. To add a page, import it and
 * give it a label that isn't used yet.
 */
const families: Record<string, ComponentType> = {
  筛选: Filters,
  通知单: Notices,
  订单: Orders,
  记录: Records,
  选择: Pickers,
  表单: LongForm,
  店铺: ShopForm,
  费用: Costs,
  调度: Dispatches,
  维修: Repairs,
  检查: Inspections,
  地图: Maps,
  打卡: Locations,
  小件: Parts,
}

/** The shared business parts, working on the server's records, for the eyes of developers. */
export default function BusinessShowcase() {
  return <Families title="业务组件" families={families} />
}
