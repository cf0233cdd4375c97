import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { Text } from '@/kit/Text'
import { devices } from '@/services/devices'

/** Who hands the machines to the driver. */
export function PhoneCard({ phone }: { phone?: string | null }) {
  const ending = `尾号${String(phone ?? '').slice(-4) || '-'}`
  return (
    <Card
      aria-label={phone ? `拨打发货人 ${ending}` : undefined}
      disabled={!phone}
      style="row items-center gap-8"
      onPress={() => devices.tel(phone)}
    >
      <Text style="text-16 text-500">发货人</Text>
      <Text style="flex-1 text-14 text-2">{ending}</Text>
      <IconPhoneFilled width={20} height={20} style={css(phone ? 'text-primary' : 'text-3')} />
    </Card>
  )
}
