import { useRef, useState } from 'react'
import { AmountStepper } from '@/components/business/fields/AmountStepper'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { PanelFooter } from '@/kit/PanelFooter'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { NoticeTicket } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { chosenOf, complaintOf, refusalOf, rowsOf, sentOf, verifiedOf } from './counts'
import type { ExitRow } from './counts'

function Inspected({ rows }: { rows: ExitRow[] }) {
  const inspected = rows.filter((row) => verifiedOf(row) > 0)
  if (!inspected.length) return null
  return (
    <View style="ph-16 pt-16 gap-12">
      <View style="row items-center gap-8">
        <Separator style="flex-1" />
        <Text style="text-12 text-2">以下设备已完成验机，无法取消退场</Text>
        <Separator style="flex-1" />
      </View>
      {inspected.map((row, index) => (
        <View key={index} style="row justify-between gap-8">
          <Text style="flex-1 text-14">{row.customerSellItemName || '-'}</Text>
          <Text style="flex-none text-14">
            已验机: <Text style="text-success">{`${verifiedOf(row)}台`}</Text>
          </Text>
        </View>
      ))}
    </View>
  )
}

type Props = { notice: NoticeTicket; navigation: ScreenNavigation }

function ExitDevices({ notice, navigation }: Props) {
  const sheet = useRef<ModalHandle>(null)
  const [rows, setRows] = useState(() => rowsOf(notice))

  const change = (index: number, num: number | null) => {
    const row = rows[index]
    if (!row) return
    const refusal = refusalOf(row, num)
    if (typeof refusal === 'string') return Toast.show(refusal)
    if (!refusal) setRows(rows.map((held) => (held === row ? { ...held, num } : held)))
  }
  const check = () => {
    const complaint = complaintOf(rows)
    if (complaint) Toast.show(complaint)
    else sheet.current?.show()
  }
  const { submit } = useSubmit(
    () =>
      Apis.performance.enter.modify({
        noticeTicketId: notice.noticeId,
        deviceList: chosenOf(rows).map(sentOf),
        command: '4',
      }),
    {
      success: '保存修改成功',
      events: ['ENTER_NOTICE_DETAIL_REFRESH'],
      onDone: () => navigation.goBack(),
    },
  )

  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Text style="text-12 text-2 ph-16 pt-12">
          仅支持减少退场设备台量；如需增加退场设备，请补发一次退场，或取消当前退场后重新发起
        </Text>
        {rows.map((row, index) => (
          <Card key={index} style="gap-8">
            <AmountStepper
              aria-label={`${row.customerSellItemName ?? ''}台数`}
              label={<Text style="text-16 text-500">{row.customerSellItemName || '-'}</Text>}
              min={verifiedOf(row) ? undefined : 0}
              least={verifiedOf(row)}
              max={Number(row.count) || 0}
              value={row.num}
              onChange={({ value }) => change(index, value)}
            />
            <DeviceTags data={row.tags} />
          </Card>
        ))}
        <Inspected rows={rows} />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={check}>
          提交
        </Button>
      </Footer>
      <ModalBottom ref={sheet} title="退场设备确认" viewStyle="min-height-0">
        <ScrollArea style={{ flexGrow: 0, flexShrink: 1 }} contentContainerStyle="pa-16 gap-12">
          {chosenOf(rows).map(({ customerSellItemName, num }, index) => (
            <View key={index} style="row justify-between gap-8">
              <Text style="flex-1 text-14 text-500">{customerSellItemName || '-'}</Text>
              <Text style="flex-none text-14 text-warning">{`x${num}`}</Text>
            </View>
          ))}
        </ScrollArea>
        <PanelFooter>
          <Button size="xxl" type="tertiary" onPress={() => sheet.current?.hide()}>
            取消
          </Button>
          <Button size="xxl" onPress={() => submit()}>
            确认提交
          </Button>
        </PanelFooter>
      </ModalBottom>
    </Page>
  )
}

/** Leaves some of an exit's machines on the site. */
export default function ChangeDevice({ navigation, route }: ScreenProps<'/exit/change-device'>) {
  const notice = route.params ?? {}
  return <ExitDevices key={notice.noticeId} notice={notice} navigation={navigation} />
}
