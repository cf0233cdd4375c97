import { RouteStop, RouteTimeline } from '@/components/business/dispatch/RouteTimeline'
import { placeText, stopTime } from '@/components/business/dispatch/stopTexts'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { Text } from '@/kit/Text'
import type { TransportWorkOrder } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { maskedPhone } from '@/services/masking'

type CallProps = { contacts?: string | null; phone?: string | null }

const CallButton = ({ contacts, phone }: CallProps) => (
  <Button
    type="flat"
    hitSlop={10}
    style="self-start"
    disabled={!phone}
    IconRight={IconPhoneFilled}
    onPress={() => devices.tel(phone)}
  >
    <Text style={css('text-14', phone ? 'text-primary' : 'text-2')}>
      {`${contacts || '-'} ${maskedPhone(phone) || '-'}`}
    </Text>
  </Button>
)

/** From where to where the vehicle goes, and whom to call there. */
export const AddressCard = ({ loadingInfo, unloadingInfo, distanceStr }: TransportWorkOrder) => (
  <Card>
    <RouteTimeline
      distance={distanceStr}
      from={
        <RouteStop
          time={stopTime(loadingInfo?.loadingTime)}
          person={<CallButton {...loadingInfo} />}
          place={placeText(loadingInfo?.loadingAddress)}
        />
      }
      to={
        <RouteStop
          time={stopTime(unloadingInfo?.unloadingTime)}
          person={<CallButton {...unloadingInfo} />}
          place={placeText(unloadingInfo?.unloadingAddress)}
        />
      }
    />
  </Card>
)
