import type { ReactNode } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ReceivableRecord } from '@/services/apis/types'
import type { ScreenNavigation } from '@/services/routes'
import { useStore } from '@/services/store'
import { isPartlyOpen } from '../bills/contractSummary'
import { idsOf, invoicePage } from '../parts/addresses'
import { NamedSum } from '../parts/NamedSum'
import { NameLines } from '../parts/NameLines'
import { Yuan } from '../parts/Yuan'

export type ReceivableCardProps = {
  data: ReceivableRecord
  navigation: ScreenNavigation
}

type Props = ReceivableCardProps & {
  head: ReactNode
  names: [label: string, name: string | null | undefined][]
  onOpen: () => void
}

/** A receivable with its sums, and what can be done about it. */
export function ReceivableCard({ data, navigation, head, names, onOpen }: Props) {
  const { isExcavatorAccount } = useStore().state
  const { checkAuthority } = useAuth()

  return (
    <Card style="gap-8" onPress={onOpen}>
      <View style="row items-center gap-8">{head}</View>
      <NameLines names={names} />
      {isExcavatorAccount && isPartlyOpen(data) ? (
        <>
          <NamedSum label="应收费用" value={data.contractSignedAmount} />
          <NamedSum label="预估费用" value={data.contractUnsignedAmount} />
        </>
      ) : null}
      <Text style="text-14 text-2">
        总费用：
        <Yuan value={data.totalAmount} style={isExcavatorAccount ? 'text-20 text-600 text-1' : 'text-14'} />
      </Text>
      {isExcavatorAccount ? null : (
        <>
          <Text style="text-14 text-2">
            待收款：
            <Yuan value={data.unpaidAmount} style="text-24 text-600 text-1" />
          </Text>
          {Number(data.dangerLevel) === 2 ? (
            <NamedSum label="已逾期" value={data.overdueAmount} style="text-14 text-danger" />
          ) : null}
          <Separator />
          <View style="row wrap justify-end gap-8">
            {checkAuthority('INVOICE_APPLY') ? (
              <Button
                type="tertiary"
                size="md"
                onPress={() => navigation.push('/single-webview', invoicePage(data))}
              >
                申请发票
              </Button>
            ) : null}
            <Button
              type="secondary"
              size="md"
              onPress={() => navigation.navigate('/project-billing/payment', idsOf(data))}
            >
              去收款
            </Button>
          </View>
        </>
      )}
    </Card>
  )
}
