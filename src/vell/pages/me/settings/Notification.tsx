import { useRef, useState } from 'react'
import { Card } from '@/kit/Card'
import { useRequest } from '@/kit/hooks/useRequest'
import { Row } from '@/kit/Row'
import { Toggle } from '@/kit/Toggle'
import { Apis } from '@/services/apis'
import { API_CHANNEL } from '@/services/environments'
import { showFailure } from '@/services/overlays'
import { SettingsPage } from './SettingsPage'

const channelEnum = API_CHANNEL

/** Whether new messages are read aloud. */
export default function Notification() {
  const { data: isOn = true } = useRequest(Apis.user.getTtsOnCheck, { query: { channelEnum } })
  const [chosen, setChosen] = useState<boolean>()

  // One after the other, so that the server ends with the last position.
  const sent = useRef<Promise<unknown>>(Promise.resolve())
  const flip = (switchOn: boolean) => {
    setChosen(switchOn)
    const send = () => Apis.user.ttsSwitch({ channelEnum, switchOn })
    sent.current = sent.current.then(send).catch(showFailure)
  }

  return (
    <SettingsPage title="消息通知">
      <Card type="rows">
        <Row label="语音播报">
          <Toggle
            aria-label="语音播报"
            value={chosen ?? Boolean(isOn)}
            onChange={({ value }) => flip(value === true)}
          />
        </Row>
      </Card>
    </SettingsPage>
  )
}
