/*
 * Sees to the SMS code of the login: it gets one sent, counts down the wait and logs in with what
 * the user types. Unless the risk check is already passed, sending first needs a picture code:
 * useCode opens the dialog for it, the answer comes back as the event change:imageCode, and
 * fetchCode runs again with it. A login that succeeds replaces this screen with the start screen,
 * while a failed one keeps the code and offers another try. The wait is looked up by mobile
 * number, so a new visit to this screen can take it up.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { CODE_LENGTH, CodeInput } from '@/components/business/session/CodeInput'
import type { CodeInputHandle } from '@/components/business/session/CodeInput'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { lazyPart } from '@/kit/lazyPart'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { API_CHANNEL } from '@/services/environments'
import { omega } from '@/services/omega'
import { showFailure, Toast } from '@/services/overlays'
import { delayPromise } from '@/services/sleep'
import { userStore } from '@/services/stores/userStore'
import { underLoading } from '@/services/underLoading'
import { LoginPage } from './LoginPage'
import { openWindow, secondsLeft, WINDOW_SECONDS } from './sendingWindow'
import { hasConsent, openStep, smsData, useLoginScreen, type LoginProps } from './useLoginScreen'

const PreloadWebView = lazyPart(async () => (await import('./PreloadWebView')).default)

type ImageAnswer = { uuid: string; code: string }

/** Sends the SMS code and counts the minute down in which no second one may be sent; `isHeld` keeps it from that. */
function useCode({ navigation, route }: LoginProps, mobile: string) {
  const { passRiskCheck = false, isResumed = false } = route.params ?? {}
  const [seconds, setSeconds] = useState(0)
  // The moment at which the wait ends, in milliseconds of the clock. The timer works out the
  // seconds from it afresh each time instead of counting down by one.
  const end = useRef(0)
  const isCounting = seconds > 0
  // A ref takes effect at once, whereas state would let a second call through before the next
  // render.
  const isHeld = useRef(false)
  const askForPicture = () => navigation.navigate('/modal/image-code-dialog')

  // Resolves to the seconds that the user has to wait; 0 means that no wait begins and another
  // call may follow.
  const deliver = async (answer?: ImageAnswer) => {
    const left = await secondsLeft(mobile)
    // The minute may have run out on the way here.
    if (left || (isResumed && !answer)) return left
    // With the risk check passed nothing is sent from here: the wait and the message follow at
    // once.
    if (!passRiskCheck) {
      // The first call has no answer yet. It opens the dialog and gives 0, which lifts the hold,
      // so that the call with the answer gets through.
      if (!answer) {
        askForPicture()
        return 0
      }
      const imageCaptchaDTO = { captcha: answer.code, imageType: 'USER_SMS_LOGIN', uuid: answer.uuid }
      const send = () => Apis.user.getCaptchaCode({ imageCaptchaDTO, ...smsData(mobile) })
      await underLoading(() => delayPromise(send(), 700))
    }
    // Reached only when the request has not failed; a failure goes straight to the catch in
    // fetchCode, and no wait begins.
    openWindow(mobile)
    Toast.show('验证码发送成功', { duration: 2000, icon: IconCheckCircle })
    return WINDOW_SECONDS
  }

  const fetchCode = async (answer?: ImageAnswer) => {
    if (isHeld.current) return
    isHeld.current = true
    // A failure ends in a wait of 0 and an open dialog, so the user can try again with a new
    // picture.
    const wait = await deliver(answer).catch((error: unknown) => {
      omega.onEvent('rizad_loginputverify_error_sw', { msg: String((error as Error).message) })
      askForPicture()
      // The toast waits until the dialog for the picture code is open: on an iPhone the dialog would cover it.
      setTimeout(showFailure, 500, error)
      return 0
    })
    // A wait of 42 keeps the hold and puts the end 42,000 ms ahead; a wait of 0 releases it.
    isHeld.current = wait > 0
    end.current = Date.now() + wait * 1000
    setSeconds(wait)
  }

  // As an effect event it lets the effect below have no dependencies, so the first call is made on
  // mounting and not after each render.
  const fetchFirst = useEffectEvent(() => void fetchCode())
  useEffect(() => fetchFirst(), [])
  // Timers rest while the phone sleeps, so the clock tells what is left. More than a minute means that somebody has
  // set it back: then the wait is over.
  useEffect(() => {
    if (!isCounting) return
    const timer = setInterval(() => {
      // With 41,600 ms to go this gives 42. A clock set back by an hour gives 3,642, which is more
      // than the window, and the count ends at 0.
      const left = Math.round((end.current - Date.now()) / 1000)
      isHeld.current = left > 0 && left <= WINDOW_SECONDS
      setSeconds(isHeld.current ? left : 0)
    }, 1000)
    // The effect depends on whether it is counting, not on the seconds, so one timer serves the
    // whole countdown.
    return () => clearInterval(timer)
  }, [isCounting])

  return { seconds, fetchCode }
}

export function CodeStep(props: LoginProps) {
  const { navigation, route } = props
  const { mobile = '', passRiskCheck = false } = route.params ?? {}
  const [code, setCode] = useState('')
  const [hasFailed, setHasFailed] = useState(false)
  const input = useRef<CodeInputHandle>(null)
  const isLoggingIn = useRef(false)
  const hasPictureAnswer = useRef(false)
  const { send } = useLoginScreen(props, mobile, 'rizad_loginputverify_sw')
  const { seconds, fetchCode } = useCode(props, mobile)

  useEvent('change:imageCode', (answer) => {
    if (!answer.uuid || !answer.code) return
    // Only chooses which event reports the successful login; it has no part in the sending.
    hasPictureAnswer.current = true
    void fetchCode({ uuid: answer.uuid, code: answer.code })
  })

  const logIn = async (captcha: string) => {
    // The code field and the retry button both lead here, and the ref lets one login run at a
    // time. Without consent it returns before the flag is set, so a later try is not shut out.
    if (isLoggingIn.current || !hasConsent(navigation)) return
    isLoggingIn.current = true
    const enter = () => {
      omega.onEvent(hasPictureAnswer.current ? 'rizad_loginsuc_withriskverify_ck' : 'rizad_loginsuc_ck')
      navigation.replace('/init-screen')
    }
    const explain = (error: unknown) => {
      showFailure(error)
      setHasFailed(true)
      input.current?.focus()
    }
    const login = { phone: mobile, captcha, channelType: API_CHANNEL, identity: 'MERCHANT' }
    // The catch stands after enter and ends the chain without an error, so the flag below is
    // cleared after a failure too.
    await underLoading(() => userStore.userLogin(login), '正在登录中')
      .then(enter)
      .catch(explain)
    isLoggingIn.current = false
  }
  const back = () => {
    omega.onEvent('rizad_loginputverify_return_ck')
    openStep(navigation, { step: 'phone', mobile, passRiskCheck })
  }
  const retry = () => {
    omega.onEvent('rizad_loginputverify_retry_ck')
    return send()
  }

  // The button for another login needs both a failure and a complete code, so it goes as soon as a
  // digit is deleted. The countdown and the button for a new code exclude each other.
  return (
    <LoginPage
      title="请输入验证码"
      subTitle={`验证码已发送至 ${mobile}`}
      bar={
        <>
          <Header mode="transparent" onBack={back} />
          {Apis.APP_CHANNEL_ANDROID === 'common' && <PreloadWebView />}
        </>
      }
    >
      <View style="ph-32 pt-40">
        <CodeInput ref={input} value={code} onChange={setCode} onFinish={logIn} />
        <View style="row items-center height-44 mt-12">
          <View style="flex-1 row">
            {hasFailed && code.length === CODE_LENGTH ? ( // the code may still be valid
              <Button type="flat" onPress={() => logIn(code)}>
                重新登录
              </Button>
            ) : null}
          </View>
          {seconds > 0 ? (
            <Text style="text-3 text-14">
              <Text style={css('text-primary text-500')}>{seconds}</Text>
              {' 秒后重新发送'}
            </Text>
          ) : (
            <Button type="flat" onPress={retry}>
              重新获取
            </Button>
          )}
        </View>
      </View>
    </LoginPage>
  )
}
