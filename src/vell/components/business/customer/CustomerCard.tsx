import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconMedalFilled } from '@/kit/icons/IconMedalFilled'
import { IconSafe } from '@/kit/icons/IconSafe'
import { LabelValueList } from '@/kit/LabelValueList'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CustomerRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { salesPersonLabels } from './customerKinds'
import type { CustomerKind } from './customerKinds'
import { MarkableCard } from '../screen/MarkableCard'
import { useAuth } from '../session/useAuth'
import { CustomerBadges } from './CustomerBadges'
import { CustomerInitial } from './CustomerInitial'

const VERIFIED = 2

type Props = {
  data: CustomerRecord
  kind?: CustomerKind
  readOnly?: boolean
  /** Marks him as a key customer, or no longer: the card then slides aside for it. */
  onMark?: () => void
  style?: StylePart
}

/** A customer in a list. */
export function CustomerCard({ data, kind = 'standard', readOnly, onMark, style }: Props) {
  const { checkAuthority } = useAuth()
  const isStandard = kind === 'standard'
  const isKey = isStandard && data.keyCustomer === 1
  const openDetail = () => push('/customer/detail', { id: data.id, readOnly })

  return (
    <MarkableCard
      isMarked={isKey}
      names={['标记重点客户', '取消标记重点']}
      onMark={readOnly ? undefined : onMark}
      style={style}
      onPress={openDetail}
    >
      <View style="flex-1 gap-8">
        <View style="row items-center gap-12">
          <CustomerInitial name={data.name} />
          <View style="flex-1 gap-4">
            <Text style="text-16 text-500">{data.name || '-'}</Text>
            <CustomerBadges customer={data} kind={kind} />
          </View>
          {isKey ? (
            <IconMedalFilled
              role="img"
              aria-label="重点客户"
              width={20}
              height={20}
              style={css('text-warning')}
            />
          ) : null}
        </View>
        {listOf(data.enterpriseSubjects).map(({ enterpriseName, authStatus }, index) => (
          <View key={index} style="row items-center gap-4">
            <Text numberOfLines={1} style={css('text-14', { flexShrink: 1 })}>
              {enterpriseName}
            </Text>
            {!isStandard && authStatus === VERIFIED ? (
              <IconSafe width={16} height={16} style={css('text-success')} />
            ) : null}
          </View>
        ))}
        <LabelValueList
          labelWidth={84}
          data={[
            Boolean(checkAuthority('FILTER_BD')) && {
              label: salesPersonLabels[kind],
              value: data.salesBdName,
            },
            isStandard && { label: '平台BD维护', value: data.platformSalesBdMaintain ? '是' : '否' },
          ]}
        />
      </View>
    </MarkableCard>
  )
}
