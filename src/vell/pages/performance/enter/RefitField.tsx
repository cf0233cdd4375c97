/*
 * Lists a line's chosen refits with their cost and opens the sheet for choosing others. The choice
 * itself belongs to the parent: a confirmed list goes up through handleChange in a copy of the
 * line, and comes back as the item prop. Before the sheet opens, the server is asked whether
 * refitting is possible for the order.
 */
import { useRef } from 'react'
import { Chevron } from '@/kit/Chevron'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { LabelValue } from '@/kit/LabelValue'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Touchable } from '@/kit/Touchable'
import { Apis } from '@/services/apis'
import type { EnterApplyDevice, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { Loading, Toast } from '@/services/overlays'
import { ModalContentRefit } from './ModalContentRefit'
import { refitTotal } from './refits'

/**
 * The index is handed back unchanged with the line, so that the parent can tell which one to
 * replace.
 */
type Props = {
  item: EnterApplyDevice
  index: number
  handleChange: (line: EnterApplyDevice, index: number) => void
  orderId: HeldId
}

/** What is changed about a line's machines before they leave the yard, and what that costs. */
export function RefitField({ item, index, handleChange, orderId }: Props) {
  const sheet = useRef<ModalHandle>(null)
  const guarded = useSingleFlight()
  const isStillFocused = useIsStillFocused()
  const chosen = listOf(item.refitStoppers)

  // Runs through the single-flight guard, so that repeated presses do not stack up requests and
  // loading holds.
  const open = () =>
    guarded(async () => {
      // Nothing is saved here, so the user may leave the screen while it loads.
      const release = Loading.hold()
      // Releasing in finally also ends the loading state when the request fails; the steps after
      // it are then skipped and the sheet stays closed.
      const reply = await Apis.performance.enter.getRefitStopper({ bizId: orderId }).finally(release)
      // The reply may come after the user has left, and neither toast nor sheet should appear over
      // another screen.
      if (!isStillFocused()) return
      // A message takes the place of the sheet. Otherwise the reply is not used further: the
      // sheet's content requests the list itself.
      if (reply?.noOperableMsg) Toast.show(reply.noOperableMsg)
      else sheet.current?.show()
    })

  return (
    <>
      <Touchable style="row items-center min-height-40" onPress={open}>
        <Text style="flex-1 text-14">设备改装</Text>
        <Text style="text-14 text-primary">选择改装服务</Text>
        <Chevron style="text-primary ml-4" />
      </Touchable>
      {chosen.length ? (
        <Tile style="gap-8">
          {chosen.map(({ refitTypeName, refitItemDisplayName, interiorWarehouseRefitPrice }, refitIndex) => (
            <LabelValue
              key={refitIndex}
              alignment="justify"
              label={refitTypeName ?? ''}
              value={`${refitItemDisplayName ?? ''}￥${interiorWarehouseRefitPrice ?? 0} X ${item.num ?? 0}`}
            />
          ))}
          <LabelValue
            alignment="justify"
            label="改装费总计"
            value={`￥${refitTotal(item)}`}
            valueStyle="text-500"
          />
        </Tile>
      ) : null}
      <ModalBottom ref={sheet} title="改装服务">
        <ModalContentRefit
          orderId={orderId}
          defaultValue={item.refitStoppers}
          onConfirm={(refitStoppers) => handleChange({ ...item, refitStoppers }, index)}
        />
      </ModalBottom>
    </>
  )
}
