import { businessRoutes } from '@/pages/business/routes'
import { businessDeveloperRoutes } from '@/pages/business-developer/routes'
import { clueRoutes } from '@/pages/clue/routes'
import { customerRoutes } from '@/pages/customer/routes'
import { dashboardRoutes } from '@/pages/dashboard/routes'
import { debtorRoutes } from '@/pages/debtor/routes'
import { deliveryRoutes } from '@/pages/delivery/routes'
import { deviceRoutes } from '@/pages/device/routes'
import { deviceTransferRoutes } from '@/pages/device-transfer/routes'
import { dispatchRoutes } from '@/pages/dispatch/routes'
import { distributionRoutes } from '@/pages/distribution/routes'
import { enterRoutes } from '@/pages/enter/routes'
import { enterpriseRoutes } from '@/pages/enterprise/routes'
import { enterpriseAuthRoutes } from '@/pages/enterprise-auth/routes'
import { exitRoutes } from '@/pages/exit/routes'
import { exitListRoutes } from '@/pages/exit-list/routes'
import { inspectionRoutes } from '@/pages/inspection/routes'
import { leadRoutes } from '@/pages/lead/routes'
import { leagueOrderRoutes } from '@/pages/league-order/routes'
import { logisticsRoutes } from '@/pages/logistics/routes'
import { mapRoutes } from '@/pages/map/routes'
import { meRoutes } from '@/pages/me/routes'
import { merchantRoutes } from '@/pages/merchant/routes'
import { messageRoutes } from '@/pages/message/routes'
import { orderRoutes } from '@/pages/order/routes'
import { overflowRoutes } from '@/pages/overflow/routes'
import { performanceRoutes } from '@/pages/performance/routes'
import { projectRoutes } from '@/pages/project/routes'
import { projectBillingRoutes } from '@/pages/project-billing/routes'
import { rankRoutes } from '@/pages/rank/routes'
import { regionRoutes } from '@/pages/region/routes'
import { reorganizedOrderRoutes } from '@/pages/reorganized-order/routes'
import { repairRoutes } from '@/pages/repair/routes'
import { storageLocationRoutes } from '@/pages/storage-location/routes'
import { transportRoutes } from '@/pages/transport/routes'
import { visitRoutes } from '@/pages/visit/routes'
import { warehouseRoutes } from '@/pages/warehouse/routes'
import type { Routes, RouteTable } from '@/services/routes'
import { modalRoutes } from './modalRoutes'
import { rootRoutes } from './rootRoutes'

/** All but those that the app opens on. */
export const pageRoutes = {
  ...businessRoutes,
  ...overflowRoutes,
  ...businessDeveloperRoutes,
  ...clueRoutes,
  ...customerRoutes,
  ...dashboardRoutes,
  ...debtorRoutes,
  ...deliveryRoutes,
  ...deviceRoutes,
  ...deviceTransferRoutes,
  ...dispatchRoutes,
  ...distributionRoutes,
  ...enterRoutes,
  ...enterpriseRoutes,
  ...enterpriseAuthRoutes,
  ...exitRoutes,
  ...inspectionRoutes,
  ...leadRoutes,
  ...leagueOrderRoutes,
  ...logisticsRoutes,
  ...mapRoutes,
  ...meRoutes,
  ...orderRoutes,
  ...performanceRoutes,
  ...projectRoutes,
  ...projectBillingRoutes,
  ...rankRoutes,
  ...regionRoutes,
  ...reorganizedOrderRoutes,
  ...repairRoutes,
  ...messageRoutes,
  ...merchantRoutes,
  ...transportRoutes,
  ...visitRoutes,
  ...warehouseRoutes,
  ...storageLocationRoutes,
  ...exitListRoutes,
}

/** Every screen of the app. Each group's table stands beside its screens. */
export const routeTable: RouteTable<Routes> = { ...rootRoutes, ...modalRoutes, ...pageRoutes }
