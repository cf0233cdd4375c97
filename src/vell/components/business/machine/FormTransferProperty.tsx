import { Fragment, useImperativeHandle, useRef } from 'react'
import type { Ref } from 'react'
import { Button } from '@/kit/Button'
import type { FieldItemHandle } from '@/kit/Field'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ViewHandle } from '@/kit/View'
import type { Amount, Sparse, TransferAsset } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { usePicking } from '../fields/usePicking'
import type { Picking } from '../fields/usePicking'
import type { FormItemProps } from '../fields/FormItem'
import { PropertyCard } from './PropertyCard'

const picking: Picking<TransferAsset[]> = {
  route: '/device-transfer/property-picker',
  event: 'pick:property',
  params: (assets) => ({ list: listOf(assets) }),
}

type Props = FormItemProps<TransferAsset[]> & {
  ref?: Ref<FieldItemHandle>
  /** Machines near this position are offered. */
  position?: Sparse<{ lat: Amount; lng: Amount }> | null
  /** Metres. */
  distanceLimit?: number | null
}

/** The machines to transfer. When none is chosen, the field itself says so by a toast. */
export function FormTransferProperty({ ref, fieldProps, ...props }: Props) {
  const { value, onChange, disabled } = props
  const assets = listOf(value)
  const open = usePicking(picking, props)
  const box = useRef<ViewHandle>(null)

  useImperativeHandle(ref, () => ({
    validate() {
      if (!assets.length) Toast.show('请先选择资产')
      return !assets.length
    },
    focus: () => void fieldProps?.scrollRef?.current?.scrollIntoView(box.current),
  }))

  return (
    <View ref={box} style="pv-12">
      <View style="row items-center justify-between mb-12">
        <Text style="text-16 text-500">调拨资产</Text>
        <Button type="fourth" size="sm" disabled={disabled} onPress={() => open()}>
          + 选择资产
        </Button>
      </View>
      <Separator />
      {assets.map((asset, index) => (
        <Fragment key={asset.id ?? index}>
          {index ? <Separator style="ml-56" /> : null}
          <PropertyCard
            data={asset}
            deletable={!disabled}
            onDelete={() => onChange?.({ value: assets.filter((other) => other !== asset) })}
          />
        </Fragment>
      ))}
      {assets.length ? null : (
        <View style="height-76 items-center justify-center">
          <Text style="text-3">请选择调拨资产</Text>
        </View>
      )}
    </View>
  )
}
