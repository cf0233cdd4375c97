import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import type { ButtonProps } from '@/kit/Button'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { nextReturn } from '@/phone/appState'
import type { HeldId } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { showFailure } from '@/services/overlays'
import { tellTaken } from '../parts/tellTaken'
import { CallerPhoneSheet } from './CallerPhoneSheet'
import type { CallerPhone, CallerPhoneSheetHandle } from './CallerPhoneSheet'
import { usePrivacyCall } from './usePrivacyCall'

export type PhoneCallButtonProps = Omit<ButtonProps, 'onPress' | 'loading'> & {
  leadsInfoId?: HeldId
  /** Runs first; when it answers true there is no call. */
  onPress?: () => unknown
  /** Shows the phone to call from, and lets it be another one. */
  canChangePhone?: boolean
  /** "callback": to a customer who has called. */
  callType?: string
}

const tellCall = () => eventEmitter.emit('update:lead-record')

/** Calls a lead's customer without telling his number. */
export function PhoneCallButton({
  leadsInfoId,
  onPress,
  disabled,
  canChangePhone = false,
  callType,
  onPressDisabled,
  ...button
}: PhoneCallButtonProps) {
  const sheet = useRef<CallerPhoneSheetHandle>(null)
  const [isBusy, setIsBusy] = useState(false)
  const isStillFocused = useIsStillFocused()
  const guarded = useSingleFlight((error) => {
    if (isStillFocused()) showFailure(error)
    tellTaken()
  })
  const { callerPhone, call, loadCaller, saveCaller } = usePrivacyCall({
    leadsInfoId,
    canChangePhone,
    isCallback: callType === 'callback',
  })
  const waitsForCaller = canChangePhone && !callerPhone

  const act = async (phone?: string) => {
    if ((await onPress?.()) === true) return
    await call(phone)
    // On phones the dialler opens only now: so the lead's record loads again when the user comes back from the call.
    tellCall()
    void nextReturn().then(tellCall)
  }
  const press = (phone?: string) =>
    guarded(() => {
      setIsBusy(true)
      return act(phone).finally(() => setIsBusy(false))
    })
  const callFrom = ({ phone, syncPhone }: CallerPhone) => {
    if (syncPhone) saveCaller(phone)
    return press(phone)
  }
  const askForCaller = useSingleFlight()
  const pressDisabled = () => {
    onPressDisabled?.()
    if (disabled || !waitsForCaller) return
    void askForCaller(async () => {
      // Who has no number to call from can write one.
      if (!(await loadCaller()) && isStillFocused()) sheet.current?.show('')
    })
  }

  const callButton = (
    <Button
      size="lg"
      {...button}
      disabled={Boolean(disabled) || waitsForCaller}
      loading={isBusy}
      onPress={() => press()}
      onPressDisabled={pressDisabled}
    />
  )
  if (!canChangePhone) return callButton
  return (
    <View>
      {disabled || !callerPhone ? null : (
        <Text
          style="text-12 text-2 text-center pb-8"
          aria-label={`将以${callerPhone}加密呼出，修改号码`}
          onPress={() => sheet.current?.show(callerPhone)}
        >
          将以{callerPhone}加密呼出<Text style="text-primary">{'\u00a0\u00a0\u00a0\u00a0'}修改号码</Text>
        </Text>
      )}
      {callButton}
      <CallerPhoneSheet ref={sheet} onSubmit={callFrom} />
    </View>
  )
}
