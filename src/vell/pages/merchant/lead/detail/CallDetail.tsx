/*
 * Lists a lead's call records as tiles below a heading that counts them, with a button that
 * explains why a recent call may not be there yet. The raw list passes through listOf once, and
 * the count, the tiles and the choice of the empty text all use that one result.
 */
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Empty } from '@/kit/Empty'
import { IconInfoCircle } from '@/kit/icons/IconInfoCircle'
import { Modal } from '@/kit/overlays/Modal'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { LeadCallRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { CallLine, isConnected } from '../parts/CallLine'

/**
 * The promise of the alert is dropped on purpose with void, since nothing follows once the
 * merchant has read it.
 */
const explainDelay = () =>
  void Modal.alert({ title: '通话记录同步可能存在10-60秒延迟', confirmText: '我知道了' })

/** The calls about one lead. */
export function CallDetail({ callDetailList }: { callDetailList?: LeadCallRecord[] | null }) {
  // The prop may be null or left out, so the code below reads this list and not the prop.
  const calls = listOf(callDetailList)
  // A call that isConnected turns down gets its number in the danger colour, and a call without a
  // number shows "-". Tiles are keyed by position, so they must hold no state of their own if the
  // order can change.
  return (
    <>
      <View style="row items-center justify-between mh-12 mt-12">
        <View style="row items-center gap-4">
          <Text role="heading" style="text-16 text-500">{`通话记录（${calls.length}）`}</Text>
          <Button type="flat" aria-label="通话记录说明" hitSlop={14} onPress={explainDelay}>
            <IconInfoCircle width={16} height={16} style={css('text-2')} />
          </Button>
        </View>
        <Text style="text-12 text-2">* 来电号码为隐私号码</Text>
      </View>
      <Card style="gap-8">
        {calls.length ? (
          calls.map((call, index) => (
            <Tile key={index} style="gap-2">
              <Text style={css('text-500', !isConnected(call) && 'text-danger')}>{call.bindNum || '-'}</Text>
              <CallLine call={call} />
            </Tile>
          ))
        ) : (
          <Empty style="pv-12">暂无通话记录</Empty>
        )}
      </Card>
    </>
  )
}
