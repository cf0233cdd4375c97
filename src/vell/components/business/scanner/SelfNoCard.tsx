/*
 * Takes a machine's own number, looks it up together with the current position and hands the
 * result to the caller's `onSuccess`. The lookup runs through `useSubmit`: success reports and
 * then closes the card, failure leaves it open with the message under the input, so the number can
 * be corrected and sent again.
 */
import { useState } from 'react'
import { Button } from '@/kit/Button'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Input } from '@/kit/Input'
import { FieldsCard } from '@/kit/overlays/FieldsCard'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ScanResult } from '@/services/deviceSearch'
import { geolocation } from '@/services/geolocation'
import { useIsMounted } from '@/kit/hooks/useIsMounted'
import type { ScanOptions } from './scan'

async function find({ scene, extra }: ScanOptions, selfNo: string): Promise<ScanResult> {
  // Without a position both coordinates are undefined and the lookup is still sent.
  const place = await geolocation.current(true)
  const location = { latitude: place?.latitude, longitude: place?.longitude }
  const { latitude: lat, longitude: lng } = location
  // The order of the spread counts: fields in `extra` override position and scene, but `selfNo`
  // comes last, so the typed number wins over one in `extra`.
  const reply = await Apis.qrCode.input({ lat, lng, scene, ...extra, selfNo })
  // `location` and the flag are set after the reply's fields and replace any of the same name; the
  // flag marks a result that was typed, not scanned.
  return { ...reply, location, selfNoInput: true }
}

/** Finds a machine by the number that the merchant has given it. */
export function SelfNoCard({ options, onClose }: { options: ScanOptions; onClose: () => void }) {
  const [selfNo, setSelfNo] = useState('')
  const [error, setError] = useState<string>()
  const isMounted = useIsMounted()

  const { submit } = useSubmit(find, {
    onDone(result) {
      // A reply that arrives after the card was closed is dropped: cancelling during a lookup
      // means that `onSuccess` isn't called.
      if (!isMounted()) return
      options.onSuccess?.(result)
      onClose()
    },
    // A failure without a message clears the error line and shows no text.
    onFail: (failure) => setError((failure as Error | undefined)?.message),
  })

  return (
    <FieldsCard title="输入自编号" style="width-304">
      <Input
        autoFocus
        value={selfNo}
        maxLength={30}
        placeholder="设备自编号，如 XZ-06-072"
        aria-label="设备自编号"
        containerStyle="border-1 border-line-2 rounded-8 ph-12 pv-10"
        onChange={({ value }) => {
          // Trimming on each change means that blanks alone count as empty and keep the confirm
          // button disabled.
          setSelfNo(value.trim())
          // The message concerned the number as it was before this edit.
          setError(undefined)
        }}
      />
      <Text role="alert" style="text-12 text-danger min-height-20 mt-4 mb-12">
        {error}
      </Text>
      <View style="row gap-12">
        <Button size="xxl" type="tertiary" onPress={onClose}>
          取消
        </Button>
        <Button size="xxl" disabled={!selfNo} onPress={() => submit(options, selfNo)}>
          确认
        </Button>
      </View>
    </FieldsCard>
  )
}
