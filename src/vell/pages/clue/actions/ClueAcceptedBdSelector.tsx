import { Text } from '@/kit/Text'
import type { SalesPerson } from '@/services/apis/types'
import { ReceiverChoice } from './ReceiverChoice'
import type { ReceiverChoiceProps } from './ReceiverChoice'

export const ClueAcceptedBdSelector = (props: ReceiverChoiceProps<SalesPerson>) => (
  <ReceiverChoice {...props} label="接收的客BD" valueKey="id" confirmText="线索分配">
    {({ name }) => <Text style="text-16">{name}</Text>}
  </ReceiverChoice>
)
