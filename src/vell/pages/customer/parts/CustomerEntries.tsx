import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import { IconClue } from '@/kit/icons/IconClue'
import { IconCustomerHistory } from '@/kit/icons/IconCustomerHistory'
import { IconLeadRecord } from '@/kit/icons/IconLeadRecord'
import { IconOrder } from '@/kit/icons/IconOrder'
import { IconProfile } from '@/kit/icons/IconProfile'
import { Row } from '@/kit/Row'
import type { CustomerRecord } from '@/services/apis/types'
import { omega } from '@/services/omega'
import type { ScreenNavigation } from '@/services/routes'

type Props = {
  customer: CustomerRecord
  kind: CustomerKind
  navigation: ScreenNavigation
  readOnly?: boolean
}

/** Customers of this source have no leads. */
const WITHOUT_LEADS = 3

/** The ways to all that is known of a customer. */
export function CustomerEntries({ customer, kind, navigation, readOnly }: Props) {
  const { checkAuthority, checkPermission } = useAuth()
  const { id, name, phone, sourceType, salesBdId, salesBdName } = customer
  const profile = (
    <Row
      Icon={IconProfile}
      label="基本信息"
      onPress={() => navigation.push('/customer/info', { id, readOnly })}
    />
  )
  const orders = (
    <Row
      Icon={IconOrder}
      label="订单"
      onPress={() => navigation.navigate('/order/list', { customerId: id, readOnly })}
    />
  )
  if (kind === 'excavator') {
    return (
      <Card type="rows">
        {profile}
        {orders}
      </Card>
    )
  }

  const hasLeads = sourceType !== WITHOUT_LEADS && checkAuthority('CRM_MARKETING_CLUE')
  const isManager = checkPermission('CRM_MARKETING_LEAD_MANAGER')
  const hasVisits = !readOnly && (isManager || checkPermission('CRM_MARKETING_LEAD_BD'))
  const openVisits = () => {
    const role = isManager ? 'manager' : 'bd'
    omega.onEvent('rizad_customer_detail_lead_ck', { role })
    navigation.push('/lead/list', {
      role,
      initBds: [{ id: salesBdId, name: salesBdName, label: salesBdName }],
      defaultSearch: phone,
    })
  }
  return (
    <Card type="rows">
      {hasLeads ? (
        <Row
          Icon={IconClue}
          label="线索"
          // Not back to a list that is open: that one shows others' leads.
          onPress={() => navigation.push('/clue', { defaultSearch: name, readOnly })}
        />
      ) : null}
      {orders}
      {profile}
      <Row
        Icon={IconCustomerHistory}
        label="客户历程"
        onPress={() => navigation.push('/customer/history', { id, readOnly })}
      />
      {hasVisits ? <Row Icon={IconLeadRecord} label="跑动记录" onPress={openVisits} /> : null}
    </Card>
  )
}
