import { useEffect } from 'react'
import { InfoCard } from '@/components/business/screen/InfoCard'
import { Header } from '@/kit/Header'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { VisitRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { picturesOf, WithNotes } from './detail/parts'
import { purposeRows } from './detail/purposeRows'

/** One visit, as its purposes asked for it. */
export default function LeadVisitDetail({ route }: ScreenProps<'/visit/detail'>) {
  const { id, visitType } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.lead.detail, {
    query: { id },
    reloadOn: ['change:records'],
  })
  const role = data?.role
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) omega.onEvent('rizad_crm_lead_detail_sw', { role })
  }, [isFocused, role])

  return (
    <Page>
      <Header title={(data?.visitType ?? visitType) === 'VISIT' ? '跑动详情' : '陪访详情'} />
      {data ? <Loaded visit={data} /> : <EmptyStatus shape="cards" phase={phase} retry={refresh} />}
    </Page>
  )
}

function Loaded({ visit }: { visit: VisitRecord }) {
  const { visitObjectPhone: phone, visitAddressDetail: address } = visit
  const notes = [Boolean(phone) && `联系方式：${phone}`, Boolean(address) && `地址：${address}`]
  return (
    <ScrollArea style="flex-1" contentContainerStyle="pb-12">
      <InfoCard
        rows={[
          visit.visitType === 'AC_VISIT' && { label: '陪访对象', value: visit.salesBdName },
          { label: '跑动对象', value: <WithNotes value={visit.visitObjectName} notes={notes} /> },
        ]}
      />
      {listOf(visit.purposes).map((purpose, index) => (
        <InfoCard key={index} rows={purposeRows(purpose, visit)} />
      ))}
      <InfoCard rows={[{ label: '图片', value: picturesOf(visit.photos) }]} />
      <InfoCard
        rows={[
          { label: '记录人', value: visit.creator },
          { label: '时间', value: visit.visitTime },
          { label: '地址', value: visit.clockInAddress },
        ]}
      />
    </ScrollArea>
  )
}
