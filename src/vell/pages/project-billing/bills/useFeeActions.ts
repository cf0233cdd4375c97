import { useAuth } from '@/components/business/session/useAuth'
import type { ReceivableIds, ReceivableRecord } from '@/services/apis/types'
import type { ScreenNavigation } from '@/services/routes'
import { useStore } from '@/services/store'
import { wholeQuery } from '../parts/addresses'

/** The platform's pages about an excavator merchant's fees. A customer's fees have only one. */
export function useFeeActions(
  navigation: ScreenNavigation,
  ids: ReceivableIds,
  header: ReceivableRecord,
  isCustomerType = false,
) {
  const { bizGroupCode, bizTypeCode } = useStore().state.userExtra ?? {}
  const { checkAuthority } = useAuth()
  const { projectId, customerId, merchantSignSubjectId, bizCode } = ids
  const biz = { bizGroup: bizGroupCode, bizType: bizTypeCode }

  const openFee = (path: string, title: string) => {
    const query = wholeQuery({ projectId, customerId, merchantSignSubjectId, bizCode })
    navigation.push('/webview', { uri: `${path}?${query}`, title })
  }
  const openList = () => {
    const query = wholeQuery({ defaultKeyword: header.projectName, ...biz })
    navigation.push('/single-webview', { uri: `/v2/pages/bill/list?${query}`, title: '查看账单' })
  }
  const create = () => {
    const type = isCustomerType ? 'customer' : 'project'
    const query = wholeQuery({ type, ...biz, customerId, merchantSignSubjectId, projectId })
    navigation.push('/single-webview', { uri: `/v2/pages/bill/add?${query}` })
  }

  const actions = [
    { title: '查看账单', authority: 'BILLING_LOOK_EXCAVATOR', onPress: openList },
    {
      title: '创建自定义账单',
      authority: 'BILLING_CREATE_CUSTOM_EXCAVATOR',
      forCustomers: true,
      onPress: create,
    },
    {
      title: '应收减免',
      authority: 'RECEIVABLE_REDUCTION',
      onPress: () => openFee('/league/receivable-reduction', '应收减免'),
    },
    {
      title: '费用补录',
      authority: 'BILLING_SUPPLEMENT',
      onPress: () => openFee('/league/bill/supplement', '费用补录'),
    },
  ]
  return actions
    .filter(({ authority, forCustomers }) => checkAuthority(authority) && (!isCustomerType || forCustomers))
    .map(({ title, onPress }) => ({ title, onPress, type: 'tertiary' as const }))
}
