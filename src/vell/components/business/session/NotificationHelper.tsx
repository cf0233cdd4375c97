import { Button } from '@/kit/Button'
import { css, type StylePart } from '@/kit/css'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { IconClose } from '@/kit/icons/IconClose'
import { Modal } from '@/kit/overlays/Modal'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { NotificationDialog } from './NotificationDialog'
import { useNotificationHelper } from './useNotificationHelper'

type Props = {
  /** "modal": a dialog. Otherwise a slim banner. */
  mode?: 'modal'
  /** Told to the analytics. */
  inHome?: boolean
  style?: StylePart
}

/** Asks the user to allow notifications, so that new leads and missed calls reach him. */
export function NotificationHelper({ mode, inHome, style }: Props) {
  const isDialog = mode === 'modal'
  const isFocused = useIsFocused()
  const { isVisible, allow, dismiss } = useNotificationHelper({ isDialog, inHome })

  if (isDialog) {
    return (
      <Modal visible={isVisible && isFocused} persistent label="开启通知" onEscape={dismiss}>
        <NotificationDialog onAllow={allow} onSkip={dismiss} />
      </Modal>
    )
  }
  if (!isVisible) return null
  return (
    <View style={css('row items-center bg-brand-5 pr-12', style)}>
      <Button type="flat" aria-label="关闭" onPress={dismiss} style="width-40 height-44">
        <IconClose width={16} height={16} style={css('text-3')} />
      </Button>
      <Text style="flex-1 text-13 text-1 mr-8">打开消息通知，及时接收新线索通知</Text>
      <Button size="sm" onPress={allow}>
        去开启
      </Button>
    </View>
  )
}
