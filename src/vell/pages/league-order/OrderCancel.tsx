import { useState } from 'react'
import { ReasonGroups } from '@/components/business/screen/ReasonGroups'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

/** Cancels a lease order for one of the platform's reasons. */
export default function OrderCancel({ navigation, route }: ScreenProps<'/league-order/detail/cancel'>) {
  const { id: customerOrderId } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.leagueOrder.getDefeatList, { query: { pid: -1 } })
  const groups = listOf(data)
  const [choice, setChoice] = useState<{ defeatId: HeldId; defeatSubId: HeldId }>()
  const isComplete = Boolean(choice?.defeatId && choice.defeatSubId)

  const { submit } = useSubmit(() => Apis.leagueOrder.cancel({ ...choice, customerOrderId }), {
    validate: () => (isComplete ? undefined : '请选择取消订单原因'),
    success: '提交成功',
    events: ['refresh:order-list', 'refresh:list'],
    onDone: () => navigation.goBack(),
  })

  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        {groups.length ? null : <EmptyStatus phase={phase} retry={refresh} />}
        <ReasonGroups
          groups={groups}
          chosen={choice && { id: choice.defeatSubId }}
          markStyle="text-warning"
          onChoose={({ id }, group) => setChoice({ defeatId: group.id, defeatSubId: id })}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" disabled={!isComplete} onPress={() => submit()}>
          提交
        </Button>
      </Footer>
    </Page>
  )
}
