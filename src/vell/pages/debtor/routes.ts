import type { CollectionObject, HeldId } from '@/services/apis/types'
import type { RouteTable } from '@/services/routes'

type CustomerDebtor = { customerId: HeldId; defaultValue?: CollectionObject }

export interface DebtorRoutes {
  '/debtor/picker': CustomerDebtor
  '/debtor/form': CustomerDebtor & {
    /** The form behind the picker holds this person: it gets the corrections at once. */
    isHeld?: boolean
  }
}

declare module '@/services/routes' {
  interface Routes extends DebtorRoutes {}
}

export const debtorRoutes: RouteTable<DebtorRoutes> = {
  '/debtor/picker': { title: '选择催收对象', component: () => import('./DebtorPicker') },
  '/debtor/form': { title: '新增催收对象', component: () => import('./DebtorForm') },
}
