import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconShareLine } from '@/kit/icons/IconShareLine'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { push } from '@/services/context'
import { useStore } from '@/services/store'
import { merchantStore } from '@/services/stores/merchantStore'
import { plant } from '../../cards/plant'

type Props = { title: string; text: ReactNode; children: ReactNode; onPress: () => unknown }

const Tile = ({ title, text, children, onPress }: Props) => (
  <Touchable
    throttleTime={300}
    style="flex-1 row items-center gap-8 bg-brand-5 rounded-8 pa-12"
    onPress={onPress}
  >
    <View style="flex-1 gap-2">
      <Text style="text-14 text-500">{title}</Text>
      {text}
    </View>
    {children}
  </Touchable>
)

/** Sends the shop to the merchant's own customers. */
export function ShareTile() {
  const share = () => {
    plant('new_home_ranking_header_share_ck', 'click-static')
    return push('/merchant/dispatch', { action: 'share', shareType: 'merchant' })
  }
  return (
    <Tile title="分享店铺" text={<Text style="text-12 text-2">让更多客户看到</Text>} onPress={share}>
      <IconShareLine width={24} height={24} style={css('text-primary')} />
    </Tile>
  )
}

/** Each day's check-in. */
export function CheckInTile() {
  const isSigned = Boolean(useStore().state.merchant?.signUpToday)
  const guarded = useSingleFlight()
  const open = () => {
    plant('new_home_ranking_header_checkin_ck', 'click-static')
    return push('/single-webview', { uri: '/v2/pages/merchant/checkin' })
  }
  const sign = () =>
    guarded(() => {
      plant('new_home_ranking_header_checkin_now_ck', 'click-static')
      return merchantStore.signNow(IconCheckCircleFilled)
    })
  return (
    <Tile
      title="每日签到"
      text={
        <Text style={css('text-12', isSigned ? 'text-success' : 'text-2')}>
          {`今日${isSigned ? '已' : '未'}签到`}
        </Text>
      }
      onPress={open}
    >
      {isSigned ? (
        <IconCheckCircleFilled width={24} height={24} style={css('text-success')} />
      ) : (
        <Button size="sm" onPress={sign}>
          签到
        </Button>
      )}
    </Tile>
  )
}
