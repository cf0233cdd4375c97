import { Badge } from '@/kit/Badge'
import { LabelValueList } from '@/kit/LabelValueList'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { EnterpriseSubject } from '@/services/apis/types'

/** The company for which the contract is signed. */
export const EnterpriseInfo = ({ data }: { data: EnterpriseSubject }) => (
  <View style="gap-12">
    <View style="row wrap items-center gap-8">
      <Text style="text-16 text-500">{data.name || '-'}</Text>
      {data.taxNature ? <Badge size="sm">{data.taxNatureDesc}</Badge> : null}
    </View>
    <LabelValueList
      labelWidth={128}
      data={[
        { label: '统一社会信用代码', value: data.unifiedSocialCreditCode },
        { label: '详细地址', value: data.address },
      ]}
    />
  </View>
)
