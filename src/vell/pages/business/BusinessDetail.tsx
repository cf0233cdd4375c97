import { LinearGradient } from 'expo-linear-gradient'
import { BusinessActionBar } from '@/components/business/opportunity/BusinessActionBar'
import { BusinessCustomer } from '@/components/business/opportunity/BusinessCustomer'
import type { BusinessKind } from '@/components/business/opportunity/businessKinds'
import { ReloadFooter } from '@/components/business/screen/ReloadFooter'
import { Card } from '@/kit/Card'
import { css, styleVariables } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { IconOrder } from '@/kit/icons/IconOrder'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { DemandCard } from './parts/DemandCard'
import { useBusinessChanges } from './useBusinessChanges'

const titles: Record<BusinessKind, string> = { standard: '商机详情', excavator: '意向详情' }
const band = [styleVariables.colorBrand4, styleVariables.colorFill2] as const

type Props = ScreenProps<'/business/detail'> & { kind?: BusinessKind }

/** One opportunity at a glance, and what can be done with it. */
export default function BusinessDetail({ navigation, route, kind = 'standard' }: Props) {
  const { id, readOnly } = route.params ?? {}
  const { data, phase, isOutdated, refresh } = useRequest(Apis.business.get, { query: { id } })
  useBusinessChanges('refresh:detail', refresh)
  useFocus(() => omega.onEvent('rizad_crm_chance_detail_sw'))

  const openInfo = () =>
    navigation.push('/business/info', { id, readOnly: kind === 'excavator' ? true : readOnly })

  return (
    <Page>
      <Header title={titles[kind]} />
      {data ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <LinearGradient colors={band} style={css('absolute top-0 left-0 right-0 height-120')} />
          <View style="row items-center gap-8 ph-16 pt-16 pb-4">
            <IconClockCircle width={24} height={24} style={css('text-primary')} />
            <Text style="text-20 text-500">{data.statusDesc}</Text>
          </View>
          <Card style="gap-12">
            <BusinessCustomer data={data} kind={kind} reason={data.defeatSubName ?? ''} showsProject />
          </Card>
          <DemandCard data={data} kind={kind} />
          <Card type="rows">
            <Row Icon={IconOrder} label="详细信息" onPress={openInfo} />
          </Card>
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
      {!data || readOnly !== undefined ? null : isOutdated ? (
        <ReloadFooter reload={refresh} />
      ) : (
        <BusinessActionBar {...data} kind={kind} />
      )}
    </Page>
  )
}
