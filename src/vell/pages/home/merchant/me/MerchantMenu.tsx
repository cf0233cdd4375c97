import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import { IconContact } from '@/kit/icons/IconContact'
import { IconInvoice } from '@/kit/icons/IconInvoice'
import { IconOrder } from '@/kit/icons/IconOrder'
import { IconSettings } from '@/kit/icons/IconSettings'
import { Row } from '@/kit/Row'
import { navigate, push } from '@/services/context'
import { useStore } from '@/services/store'
import { plant } from '../../cards/plant'

/** Merchants whom the platform hands orders to. */
const WITH_ORDERS = 4

/** What the merchant comes here for less often. */
export function MerchantMenu() {
  const { merchant, userExtra } = useStore().state
  const { checkAuthority } = useAuth()
  const rows = [
    {
      key: 'billing_manager',
      label: '我的发票',
      Icon: IconInvoice,
      point: 'billing',
      isShown: merchant?.isInCommercializationRange,
      open: () => push('/single-webview', { uri: '/v2/pages/merchant/billing-record' }),
    },
    {
      key: 'order',
      label: '我的订单',
      Icon: IconContact,
      point: 'order',
      isShown: userExtra?.merchantBusinessType === WITH_ORDERS,
      open: () => navigate('/overflow/order/list'),
    },
    {
      key: 'subject-manager',
      label: '主体管理',
      Icon: IconOrder,
      isShown: checkAuthority('ENTERPRISE_SUBJECT'),
      open: () => navigate('/enterprise/subject/list'),
    },
    {
      key: 'setting',
      label: '设置',
      Icon: IconSettings,
      point: 'setting',
      isShown: true,
      open: () => navigate('/me/settings'),
    },
  ]
  return (
    <Card type="rows">
      {rows
        .filter(({ isShown }) => isShown)
        .map(({ key, label, Icon, point, open }) => (
          <Row
            key={key}
            Icon={Icon}
            label={label}
            onPress={() => {
              plant(`new_home_drawer_${key}_ck`, 'click-static')
              if (point) plant(`me_tab_menu_${point}_ck`, 'click-static')
              return open()
            }}
          />
        ))}
    </Card>
  )
}
