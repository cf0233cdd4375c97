/*
 * Shows fees in one of two ways, set by `isDeviceSearchType`: the months of one excavator grouped
 * by year, or the excavators of one month. The top card is drawn from the route's parameters alone
 * and stands there before the request ends. `loadFees` brings both replies into the same shape, a
 * list of years with items, so one loop draws either. A press on a row opens the machine's bill
 * for the days that row stands for.
 */
import { Fragment } from 'react'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { FeeStatisticsItem, FeeYear, HeldId, ReceivableIds } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { wholeQuery } from '../parts/addresses'
import { BillBand } from '../parts/BillBand'
import { NameLines } from '../parts/NameLines'
import { periodOf } from '../parts/periods'
import { YearHead } from '../parts/YearHead'
import { Yuan } from '../parts/Yuan'
import { ContractParts } from './ContractParts'
import { DeviceLine, MonthHead } from './FeeLines'

/**
 * `isDevice` only picks the request and is taken out before sending. The dates are sent only when
 * a month's machines are asked for.
 */
type Query = ReceivableIds & {
  isDevice: boolean
  bizGroup?: HeldId
  bizType?: HeldId
  bizId?: HeldId
  orderId?: HeldId
  startDate?: string | null
  endDate?: string | null
}

async function loadFees({ isDevice, startDate, endDate, ...query }: Query): Promise<FeeYear[]> {
  // The dates are left behind here on purpose of the destructuring above: the monthly request gets
  // the ids without them.
  if (isDevice) return listOf((await Apis.projectBilling.statisticsMonthly(query))?.items)
  const reply = await Apis.projectBilling.statisticsDevice({ ...query, startDate, endDate })
  // The flat list of machines is wrapped as a single year without a name or total. The screen
  // draws no year head in this case, so neither is missed.
  return [{ items: reply?.items }]
}

const { businessGroup, businessType } = constants.common

/** An excavator's months, or a month's excavators. */
export default function BillingDetailExcavator({
  navigation,
  route,
}: ScreenProps<'/project-billing/billing-detail'>) {
  const pressed = route.params ?? {}
  const { projectId, customerId, merchantSignSubjectId, bizCode, bizId, orderId, startDate, endDate } =
    pressed
  const isDevice = Boolean(pressed.isDeviceSearchType)
  // The account's own codes go into the request, whereas the address built in `open` uses the
  // fixed rental and excavator codes.
  const { bizGroupCode, bizTypeCode } = useStore().state.userExtra ?? {}
  const {
    data: years,
    phase,
    refresh,
  } = useRequest(loadFees, {
    query: {
      ...{ isDevice, bizGroup: bizGroupCode, bizType: bizTypeCode },
      ...{ projectId, customerId, merchantSignSubjectId, bizCode, bizId, orderId, startDate, endDate },
    },
    refreshOnWindowFocus: true,
  })

  const open = (fee: FeeStatisticsItem) => {
    // A row is a month in the first view and has its own days. In the second it is a machine, and
    // the days are those of the month that was pressed to get here: for a month from 1 to 31
    // March, each machine opens with just these dates.
    const days = isDevice ? fee : pressed
    const query = wholeQuery({
      ...{ bizGroup: businessGroup.RENTALS, bizType: businessType.EXCAVATOR, bizId: fee.bizId },
      ...{ startDate: days.startDate, endDate: days.endDate },
    })
    navigation.push('/single-webview', { uri: `/v2/pages/bill/device?${query}` })
  }

  // An empty list is still truthy, so a loaded reply without fees gives an empty card, not the
  // loading or retry state.
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card style="pa-0 hidden">
          <BillBand
            title={isDevice ? (pressed.deviceCode ?? '') : periodOf(startDate, endDate, { between: ' 至 ' })}
          >
            {isDevice ? <Text style="text-12 text-2">{pressed.machineType || '-'}</Text> : null}
          </BillBand>
          <View style="pa-12 gap-12">
            {pressed.isCustomerType ? null : (
              <>
                <NameLines names={[['工程名', pressed.projectName]]} />
                <Separator />
              </>
            )}
            <View style="gap-4">
              <Text style="text-12 text-2">总费用</Text>
              <Yuan value={pressed.totalAmount} style="text-24 text-600" />
            </View>
            <ContractParts fees={pressed} />
          </View>
        </Card>
        {years ? (
          <Card style="pv-0">
            {years.map(({ year, totalAmount, items }, yearIndex) => (
              <Fragment key={year ?? yearIndex}>
                {yearIndex ? <Separator /> : null}
                {isDevice ? <YearHead year={year} label="总费用" sum={totalAmount} /> : null}
                {listOf(items).map((fee, index) =>
                  isDevice ? (
                    <View key={fee.startDate ?? index} style="pv-10">
                      <MonthHead fee={fee} onOpen={() => open(fee)} />
                    </View>
                  ) : (
                    <DeviceLine key={fee.bizId ?? index} fee={fee} onOpen={() => open(fee)} />
                  ),
                )}
              </Fragment>
            ))}
          </Card>
        ) : (
          <EmptyStatus shape="cards" phase={phase} retry={refresh} />
        )}
      </ScrollArea>
    </Page>
  )
}
