import { Fragment } from 'react'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { Card } from '@/kit/Card'
import { Header } from '@/kit/Header'
import { useBriefly } from '@/kit/hooks/useLasting'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { ReceivableIds } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { idsOf } from '../parts/addresses'
import { YearHead } from '../parts/YearHead'
import { BillLine } from './BillLine'
import { ProjectFigures } from './ProjectFigures'
import { useProjectActions } from './useProjectActions'

/** Loads sums and bills together: loaded at different moments they would not add up. */
async function loadBills(query: ReceivableIds) {
  const [header, years] = await Promise.all([
    Apis.projectBilling.detail(query),
    Apis.projectBilling.billingYear(query),
  ])
  return { header: header ?? {}, years: listOf(years) }
}

/** What a project has cost its customer, month by month. */
export default function ProjectDetail({ navigation, route }: ScreenProps<'/project-billing/project-detail'>) {
  const { readOnly, ...params } = route.params ?? {}
  const ids = idsOf(params)
  const { projectId, customerId, merchantSignSubjectId } = ids
  const { data, phase, refresh } = useRequest(loadBills, {
    query: ids,
    refreshOnWindowFocus: true,
  })
  const tip = useRequest(Apis.projectBilling.billTips, {
    query: { projectId, customerId, merchantSignSubjectId },
    isQuiet: true,
  })
  // The tip stands above the bills: later it would push them down.
  const isHeld = useBriefly(Boolean(data) && !tip.isSettled)
  const { buttons, openFunds, openReduction } = useProjectActions(navigation, ids, data?.header)

  return (
    <Page>
      <Header />
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <ProjectFigures data={data.header} onFunds={openFunds} onReduction={openReduction} />
          {tip.data?.billRuleTip ? (
            <Card>
              <Text style="text-12 text-2">{tip.data.billRuleTip}</Text>
            </Card>
          ) : null}
          {isHeld ? (
            <EmptyStatus shape="cards" phase="loading" retry={tip.refresh} />
          ) : data.years.length ? (
            <Card style="pv-0">
              {data.years.map(({ billYear, amount2Pay, billList }, yearIndex) => (
                <Fragment key={billYear ?? yearIndex}>
                  {yearIndex ? <Separator /> : null}
                  <YearHead year={billYear} label="待核销总额" sum={amount2Pay} />
                  {listOf(billList).map((bill, index) => (
                    <BillLine
                      key={bill.id ?? index}
                      bill={bill}
                      onOpen={() => navigation.navigate('/project-billing/billing-detail', { id: bill.id })}
                    />
                  ))}
                </Fragment>
              ))}
            </Card>
          ) : null}
        </ScrollArea>
      ) : (
        <ScrollArea style="flex-1">
          <EmptyStatus shape="cards" phase={phase} retry={refresh} />
        </ScrollArea>
      )}
      {readOnly ? null : <FooterButtonBar buttonList={buttons} />}
    </Page>
  )
}
