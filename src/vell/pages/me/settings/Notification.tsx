import { useEffect, useState } from 'react'
import { Card } from '@/kit/Card'
import { Row } from '@/kit/Row'
import { Toggle } from '@/kit/Toggle'
import { Apis } from '@/services/apis'
import { API_CHANNEL } from '@/services/environments'
import { showFailure } from '@/services/overlays'
import { SettingsPage } from './SettingsPage'

const channelEnum = API_CHANNEL

/** Whether new messages are read aloud. */
export default function Notification() {
  // Until the server has answered, or the user has flipped it.
  const [isOn, setIsOn] = useState<boolean>()

  useEffect(() => {
    Apis.user
      .getTtsOnCheck({ channelEnum })
      .then((answer) => setIsOn((chosen) => chosen ?? Boolean(answer)))
      .catch(showFailure)
  }, [])

  const flip = (switchOn: boolean) => {
    setIsOn(switchOn)
    Apis.user.ttsSwitch({ channelEnum, switchOn }).catch(showFailure)
  }

  return (
    <SettingsPage title="消息通知">
      <Card type="rows">
        <Row label="语音播报">
          <Toggle aria-label="语音播报" value={isOn ?? true} onChange={({ value }) => flip(value === true)} />
        </Row>
      </Card>
    </SettingsPage>
  )
}
