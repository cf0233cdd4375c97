import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { LabelValueList } from '@/kit/LabelValueList'
import type { BusinessRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { useAuth } from '../session/useAuth'
import { BusinessActionBar } from './BusinessActionBar'
import { businessWords, demandText } from './businessKinds'
import type { BusinessKind } from './businessKinds'
import { DemandCustomer } from './DemandCustomer'

type Props = {
  data: BusinessRecord
  kind?: BusinessKind
  /** Any value, even `false`, takes the buttons off the card and its detail. */
  readOnly?: boolean
  style?: StylePart
}

/** An opportunity in a list. */
export function BusinessCard({ data, kind = 'standard', readOnly, style }: Props) {
  const { checkPermission } = useAuth()
  const { id, status, approveId, orderId, salesBdName, defeatSubName, defeatCauseDesc } = data
  return (
    <Card style={css('gap-12', style)} onPress={() => push('/business/detail', { id, readOnly })}>
      <DemandCustomer
        data={data}
        kind={kind}
        reason={`${defeatSubName ?? ''}${defeatCauseDesc ?? ''}`}
        showsProject={kind === 'standard'}
      />
      <LabelValueList
        labelWidth={56}
        data={[
          { label: '需求', value: demandText(data, kind) },
          checkPermission('FILTER_BD') && { label: businessWords[kind].salesPerson, value: salesBdName },
        ]}
      />
      {readOnly === undefined ? (
        <BusinessActionBar {...{ kind, id, status, approveId, orderId }} fromList />
      ) : null}
    </Card>
  )
}
