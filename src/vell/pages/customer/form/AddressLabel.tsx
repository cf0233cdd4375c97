import { Button } from '@/kit/Button'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

export const AddressLabel = ({ text, onFill }: { text: string; onFill: () => void }) => (
  <View style="flex-1 row items-center justify-between">
    <Text style="text-14">{text}</Text>
    <Button type="flat" textStyle="text-14" hitSlop={12} onPress={onFill}>
      带入身份证住址
    </Button>
  </View>
)
