import { useRef, useState } from 'react'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { AddressRecord, HeldId } from '@/services/apis/types'
import { timeText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { takenOf } from '../counts'
import { createKept } from '../kept'
import { SectionTitle } from '../parts/SectionTitle'
import { UseCardAddress } from '../parts/UseCardAddress'
import { movedNamedSite } from '../site'
import { CheckDevicesCard } from './CheckDevicesCard'
import type { KeptEntry } from './entry'
import { complaintAbout, entryOf } from './lines'
import { RemarkContent } from './RemarkContent'

const load = async (query: { customerOrderId: HeldId }) => entryOf(await Apis.performance.enter.apply(query))

function EntryLines({ orderId, navigation }: { orderId: HeldId; navigation: ScreenNavigation }) {
  const { data: info, setData, phase, refresh } = useRequest(load, { query: { customerOrderId: orderId } })
  const [kept] = useState(createKept<KeptEntry>)
  const reminder = useRef<ModalHandle>(null)
  if (!info) return waitingPage({ phase, retry: refresh })

  const move = (place: AddressRecord) =>
    setData({ ...info, projectAddr: movedNamedSite(info.projectAddr, place) })
  const lines = listOf(info.devices)
  const taken = takenOf(lines)
  const endText = timeText(info.expDate, 'YYYY年MM月DD日')
  const days = info.expDateRemainDays ?? '-'

  const proceed = () => {
    reminder.current?.hide()
    navigation.navigate('/performance/enter', { ...info, devices: taken, orderDevices: lines, kept })
  }
  const check = () => {
    const complaint = complaintAbout(info)
    if (complaint) Toast.show(complaint)
    else if (info.expReminder) reminder.current?.show()
    else proceed()
  }

  return (
    <Page>
      <Header />
      <Banner type="warning">
        {`本次租赁将在 ${endText}到期，有效期还剩 ${days} 天，租赁到期，在租设备需全部退场。`}
      </Banner>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {Object.keys(info.projectAddr ?? {}).length ? (
          <UseCardAddress title="用车地址" projectAddr={info.projectAddr} onChange={move} />
        ) : null}
        {lines.length ? (
          <>
            <SectionTitle hint="请勾选您要进场的设备">进场设备</SectionTitle>
            <CheckDevicesCard
              options={lines}
              orderId={orderId}
              onChange={(devices) => setData({ ...info, devices })}
            />
          </>
        ) : (
          <EmptyStatus shape="cards" phase={phase} retry={refresh} />
        )}
      </ScrollArea>
      <Footer>
        <Button
          size="xxl"
          disabled={!taken.length}
          onPressDisabled={() => Toast.show('请勾选您要进场的设备')}
          onPress={check}
        >
          下一步
        </Button>
      </Footer>
      <ModalBottom
        ref={reminder}
        persistent
        viewStyle="min-height-0"
        onEscape={() => reminder.current?.hide()}
      >
        <RemarkContent
          text={`本次租赁将在${endText}24点到期，设备仅可继续租用${days}天，请确认是否继续进场？`}
          highlightedTexts={[`${endText}24点到期`, `${days}天`]}
          close={() => reminder.current?.hide()}
          submit={proceed}
        />
      </ModalBottom>
    </Page>
  )
}

/** First step of bringing a lease order's machines onto their site: where to, which and for how long. */
export default function EnterCheckUseCarAddress({
  navigation,
  route,
}: ScreenProps<'/performance/enter/use-card'>) {
  const { order, id } = route.params ?? {}
  const orderId = id ?? order?.id
  return <EntryLines key={orderId} orderId={orderId} navigation={navigation} />
}
