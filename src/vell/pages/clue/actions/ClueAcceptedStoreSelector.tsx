import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { TransferStore } from '@/services/apis/types'
import { ReceiverChoice } from './ReceiverChoice'
import type { ReceiverChoiceProps } from './ReceiverChoice'

export const ClueAcceptedStoreSelector = (props: ReceiverChoiceProps<TransferStore>) => (
  <ReceiverChoice {...props} label="接收门店" valueKey="storeId" confirmText="提交申请">
    {({ storeName, distance }) => (
      <View style="pv-8 gap-4">
        <Text style="text-16">{storeName}</Text>
        <Text style="text-12 text-2">{`距离工程地址约${distance ?? '-'}KM`}</Text>
      </View>
    )}
  </ReceiverChoice>
)
