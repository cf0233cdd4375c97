import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconClockCircle } from '@/kit/icons/IconClockCircle'
import { IconProjectCity } from '@/kit/icons/IconProjectCity'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ClueRecord } from '@/services/apis/types'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { ClueActionBar } from './actions/ClueActionBar'
import { ClueCustomer } from './parts/ClueCustomer'
import { isMasked } from './parts/clueTexts'
import { DefeatNote } from './parts/DefeatNote'
import { DemandCard } from './parts/DemandCard'
import { TransferCard } from './parts/TransferCard'

const isOwn = ({ transferDisplayStatus: status }: ClueRecord) =>
  status === 'UN_TRANSFER' || status === 'RECEIVER_TRANSFERRED'

const statusText = (clue: ClueRecord) =>
  (isOwn(clue) ? undefined : clue.transferDisplayStatusDesc) || clue.statusDesc || '-'

/** A lead with its customer, machines and way between the stores. */
export default function ClueDetail({ navigation, route }: ScreenProps<'/clue/detail'>) {
  const { id, readOnly } = route.params ?? {}
  const { storeId, merchantId } = useStore().state.userExtra ?? {}
  const { data, phase, refresh } = useRequest(Apis.clue.get, { query: { id, storeId, merchantId } })
  useEvent('refresh:detail', refresh)
  useFocus(() => omega.onEvent('rizad_crm_trace_detail_sw'))

  return (
    <Page>
      <Header title="线索详情" />
      {data ? (
        <>
          <ScrollArea style="flex-1" contentContainerStyle="pb-12">
            <View style="row items-center mh-12 mt-12">
              <IconClockCircle width={20} height={20} style={css('text-primary mr-8')} />
              <Text style="text-18 text-600">{statusText(data)}</Text>
            </View>
            <Card style="gap-8">
              {data.status === 'DEFEAT' ? <DefeatNote text={data.defeatSubName ?? ''} /> : null}
              <ClueCustomer clue={data} />
            </Card>
            <DemandCard clue={data} />
            {isMasked(data) ? null : (
              <Card type="rows">
                <Row
                  Icon={IconProjectCity}
                  label="工程信息"
                  onPress={() => navigation.navigate('/project/detail', { id: data.projectId, readOnly })}
                />
              </Card>
            )}
            <TransferCard clue={data} />
          </ScrollArea>
          {readOnly ? null : <ClueActionBar {...data} />}
        </>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
