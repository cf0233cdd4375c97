import { LabelAvatar } from '@/components/business/screen/LabelAvatar'
import { Text } from '@/kit/Text'
import { idsOf } from '../parts/addresses'
import { ReceivableCard } from './ReceivableCard'
import type { ReceivableCardProps } from './ReceivableCard'

type Props = ReceivableCardProps & {
  /** What a press does instead of opening the customer's fees. */
  onOpen?: () => void
}

/** What a customer owes for all of his projects. */
export function ProjectCardCustomer(props: Props) {
  const { data, navigation } = props
  const { customerName, customerSignerName, customerBDName } = data
  return (
    <ReceivableCard
      {...props}
      head={
        <>
          <LabelAvatar label={customerName} />
          <Text style="flex-1 text-16 text-600">{customerName || '-'}</Text>
        </>
      }
      names={[
        ['承租方签约人', customerSignerName],
        ['维护BD', customerBDName],
      ]}
      onOpen={
        props.onOpen ??
        (() =>
          navigation.navigate('/project-billing/project-detail', { ...idsOf(data), isCustomerType: true }))
      }
    />
  )
}
