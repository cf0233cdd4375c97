import type { ReactNode } from 'react'
import { RouteStop, RouteTimeline } from '@/components/business/dispatch/RouteTimeline'
import { stopTime } from '@/components/business/dispatch/stopTexts'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconEdit } from '@/kit/icons/IconEdit'
import { Modal } from '@/kit/overlays/Modal'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { AddressRecord, CarrierOrderDraft } from '@/services/apis/types'
import type { CarrierOrderValues } from './carrierOrder'

type Times = Pick<CarrierOrderValues, 'loadingTime' | 'unloadingTime'>
type Props = Times & {
  draft: CarrierOrderDraft
  /** On an entry the user changes when machines arrive, on an exit when they are fetched. The other time follows. */
  isEntry: boolean
  onChange: (times: Times) => void
}

const addressText = (place?: AddressRecord | null) =>
  [place?.cityName, place?.districtName, place?.address].filter(Boolean).join(' ')

const personText = (person?: { contacts?: string | null; phone?: string | null } | null) =>
  [person?.contacts, person?.phone].filter(Boolean).join(' ') || '-'

/** When and where the machines are fetched and brought. */
export function TripTimes({ draft, isEntry, onChange, ...moved }: Props) {
  const { loadingInfo, unloadingInfo } = draft
  const loadingTime = moved.loadingTime ?? loadingInfo?.loadingTime
  const unloadingTime = moved.unloadingTime ?? unloadingInfo?.unloadingTime

  const { submit: move } = useSubmit(
    async (time: string): Promise<Times> => {
      const places = {
        loadingAddress: loadingInfo?.loadingAddress,
        unloadingAddress: unloadingInfo?.unloadingAddress,
      }
      if (isEntry) {
        const reply = await Apis.transport.expressOrderLoadingTimeEstimate({ ...places, unloadingTime: time })
        return { unloadingTime: time, loadingTime: reply?.loadingTime }
      }
      const reply = await Apis.transport.expressOrderUnloadingTimeEstimate({ ...places, loadingTime: time })
      return { loadingTime: time, unloadingTime: reply?.unloadingTime }
    },
    { onDone: onChange },
  )
  const pick = () => {
    const time = isEntry ? unloadingTime : loadingTime
    Modal.pickDateTime({
      defaultDate: time,
      ...(isEntry ? { beforeDate: time } : { afterDate: time }),
      onSubmit: move,
    })
  }

  const editable = (time: string | number | null | undefined, isOpen: boolean, what: string): ReactNode => (
    <View style="row items-center gap-8">
      <Text style="text-16 text-500 text-din">{stopTime(time, 'YYYY-MM-DD HH:mm')}</Text>
      {isOpen && time ? (
        <Button type="flat" aria-label={`修改${what}时间`} hitSlop={14} onPress={pick}>
          <IconEdit width={16} height={16} style={css('text-primary')} />
        </Button>
      ) : null}
    </View>
  )
  return (
    <Card>
      <RouteTimeline
        from={
          <RouteStop
            time={editable(loadingTime, !isEntry, '装车')}
            person={personText(loadingInfo)}
            place={addressText(loadingInfo?.loadingAddress)}
          />
        }
        to={
          <RouteStop
            time={editable(unloadingTime, isEntry, '卸车')}
            person={personText(unloadingInfo)}
            place={addressText(unloadingInfo?.unloadingAddress)}
          />
        }
      />
    </Card>
  )
}
