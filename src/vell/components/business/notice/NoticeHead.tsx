import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { Expander } from '@/kit/Expander'
import { IconLocationFilled } from '@/kit/icons/IconLocationFilled'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { HeldId, NoticeAddress, NoticePerson } from '@/services/apis/types'
import { push } from '@/services/context'
import { devices } from '@/services/devices'
import { listOf } from '@/services/listOf'
import { positionOf } from '../map/places'
import { CopyButton } from '../screen/CopyButton'
import { StatusBand } from '../screen/StatusBand'
import { useAuth } from '../session/useAuth'
import { CallLine, NoticeLine } from './NoticeLine'

type NoticeHeadProps = {
  isDone: boolean
  status?: string | null
  cancelRemark?: string | null
  projectName?: string | null
  /** The site's address as it is shown; its coordinates are in `place`. */
  address?: string | null
  place?: NoticeAddress | null
  /** Who receives the machines, and what else is agreed. */
  children?: ReactNode
  order: { id: HeldId; code?: string | null; authority: string }
  notice: { label: string; id: HeldId }
  authorizers?: (NoticePerson | null)[] | null
  seller: NoticePerson & { label: string }
}

function Place({ address, place }: Pick<NoticeHeadProps, 'address' | 'place'>) {
  const { addressTitle, latitude, longitude } = place ?? {}
  const position = { lat: place?.lat ?? latitude, lng: place?.lng ?? longitude }
  const open = () => devices.geo({ ...position, address, addressTitle: addressTitle || address })
  return (
    <NoticeLine
      text={address || '-'}
      Icon={IconLocationFilled}
      aria-label={address ? `在地图中查看${address}` : undefined}
      onPress={positionOf(position) ? open : undefined}
    />
  )
}

/** How far a notice is, for which site, and whom to call about it. */
export function NoticeHead(props: NoticeHeadProps) {
  const { isDone, status, cancelRemark, projectName, order, notice, authorizers, seller } = props
  const { checkAuthority } = useAuth()
  const mayOpenOrder = Boolean(order.id && checkAuthority(order.authority))
  const openOrder = mayOpenOrder ? () => push('/order/sign-order-detail', { id: order.id }) : undefined
  return (
    <>
      <StatusBand isDone={isDone} status={status}>
        {cancelRemark ? <Text style="text-12 text-white">{`取消原因：${cancelRemark}`}</Text> : null}
      </StatusBand>
      <Card>
        <Touchable disabled={!openOrder} style="min-height-40 justify-center" onPress={openOrder}>
          <Text style="text-18 text-600">{projectName || '-'}</Text>
        </Touchable>
        <Place address={props.address} place={props.place} />
        <Separator style="mv-8" />
        {props.children}
        <Expander dense openText="展开全部">
          <NoticeLine
            text={
              <>
                {`订单编号：${order.code || '-'} `}
                {mayOpenOrder ? <Text style="text-14 text-primary">查看订单</Text> : null}
              </>
            }
            onPress={openOrder}
          />
          <NoticeLine text={`${notice.label}：${notice.id || '-'}`}>
            <View style="ml-4">
              <CopyButton text={notice.id ? String(notice.id) : null} what={notice.label} />
            </View>
          </NoticeLine>
          {listOf(authorizers).map((person, index) => (
            <CallLine key={index} label="客户授权人" person={person} />
          ))}
          <CallLine label={seller.label} person={seller} />
        </Expander>
      </Card>
    </>
  )
}
