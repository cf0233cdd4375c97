import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { devices } from '@/services/devices'

type Props = { name?: string | null; phone?: string | null }

/** Heads a customer's card: his name and number, and a button that calls him. */
export const CallableName = ({ name, phone }: Props) => (
  <View style="row items-center gap-8">
    <Text style={css('text-18 text-500', { flexShrink: 1 })}>
      {name || '-'}
      {phone ? `（${phone}）` : ''}
    </Text>
    {phone ? (
      <Button type="flat" aria-label="拨打电话" hitSlop={12} onPress={() => devices.tel(phone)}>
        <IconPhoneFilled width={20} height={20} style={css('text-primary')} />
      </Button>
    ) : null}
  </View>
)
