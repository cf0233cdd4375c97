import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconScan } from '@/kit/icons/IconScan'
import { Input } from '@/kit/Input'
import type { SuggestingInputProps } from '@/kit/hooks/useSuggestions'
import { View } from '@/kit/View'
import { leaveSearch, NO_MACHINE } from '@/services/deviceSearch'
import type { ScanResult } from '@/services/deviceSearch'
import { Toast } from '@/services/overlays'
import { QRCodeScanner } from '../scanner/QRCodeScanner'

type Props = Omit<SuggestingInputProps, 'request'> & Partial<Pick<SuggestingInputProps, 'request'>>

const noSuggestions = async () => []

/** A machine by its factory number: typed with suggestions, or read from its QR code. */
export function InputSearchDeviceScan({ onChange, request = noSuggestions, ...props }: Props) {
  const take = async ({ boundData }: ScanResult) => {
    const { id, factoryNo, deviceNo, selfNo, machineType } = boundData ?? {}
    // The label is not on a machine yet: the field keeps its text.
    if (!id) return Toast.show(NO_MACHINE)
    await leaveSearch.back()
    onChange?.({ value: factoryNo ?? '', data: { id, factoryNo, deviceNo, selfNo, machineType } })
  }
  return (
    <View style="row items-center">
      <View style="flex-1">
        <Input.Search multiline={false} {...props} request={request} onChange={onChange} />
      </View>
      <Button
        type="flat"
        aria-label="扫码"
        hitSlop={10}
        disabled={props.disabled}
        style="ml-12"
        onPress={() => QRCodeScanner.scan({ scene: 'DEFAULT', onSuccess: take })}
      >
        <IconScan width={24} height={24} style={css(props.disabled ? 'text-3' : 'text-1')} />
      </Button>
    </View>
  )
}
