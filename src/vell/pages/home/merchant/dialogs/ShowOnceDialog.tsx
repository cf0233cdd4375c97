import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { openActionLink } from '@/components/business/session/actionRouter'
import { loadAd } from '@/components/business/session/adContent'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useFocus, useIsFocused } from '@/kit/hooks/useFocus'
import { IconCloseCircle } from '@/kit/icons/IconCloseCircle'
import { Image } from '@/kit/Image'
import { Modal } from '@/kit/overlays/Modal'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { AdContent } from '@/services/apis/types'
import type { ScreenNavigation } from '@/services/routes'
import { userStore } from '@/services/stores/userStore'
import type { StackProps } from '../../cards/ModalStack'
import { plant } from '../../cards/plant'

/** An advertisement with another task or address is a new one, and shows again. */
const keyOf = (adid: string, { taskId, direct_uri }: AdContent) =>
  `frequency_once_dialog_${adid}_${String(taskId)}_${(direct_uri ?? '').slice(-4)}`

type Props = StackProps & { adid: string; tab: string }

/** An advertisement that each user sees once. */
export function ShowOnceDialog({ adid, tab, showNext }: Props) {
  const navigation = useNavigation<ScreenNavigation>()
  const isFocused = useIsFocused()
  const isDecided = useRef(false)
  const [ad, setAd] = useState<AdContent>()
  const [isClosed, setIsClosed] = useState(false)
  const [aspectRatio, setAspectRatio] = useState(2)

  const track = (what: string, method: 'view' | 'click', content: AdContent) =>
    plant(`${tab}_show_once_dialog_${what}`, method, { adId: adid, ...content })

  const decide = async () => {
    if (isDecided.current) return
    isDecided.current = true
    const found = await loadAd(adid).catch(() => undefined)
    const key = found && keyOf(adid, found)
    const wasSeen = key && (await userStore.userStorage.get(key).catch(() => undefined))
    if (!isDecided.current) return
    if (!key || wasSeen) return showNext()
    userStore.userStorage.set(key, true)
    track('sw', 'view', found)
    plant('ad_sw', 'view', { adid, ...found })
    setAd(found)
  }
  useFocus(() => void decide())
  // A user who left the storefront before the advertisement came has not seen it: it is tried again.
  useEffect(() => () => void (isDecided.current = false), [])
  const isShown = ad !== undefined && !isClosed && isFocused
  if (!ad) return null

  const open = () => {
    setIsClosed(true)
    if (!ad.direct_uri) return
    track('ck', 'click', ad)
    plant('ad_ck', 'click', { adid, ...ad })
    openActionLink(navigation, ad.direct_uri)
  }
  const close = () => {
    track('cancel_ck', 'click', ad)
    setIsClosed(true)
  }
  return (
    <Modal visible={isShown} persistent label="活动" onEscape={close}>
      <View style="items-center gap-20 mh-32">
        <Touchable aria-label="查看活动" throttleTime={300} style="full-width" onPress={open}>
          <Image
            source={ad.image ?? undefined}
            style={css('rounded-12', { aspectRatio })}
            onLoad={({ source }) => source.height && setAspectRatio(source.width / source.height)}
          />
        </Touchable>
        <Button type="flat" aria-label="关闭" onPress={close} style="width-44 height-44">
          <IconCloseCircle width={32} height={32} style={css('text-white')} />
        </Button>
      </View>
    </Modal>
  )
}
