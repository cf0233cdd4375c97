/*
 * Shows a machine's picture, number and QR code in a row, with a button to remove it when
 * `deletable` is set. It holds no state and removes nothing itself: the press goes to `onDelete`,
 * and the owner of the list has to drop the item. Missing data leaves the row standing with empty
 * values.
 */
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconCloseCircleFilled } from '@/kit/icons/IconCloseCircleFilled'
import { Image } from '@/kit/Image'
import { LabelValues } from '@/kit/LabelValues'
import { RemoveButton } from '@/kit/RemoveButton'
import { View } from '@/kit/View'
import type { TransferAsset } from '@/services/apis/types'

type Props = {
  data?: TransferAsset | null
  /**
   * Controls the button's presence by itself, so it should come with `onDelete`; without that a
   * press does nothing.
   */
  deletable?: boolean
  onDelete?: () => void
  style?: StylePart
}

/** One machine that moves between storage locations. */
export const PropertyCard = ({ data, deletable = false, onDelete, style }: Props) => (
  <View style={css('row items-center pv-12', style)}>
    <Image
      source={data?.url ? { url: data.url } : null}
      containerStyle="mr-12 rounded-4 overflow-hidden"
      style="width-44 height-44"
    />
    <View style="flex-1 gap-4">
      <LabelValues
        labelWidth={60}
        labelStyle="text-12 line-height-21"
        valueStyle="text-14 text-500"
        data={[
          { label: '设备编号', value: data?.factoryNo },
          { label: '二维码', value: data?.qrcodeNo },
        ]}
      />
    </View>
    {deletable ? (
      <RemoveButton
        label={`移除${data?.factoryNo ?? ''}`}
        Icon={IconCloseCircleFilled}
        iconStyle="text-danger"
        onPress={onDelete}
      />
    ) : null}
  </View>
)
