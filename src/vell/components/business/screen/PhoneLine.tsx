import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { devices } from '@/services/devices'
import { CopyButton } from './CopyButton'

/** Somebody's number: a press dials it, the sign beside it copies it. */
export const PhoneLine = ({ phone }: { phone?: string | null }) => (
  <View style="row items-center gap-8 mv--6">
    <Touchable
      aria-label={phone ? `拨打手机号：${phone}` : undefined}
      disabled={!phone}
      style="min-height-40 justify-center"
      onPress={() => devices.tel(phone)}
    >
      <Text style="text-14 text-2">
        手机号：<Text style="text-primary">{phone || '-'}</Text>
      </Text>
    </Touchable>
    <CopyButton text={phone} what="手机号" />
  </View>
)
