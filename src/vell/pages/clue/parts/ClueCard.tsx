import { demandText } from '@/components/business/opportunity/businessKinds'
import { DemandCustomer } from '@/components/business/opportunity/DemandCustomer'
import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import type { StylePart } from '@/kit/css'
import { css } from '@/kit/css'
import { LabelValueList } from '@/kit/LabelValueList'
import type { ClueRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { ClueActionBar } from '../actions/ClueActionBar'
import { readableOf } from './clueTexts'
import { TransferBadge } from './TransferBadge'

type Props = { data: ClueRecord; readOnly?: boolean; style?: StylePart }

/** A lead in a list. */
export function ClueCard({ data, readOnly, style }: Props) {
  const { checkPermission } = useAuth()
  const { defeatSubName, defeatCauseDesc } = data
  return (
    <Card
      style={css('gap-12', style)}
      onPress={() => push('/clue/detail', { ...data, id: data.id, readOnly })}
    >
      <DemandCustomer
        hasBadge
        data={readableOf(data)}
        reason={`${defeatSubName ?? ''}${defeatCauseDesc ?? ''}`}
      />
      <LabelValueList
        labelWidth={56}
        data={[
          { label: '需求', value: demandText(data) },
          checkPermission('FILTER_BD') && { label: '维护BD', value: data.salesBdName },
        ]}
      />
      {readOnly ? null : <ClueActionBar key={String(data.id)} {...data} fromList />}
      <TransferBadge status={data.transferDisplayStatus} />
    </Card>
  )
}
