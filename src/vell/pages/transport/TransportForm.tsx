import { useEffect, useEffectEvent } from 'react'
import { CarriedDevice } from '@/components/business/dispatch/CarriedDevice'
import { CascadingPicker } from '@/components/business/fields/CascadingPicker'
import { useNoticeForm } from '@/components/business/notice/useNoticeForm'
import { CopyButton } from '@/components/business/screen/CopyButton'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Field } from '@/kit/Field'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { LogisticsMerchant } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { freightText, isFreight, loadOf, sentOrder, withOfferedCompany } from './carrierOrder'
import type { CarrierOrderValues } from './carrierOrder'
import { FreightField } from './FreightField'
import { TripTimes } from './TripTimes'
import { useFreightEstimate } from './useFreightEstimate'

/** Hands a notice's machines to a logistics company. */
export default function TransportForm({ route }: ScreenProps<'/transport/form'>) {
  const params = route.params ?? {}
  const isEntry = params.noticeTicketType === 'ENTER_NOTICE'
  const { data, phase, refresh, renew } = useRequest(Apis.transport.expressOrderSubmitPageRender, {
    query: params,
    reloadOn: ['change:records'],
  })
  const draft = data ?? undefined
  // A picture's address may be another one with every answer.
  const devices = listOf(draft?.deviceCustomerSellItemList).map(({ deviceImgUrl: _, ...line }) => line)
  const load = contentOf({ ...loadOf(draft), devices })

  const { estimate, isRunning, ask } = useFreightEstimate()
  const form = useNoticeForm(draft, {
    noticeType: params.noticeTicketType,
    begin: (): CarrierOrderValues => ({ freight: '' }),
    fit: withOfferedCompany,
    validate: ({ freight }) => (isFreight(freight) ? undefined : '请正确输入运费'),
    send: (values, draft) =>
      Apis.transport.expressOrderSubmit({ ...params, ...sentOrder({ draft, values, estimate }) }),
    success: `${isEntry ? '进场' : '退场'}物流承运单已提交`,
    events: ['ENTER_NOTICE_DETAIL_REFRESH'],
    renew,
  })
  const change = (values: Partial<CarrierOrderValues>) => form.edit((held) => ({ ...held, ...values }))
  const { company: held, freight = '', loadingTime, unloadingTime } = form.values ?? {}
  const isCooperated = held?.isCooperated === true

  /** Where the server has no estimate, the freight stays for the user to settle; after a lost one it goes. */
  const fillFreight = async (company: LogisticsMerchant, isHeld = false) => {
    const answer = draft && (await ask(company, draft))
    if (answer?.found) change({ freight: freightText(answer.found.freight) })
    else if (answer?.isLost && !isHeld) change({ freight: '' })
  }
  const chooseCompany = (chosen?: LogisticsMerchant) => {
    // The picker's empty row takes the choice back.
    const company = chosen?.id ? chosen : undefined
    const isHeld = isSameId(company?.id, held?.id)
    // What people have settled stays. An agreed price is asked for anew: the server may refuse the old one.
    if (isHeld && (isRunning || (freight && !isCooperated))) return
    change({ company })
    if (company) void fillFreight(company, isHeld)
  }
  const fillAnew = useEffectEvent(() => {
    change({ freight: '' }) // it was for other machines, or another way
    if (held) void fillFreight(held)
  })
  useEffect(() => fillAnew(), [load])

  return (
    <Page>
      <Header />
      {draft ? (
        <>
          <ScrollArea style="flex-1">
            <Card style="gap-12">
              <View style="row items-center gap-4">
                <Text style="text-14 text-2">{`物流承运单编号：${draft.expressOrderCode || '-'}`}</Text>
                <CopyButton text={draft.expressOrderCode} what="物流承运单编号" />
              </View>
              <Separator />
              <Field
                required
                label="物流公司"
                helpText={
                  isCooperated ? (
                    <Badge color="purple" style="self-start">
                      协议物流商
                    </Badge>
                  ) : undefined
                }
              >
                <CascadingPicker
                  aria-label="物流公司"
                  value={held?.id}
                  labelKey="name"
                  valueKey="id"
                  options={listOf(draft.logisticsMerchants)}
                  onChange={({ data }) => chooseCompany((data as LogisticsMerchant[] | undefined)?.at(-1))}
                />
              </Field>
              {held ? (
                <>
                  <Separator />
                  <FreightField
                    value={freight}
                    estimate={estimate}
                    isRunning={isRunning}
                    isCooperated={isCooperated}
                    onChange={(text) => change({ freight: text })}
                  />
                </>
              ) : null}
            </Card>
            <TripTimes
              draft={draft}
              isEntry={isEntry}
              loadingTime={loadingTime}
              unloadingTime={unloadingTime}
              onChange={change}
            />
            <Card style="gap-12">
              {listOf(draft.deviceCustomerSellItemList).map((line, index) => (
                <CarriedDevice key={index} line={line} />
              ))}
            </Card>
          </ScrollArea>
          <Footer>
            <Button
              size="xxl"
              disabled={!held || !freight || isRunning}
              loading={form.isSending}
              onPress={() => void form.submit()}
            >
              确认提交
            </Button>
          </Footer>
        </>
      ) : (
        <EmptyStatus phase={phase} shape="cards" retry={() => void refresh()} />
      )}
    </Page>
  )
}
