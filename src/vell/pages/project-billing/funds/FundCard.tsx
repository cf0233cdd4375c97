import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { IconBankCircle } from '@/kit/icons/IconBankCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { UnlinkedFund } from '@/services/apis/types'
import { Yuan } from '../parts/Yuan'

/** Money that came in, and what its payer wrote. */
export const FundCard = ({ fund, children }: { fund?: UnlinkedFund; children?: ReactNode }) => (
  <Card style="gap-8">
    <View style="row items-center gap-12">
      <IconBankCircle width={36} height={36} />
      <View style="flex-1">
        <Text style="text-16 text-500">{fund?.payAccountName || '-'}</Text>
        <Text style="text-12 text-3">{fund?.payAccountNo || '-'}</Text>
      </View>
    </View>
    <Text style="text-14 text-2">
      转入金额：
      <Yuan value={fund?.payAmount} style="text-22 text-600 text-1" />
    </Text>
    <Text style="text-14 text-2">转账附言：{fund?.postscript || '-'}</Text>
    {children}
  </Card>
)
