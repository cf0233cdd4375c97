import { LabelAvatar } from '@/components/business/screen/LabelAvatar'
import { Text } from '@/kit/Text'
import { idsOf } from '../parts/addresses'
import { ReceivableCard } from './ReceivableCard'
import type { ReceivableCardProps } from './ReceivableCard'

/** What a customer owes for all of his projects. */
export function ProjectCardCustomer(props: ReceivableCardProps) {
  const { customerName, customerSignerName, customerBDName } = props.data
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
      // His fees belong to no single one.
      projects={[]}
      onOpen={() =>
        props.navigation.navigate('/project-billing/project-detail', {
          ...idsOf(props.data),
          isCustomerType: true,
        })
      }
    />
  )
}
