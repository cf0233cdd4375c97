import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { Text } from '@/kit/Text'
import { devices } from '@/services/devices'

/** Who hands the machines to the driver. */
export const PhoneCard = ({ phone }: { phone?: string | null }) => (
  <Card
    aria-label="拨打发货人电话"
    disabled={!phone}
    style="row items-center gap-8"
    onPress={() => devices.tel(phone)}
  >
    <Text style="text-16 text-500">发货人</Text>
    <Text style="flex-1 text-14 text-2">{`尾号${String(phone ?? '').slice(-4) || '-'}`}</Text>
    <IconPhoneFilled width={20} height={20} style={css(phone ? 'text-primary' : 'text-3')} />
  </Card>
)
