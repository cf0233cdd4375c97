import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import { IconAccountAmount } from '@/kit/icons/IconAccountAmount'
import { IconAccountBill } from '@/kit/icons/IconAccountBill'
import { IconAccountInvoice } from '@/kit/icons/IconAccountInvoice'
import { IconAccountRefund } from '@/kit/icons/IconAccountRefund'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { push } from '@/services/context'
import { useStore } from '@/services/store'

const entries = [
  {
    label: '承租方账单',
    code: 'BILL',
    Icon: IconAccountBill,
    title: '客户账单',
    uri: (business: string) => `/v2/pages/bill/list?${business}&businessLineType=hight`,
  },
  {
    label: '承租方账单',
    code: 'BILL_EXCAVATOR',
    Icon: IconAccountBill,
    title: '客户账单',
    uri: (business: string) => `/v2/pages/bill/list?${business}`,
  },
  {
    label: '承租方资金',
    code: 'ACCOUNT_AMOUNT',
    Icon: IconAccountAmount,
    title: '承租方资金',
    uri: () => '/v2/pages/bill/finance?formType=0',
  },
  {
    label: '退款申请',
    code: 'REFUND',
    Icon: IconAccountRefund,
    title: '退款申请',
    uri: () => '/v2/pages/bill/refund',
  },
  {
    label: '发票管理',
    code: 'INVOICE',
    Icon: IconAccountInvoice,
    title: '发票管理',
    uri: () => '/v2/pages/bill/invoice',
  },
]

export function CustomerAccountMenuCard() {
  const { checkAuthority } = useAuth()
  const { userExtra } = useStore().state
  const business = `bizGroup=${userExtra?.bizGroupCode ?? ''}&bizType=${userExtra?.bizTypeCode ?? ''}`
  const shown = entries.filter(({ code }) => checkAuthority(code))
  if (!shown.length) return null
  return (
    <Card style="row ph-0">
      {shown.map(({ label, code, Icon, title, uri }) => (
        <Touchable
          key={code}
          throttleTime={300}
          onPress={() => push('/single-webview', { uri: uri(business), title })}
          style="flex-1 items-center gap-8"
        >
          <Icon width={28} height={28} />
          <Text numberOfLines={1} style={shown.length > 4 ? 'text-11' : 'text-12'}>
            {label}
          </Text>
        </Touchable>
      ))}
    </Card>
  )
}
