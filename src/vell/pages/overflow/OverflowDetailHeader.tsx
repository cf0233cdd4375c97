import { LinearGradient } from 'expo-linear-gradient'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css, styleVariables } from '@/kit/css'
import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { IconCopy } from '@/kit/icons/IconCopy'
import { IconLocation } from '@/kit/icons/IconLocation'
import { IconWarningCircle } from '@/kit/icons/IconWarningCircle'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { LeaseOrder } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { isUnsigned } from './signing'

const band = [styleVariables.colorBrand4, styleVariables.colorFill2] as const

function StatusIcon({ status }: Pick<LeaseOrder, 'status'>) {
  const look = { width: 24, height: 24, style: css('text-primary') }
  if (status === 'COMPLETED_SIGN' || status === 'END') return <IconCheckCircle {...look} />
  if (status === 'APPROVE_NO_PASS' || status === 'CANCEL') return <IconWarningCircle {...look} />
  return <IconClockCircle {...look} />
}

const stages = ['分段签约，待个人签约', '分段签约，待企业换签', '分段签约完成']

function StatusRow({ order }: { order: LeaseOrder }) {
  const { status, stageSigningFlag, stageSigning } = order
  const stage =
    stageSigningFlag &&
    (stageSigning?.stageSigningStatusDesc || stages[numberOf(stageSigning?.stageSigningStatus)])
  return (
    <View style="row wrap items-center gap-8 ph-16 pt-16 pb-4">
      <StatusIcon status={status} />
      <Text role="heading" style="text-20 text-500">
        {order.statusDesc || '-'}
      </Text>
      {isUnsigned(status) ? <Text style="text-14 text-2">{order.overFlowOrderStatusDesc}</Text> : null}
      {stage ? <Text style="text-14 text-2">{stage}</Text> : null}
    </View>
  )
}

/** How far the order is, and for whom and where it is. */
export function OverflowDetailHeader({ detailData: order }: { detailData: LeaseOrder }) {
  const { basic, subject, construction, stageSigning } = order
  const { address, addressTitle, lat, lng } = construction?.projectAddr ?? {}
  const projectName = construction?.projectName
  const tags = listOf(order.orderTagDescList)
  // While an order is signed in stages, its parties are not settled yet.
  const isSettled = !order.stageSigningFlag || numberOf(stageSigning?.stageSigningStatus) >= 2
  return (
    <>
      <LinearGradient colors={band} style={css('absolute top-0 left-0 right-0 height-120')} />
      <StatusRow order={order} />
      {isSettled ? (
        <Card style="gap-8">
          <View style="row items-center gap-8">
            <Text style={css('text-18 text-600', { flexShrink: 1 })}>{projectName || '-'}</Text>
            {projectName ? (
              <Button
                type="flat"
                aria-label="复制工程名称"
                hitSlop={14}
                onPress={() => void devices.DeviceClipBoard.set(projectName)}
              >
                <IconCopy width={16} height={16} style={css('text-primary')} />
              </Button>
            ) : null}
          </View>
          <View style="row items-center gap-8">
            <Badge color="orange">承租</Badge>
            <Text numberOfLines={1} style="flex-1 text-14">
              {basic?.partyBName || subject?.lessee?.name || '-'}
            </Text>
          </View>
          <Touchable
            aria-label="查看地图"
            style="row items-center gap-4 min-height-32"
            onPress={() => devices.geo({ address, addressTitle: addressTitle || address, lat, lng })}
          >
            <IconLocation width={16} height={16} style={css('text-3')} />
            <Text style="flex-1 text-14 text-2">{address || addressTitle}</Text>
          </Touchable>
          {tags.length ? (
            <View style="row wrap gap-4">
              {tags.map((tag, place) => (
                <Badge key={place} size="sm" color="red" type="hollow">
                  {tag}
                </Badge>
              ))}
            </View>
          ) : null}
        </Card>
      ) : null}
    </>
  )
}
