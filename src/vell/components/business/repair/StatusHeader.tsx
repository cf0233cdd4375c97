import { LinearGradient } from 'expo-linear-gradient'
import { css, styleVariables } from '@/kit/css'
import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { IconInfoCircle } from '@/kit/icons/IconInfoCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExcavatorRepairOrder } from '@/services/apis/types'
import { REPAIR_STATUS } from '@/services/constants'
import type { IconComponent } from '@/services/overlays'

const { FINISHED, CANCEL, REJECT } = REPAIR_STATUS

const icons: Partial<Record<number, IconComponent>> = {
  [FINISHED.code]: IconCheckCircle,
  [CANCEL.code]: IconCheckCircle,
  [REJECT.code]: IconInfoCircle,
}

type Props = { detailData?: ExcavatorRepairOrder | null }

/** Where an excavator's repair stands, on a band that fades into the page. */
export function StatusHeader({ detailData }: Props) {
  const { status, statusDesc, repairMerchantInfo, newestNode } = detailData ?? {}
  const Icon = icons[Number(status)] ?? IconClockCircle
  return (
    <LinearGradient
      colors={[styleVariables.colorBrand4, `${styleVariables.colorBrand4}00`]}
      style={css('ph-12 pt-16 pb-4 gap-4')}
    >
      <View style="row items-center gap-8">
        <Icon width={24} height={24} style={css('text-primary')} />
        <Text role="heading" style="text-20 text-500">
          {statusDesc || '-'}
        </Text>
        {Number(status) !== FINISHED.code && repairMerchantInfo?.statusDesc ? (
          <Text style="text-2">{repairMerchantInfo.statusDesc}</Text>
        ) : null}
      </View>
      {newestNode?.remark ? <Text style="text-12 text-2">{newestNode.remark}</Text> : null}
    </LinearGradient>
  )
}
