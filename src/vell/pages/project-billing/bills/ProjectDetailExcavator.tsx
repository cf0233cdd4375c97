import { Fragment, useState } from 'react'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { FeesByDevice, FeeStatisticsItem, HeldId, ReceivableIds } from '@/services/apis/types'
import { BILLING_SEARCH_TYPE } from '@/services/constants'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { idsOf } from '../parts/addresses'
import { BillBand } from '../parts/BillBand'
import { HelpLabel } from '../parts/HelpLabel'
import { NameLines } from '../parts/NameLines'
import { YearHead } from '../parts/YearHead'
import { Yuan } from '../parts/Yuan'
import { ContractParts } from './ContractParts'
import { DeviceLine, MonthLine } from './FeeLines'
import { useFeeActions } from './useFeeActions'

type Query = ReceivableIds & { bizGroup?: HeldId; bizType?: HeldId }

/** Loads sums and lists together: loaded at different moments they would not add up. */
async function loadFees(query: Query) {
  const { statisticsDetail, statisticsMonthly, statisticsDevice } = Apis.projectBilling
  const [header, months, devices] = await Promise.all([
    statisticsDetail(query),
    statisticsMonthly(query),
    statisticsDevice(query),
  ])
  return { header: header ?? {}, months: months ?? {}, devices: devices ?? {} }
}

const sources = [
  'bizCode',
  'bizId',
  'orderId',
  'projectId',
  'customerId',
  'merchantId',
  'merchantSignSubjectId',
] as const

/** The ids from these records. Where several records have the same id, the last one counts. */
const sourceOf = (...records: Omit<FeesByDevice, 'items'>[]) =>
  Object.fromEntries(
    records.flatMap((record) =>
      sources.flatMap((name) => (record[name] == null ? [] : [[name, record[name]]])),
    ),
  )

const joined = (...names: (string | null | undefined)[]) => names.filter(Boolean).join('-')

/** What excavators have cost on a project, or a customer on all of his. */
export default function ProjectDetailExcavator({
  navigation,
  route,
}: ScreenProps<'/project-billing/project-detail'>) {
  const { readOnly, isCustomerType, ...params } = route.params ?? {}
  const ids = idsOf(params)
  const { bizGroupCode, bizTypeCode } = useStore().state.userExtra ?? {}
  const [searchType, setSearchType] = useState<string>(BILLING_SEARCH_TYPE.MONTHLY.value)
  const isByDevice = searchType === BILLING_SEARCH_TYPE.DEVICE.value
  const { data, phase, refresh } = useRequest(loadFees, {
    query: { bizGroup: bizGroupCode, bizType: bizTypeCode, ...ids },
    refreshOnWindowFocus: true,
  })
  const header = data?.header ?? {}

  const open = (row: FeeStatisticsItem) =>
    navigation.navigate('/project-billing/billing-detail', {
      ...header,
      ...row,
      ...sourceOf(header, (isByDevice ? data?.devices : data?.months) ?? {}, row),
      isDeviceSearchType: isByDevice,
      isCustomerType,
    })

  const buttons = useFeeActions(navigation, ids, header, isCustomerType)
  return (
    <Page>
      <Header title={isCustomerType ? '客户费用详情' : '工程费用详情'} />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {data ? (
          <>
            <Card style="pa-0 hidden">
              <BillBand
                title={
                  isCustomerType
                    ? joined(header.customerName, header.customerSignerName)
                    : (header.projectName ?? '')
                }
              />
              <View style="pa-12 gap-12">
                <NameLines
                  names={
                    isCustomerType
                      ? [['出租方', header.lessor]]
                      : [
                          ['承租方', header.lessee],
                          ['承租方签约人', header.customerSignerName],
                          ['出租方名称', joined(header.lessor, header.customerBDName)],
                        ]
                  }
                />
                {isCustomerType ? null : <Separator />}
                <View style="gap-4">
                  <HelpLabel label="总费用" text="该工程，已产生的总费用" />
                  <Yuan value={header.totalAmount} style="text-24 text-600" />
                </View>
                <ContractParts fees={header} />
              </View>
            </Card>
            <View role="tablist" aria-label="查看方式" style="row gap-8 mh-12 mt-12">
              {Object.values(BILLING_SEARCH_TYPE).map(({ value, label }) => (
                <Button
                  key={value}
                  role="tab"
                  aria-selected={value === searchType}
                  size="sm"
                  type={value === searchType ? 'primary' : 'tertiary'}
                  onPress={() => setSearchType(value)}
                >
                  {label}
                </Button>
              ))}
            </View>
            <Card style="pv-0">
              {isByDevice
                ? listOf(data.devices.items).map((fee, index) => (
                    <DeviceLine key={fee.bizId ?? index} isLinked fee={fee} onOpen={() => open(fee)} />
                  ))
                : listOf(data.months.items).map(({ year, totalAmount, items }, yearIndex) => (
                    <Fragment key={year ?? yearIndex}>
                      {yearIndex ? <Separator /> : null}
                      <YearHead year={year} label="总费用" sum={totalAmount} />
                      {listOf(items).map((fee, index) => (
                        <MonthLine key={fee.startDate ?? index} fee={fee} onOpen={() => open(fee)} />
                      ))}
                    </Fragment>
                  ))}
            </Card>
          </>
        ) : (
          <EmptyStatus shape="cards" phase={phase} retry={refresh} />
        )}
      </ScrollArea>
      {!data || readOnly || !buttons.length ? null : <FooterButtonBar buttonList={buttons} />}
    </Page>
  )
}
