import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useFocus, useIsFocused, useIsStillFocused } from '@/kit/hooks/useFocus'
import { useReturn } from '@/kit/hooks/useReturn'
import { IconFlashlight } from '@/kit/icons/IconFlashlight'
import { IconQrCode } from '@/kit/icons/IconQrCode'
import { isCovered, useIsCovered } from '@/kit/overlays/layers'
import { ModalElement } from '@/kit/overlays/ModalElement'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { lookUpPermission, permissionNames } from '@/phone/permissions'
import { apolloConfig } from '@/services/apolloConfig'
import { app } from '@/services/app'
import { Toast } from '@/services/overlays'
import type { IconComponent } from '@/services/overlays'
import { checkPermission, PERMISSION } from '@/services/permission'
import type { ScreenProps } from '@/services/routes'
import { contentOf, contentOfTyped } from './codes'
import { QRCodeInputCard } from './QRCodeInputCard'
import { LANDING_ROUTE } from './scan'
import { ScannerCamera } from './ScannerCamera'
import { ScanFrame } from './ScanFrame'
import { useResolve } from './useResolve'

/** Loads the page that tells of a lost network, while there is still one. */
const fetchLanding = () => void import('./ScannerLanding').catch(() => undefined)

/** The camera rests after each machine, so that it is not read twice. */
const rest = 2000

type ToolProps = { Icon: IconComponent; label: string; isOn?: boolean; onPress: () => void }

const Tool = ({ Icon, label, isOn, onPress }: ToolProps) => (
  <Button type="flat" aria-label={label} aria-pressed={isOn} style="width-40%" onPress={onPress}>
    <View style="items-center">
      <View
        style={css(
          'width-50 height-50 rounded-25 items-center justify-center',
          isOn ? 'bg-white' : { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
        )}
      >
        <Icon width={24} height={24} style={css(isOn ? 'text-1' : 'text-white')} />
      </View>
      <Text style="text-white text-12 mt-8">{label}</Text>
    </View>
  </Button>
)

/** Reads the code on a machine, or takes its number by hand, and hands the machine to `onSuccess`. */
export default function ScannerScreen({ navigation, route }: ScreenProps<'/qr-code-scanner'>) {
  const options = route.params ?? {}
  const [isAllowed, setIsAllowed] = useState<boolean>()
  const [isReading, setIsReading] = useState(true)
  const [isTorchOn, setIsTorchOn] = useState(false)
  const [isTyping, setIsTyping] = useState(false)
  const typed = useRef(options.typed)
  const dialog = useRef<ModalHandle>(null)
  const stopTyping = () => dialog.current?.hide()
  const isLeaving = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  useEffect(fetchLanding, [])

  const isFocused = useIsFocused()
  const isStillFocused = useIsStillFocused()
  // A machine's own screen may lie over this one: the camera would go on reading under it.
  const isCameraOn = isAllowed === true && isFocused && !isTyping
  const isAsked = useIsCovered() && isCameraOn
  useFocus(() => void checkPermission(PERMISSION.CALL_CAMERA).then(setIsAllowed))
  // Who has just refused is not asked again.
  useReturn(() => {
    if (isAllowed === false)
      void lookUpPermission(permissionNames.CAMERA).then((answer) => setIsAllowed(answer === 'granted'))
  })

  const readAgain = () => {
    clearTimeout(timer.current)
    timer.current = setTimeout(setIsReading, rest, true)
  }
  // Under a question the camera still sees the machine that it is about.
  if (isAsked && isReading) setIsReading(false)
  const onAnswer = useEffectEvent(readAgain)
  useEffect(() => (isAsked ? () => onAnswer() : undefined), [isAsked])
  const land = (message = '') => {
    if (isLeaving.current) return
    isLeaving.current = true
    navigation.replace(LANDING_ROUTE, { message, params: { ...options, typed: typed.current } })
  }
  const resolve = useResolve({
    scene: options.scene,
    onFound(result) {
      // Neither a question that has come meanwhile nor another screen is answered by a machine.
      if (isStillFocused() && !isCovered()) options.onSuccess?.(result)
      readAgain()
    },
    onFail(error) {
      land((error as Error | undefined)?.message)
      options.onFail?.(error)
    },
  })

  const read = (text: string) => {
    setIsReading(false)
    const content = contentOf(text, apolloConfig.getQrcodeWhiteList())
    if (!content) land(`当前二维码不在${app.displayName}上哦，请重新尝试`)
    else if (!resolve(content, 'SCAN')) readAgain()
  }

  const type = (number: string, texts: readonly string[]) => {
    if (!number) return Toast.show('请输入二维码')
    typed.current = texts
    // While another code is being asked for, the typed one stays.
    if (!resolve(contentOfTyped(number), 'INPUT')) return
    setIsReading(false)
    stopTyping()
  }

  return (
    <Page backgroundColor="#000000">
      {isCameraOn ? (
        <ScannerCamera
          isReading={isReading}
          isTorchOn={isTorchOn}
          onRead={read}
          style={css('absolute top-0 bottom-0 left-0 right-0')}
        />
      ) : null}
      <Header mode="transparent" dark />
      <View style="flex-1 items-center justify-center">
        <ScanFrame isRunning={isCameraOn} />
        <Text style="shrink-0 text-white text-14 mt-24">请扫描{app.displayName}设备二维码</Text>
        {isAllowed === false ? (
          <Text style="shrink-0 text-white text-12 mt-8">未获得相机权限，可手动输入二维码</Text>
        ) : null}
      </View>
      <Footer style="row justify-center bg-transparent border-top-0 mb-24">
        <Tool
          Icon={IconFlashlight}
          label="手电筒"
          isOn={isTorchOn && isCameraOn}
          onPress={() => setIsTorchOn(!isTorchOn)}
        />
        <Tool Icon={IconQrCode} label="手动输入二维码" onPress={() => setIsTyping(true)} />
      </Footer>
      <ModalElement
        ref={dialog}
        visible={isTyping}
        persistent
        life="screen"
        label="输入二维码"
        onEscape={stopTyping}
        // The camera comes back once nothing covers it: it would take the dialog for a question, and rest.
        onHide={() => setIsTyping(false)}
      >
        <QRCodeInputCard defaultValue={options.typed} onConfirm={type} onCancel={stopTyping} />
      </ModalElement>
    </Page>
  )
}
