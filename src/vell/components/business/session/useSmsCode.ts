import { useRef, useState } from 'react'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useInterval } from '@/kit/hooks/useInterval'
import { Apis } from '@/services/apis'
import { API_CHANNEL } from '@/services/environments'
import { showFailure } from '@/services/overlays'

const WINDOW_SECONDS = 60

const smsData = (mobile?: string | null) => ({ mobile, smsType: 'USER_UPDATE_PHONE', webType: API_CHANNEL })

/** Whether the code is the one that the number was sent. */
export const isCodeOf = async (mobile: string, captcha: string) =>
  (await Apis.merchant.manage.validateSMS({ captcha, ...smsData(mobile) })) === true

/** Sends codes that prove whose a number is: one a minute, and one request at a time. */
export function useSmsCode() {
  const [seconds, setSeconds] = useState(0)
  const end = useRef(0)
  const isBusy = useRef(false)
  const [isSending, setIsSending] = useState(false)
  const isStillFocused = useIsStillFocused()

  const send = async (mobile?: string | null) => {
    if (isBusy.current || seconds > 0) return
    isBusy.current = true
    setIsSending(true)
    const isSent = await Apis.user.getCaptchaCodeOnly(smsData(mobile)).then(
      () => true,
      (error: unknown) => void (isStillFocused() && showFailure(error)),
    )
    isBusy.current = false
    setIsSending(false)
    if (!isSent) return
    end.current = Date.now() + WINDOW_SECONDS * 1000
    setSeconds(WINDOW_SECONDS)
  }
  // A phone that sleeps counts nothing: what is left is read from its clock, which somebody may have set back.
  const count = () => {
    const left = Math.round((end.current - Date.now()) / 1000)
    setSeconds(left > 0 && left <= WINDOW_SECONDS ? left : 0)
  }
  useInterval(count, seconds > 0 ? 1000 : null)

  return { seconds, isSending, send }
}
