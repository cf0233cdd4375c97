import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconAddress } from '@/kit/icons/IconAddress'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { NameLine } from '@/kit/NameLine'
import { Modal } from '@/kit/overlays/Modal'
import { RecordButton } from '@/kit/RecordButton'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { VisitRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import { IconLine } from '../screen/IconLine'

type Props = {
  data: VisitRecord
  index?: number
  /** Any value, even `false`, takes the delete button off the card. */
  readOnly?: boolean
  style?: StylePart
}

/** A visit in a list: an own one, or one together with a manager. */
export function LeadVisitCard({ data, index, readOnly, style }: Props) {
  const { id, visitType, visitObjectName, salesBdName, visitTime, clockInAddress } = data
  const isOwn = visitType === 'VISIT'
  const purposes = listOf(data.purposes)

  const { submit } = useSubmit(Apis.lead.delete, {
    success: '删除成功',
    renew: () => eventEmitter.emit('change:lead', { index, data }),
    onFail: () => Toast.show('删除失败'),
  })
  const open = () => {
    omega.onEvent('rizad_crm_lead_list_card_ck', { visitType })
    push('/visit/detail', { ...data, id })
  }
  const remove = () => {
    omega.onEvent('rizad_crm_lead_list_card_delete_ck', { visitType })
    void Modal.confirm({
      title: `确认删除跑动“${visitObjectName || '-'}”吗？`,
      onConfirm: () => void submit({ id }),
    })
  }

  return (
    <Card style={css('gap-8', style)} onPress={open}>
      <View style="row items-center justify-between">
        <Text style="text-12 text-2">客户线索</Text>
        {isOwn && readOnly === undefined ? (
          <RecordButton type="flat" hitSlop={12} onPress={remove}>
            <Badge type="hollow" color="red" shape="round" style="ph-8">
              删除跑动
            </Badge>
          </RecordButton>
        ) : null}
      </View>
      <NameLine style="text-16 text-500">{(isOwn ? visitObjectName : salesBdName) || '-'}</NameLine>
      <IconLine Icon={IconClockCircle} text={visitTime} />
      <IconLine Icon={IconAddress} text={clockInAddress} />
      {purposes.length ? (
        <View style="row wrap gap-4">
          {purposes.map(({ name }, at) => (
            <Badge key={at} size="sm" color="purple">
              {name || '-'}
            </Badge>
          ))}
        </View>
      ) : null}
    </Card>
  )
}
