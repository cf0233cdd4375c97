import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { devices } from '@/services/devices'

type Props = { label: string; name?: string | null; phone?: string | null }

/** Somebody who has to do with a repair; a press dials his number. */
export function PersonLine({ label, name, phone }: Props) {
  return (
    <Touchable
      aria-label={phone ? `拨打${label}：${name ?? ''} ${phone}` : undefined}
      disabled={!phone}
      style="min-height-24 justify-center"
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={() => devices.tel(phone)}
    >
      <Text style="text-12 text-2">
        {`${label}：${name || (phone ? '' : '-')} `}
        {phone ? <Text style="text-primary">{phone}</Text> : null}
      </Text>
    </Touchable>
  )
}
