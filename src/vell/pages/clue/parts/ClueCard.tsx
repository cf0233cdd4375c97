import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import type { StylePart } from '@/kit/css'
import { css } from '@/kit/css'
import { LabelValues } from '@/kit/LabelValues'
import { Separator } from '@/kit/Separator'
import type { ClueRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { ClueActionBar } from '../actions/ClueActionBar'
import { demandText } from './clueTexts'
import { ClueCustomer } from './ClueCustomer'
import { DefeatNote } from './DefeatNote'
import { TransferBadge } from './TransferBadge'

type Props = { data: ClueRecord; readOnly?: boolean; style?: StylePart }

/** A lead in a list. */
export function ClueCard({ data, readOnly, style }: Props) {
  const { checkPermission } = useAuth()
  const { status, defeatSubName, defeatCauseDesc } = data
  return (
    <Card
      style={css('gap-8', style)}
      onPress={() => push('/clue/detail', { ...data, id: data.id, readOnly })}
    >
      {status === 'DEFEAT' ? (
        <>
          <DefeatNote text={`${defeatSubName ?? ''}${defeatCauseDesc ?? ''}`} />
          <Separator />
        </>
      ) : null}
      <ClueCustomer clue={data} />
      <LabelValues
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
