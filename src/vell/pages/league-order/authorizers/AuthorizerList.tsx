import { useState } from 'react'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconAddCircle } from '@/kit/icons/IconAddCircle'
import { openAlert } from '@/kit/overlays/dialogs'
import { Page } from '@/kit/Page'
import { EmptyStatus, PageStatus } from '@/kit/ListStatus'
import { Row } from '@/kit/Row'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { Authorizer } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { AuthorizerRow } from './AuthorizerRow'
import { choosable, isAmong, MOST_AUTHORIZERS } from './choice'

type Props = ScreenProps<'/league-order/create/authorizer-list'>

/** Chooses who may act for a customer on an order, from all whom the customer has named before. */
export default function AuthorizerList({ navigation, route, kind = 'standard' }: Props) {
  const { customerId, fromList, callback } = route.params ?? {}
  const {
    data: history,
    phase,
    isOutdated,
    refresh,
    setData: setHistory,
  } = useRequest(Apis.leagueOrder.authorizerList, {
    query: { id: customerId },
    refreshOnWindowFocus: true,
    reloadOn: ['refresh:customer'],
  })
  const [turned, setTurned] = useState<Authorizer[]>([])
  const [held, setHeld] = useState(() => listOf(fromList))
  const guarded = useSingleFlight()

  const people = choosable({ kind, history, held, turned })
  const chosen = people.filter(({ isChosen }) => isChosen).map(({ person }) => ({ ...person, checked: true }))

  const turn = (person: Authorizer) =>
    setTurned(
      isAmong(turned, person) ? turned.filter((other) => !isAmong([other], person)) : [...turned, person],
    )

  const add = () => navigation.navigate('/league-order/create/authorizer-detail', { customerId })
  const edit = (data: Authorizer) => {
    if (kind === 'standard' && data.signatoryFlag)
      return navigation.navigate('/customer/form', { id: data.customerId })
    const heed = (saved: Authorizer | null) => {
      const renew = (people: readonly Authorizer[]) =>
        people.flatMap((person) => {
          if (!isAmong([data], person)) return person
          return saved ? { ...person, ...saved } : []
        })
      // The user may confirm before the list is loaded anew.
      if (history) setHistory(renew(listOf(history)))
      if (!isAmong(held, data)) return
      const renewed = renew(held)
      setHeld(renewed)
      // The opener hears of the change at once: the user may leave this list without confirming.
      if (typeof callback === 'function') callback(renewed)
    }
    navigation.navigate('/league-order/create/authorizer-detail', { customerId, data, callback: heed })
  }

  const confirm = () =>
    guarded(async () => {
      if (chosen.length > MOST_AUTHORIZERS) {
        await openAlert({ title: '提示', text: `授权人最多可以选择${MOST_AUTHORIZERS}个` })
        throw new Error()
      }
      if (typeof callback === 'function') callback(chosen)
      else if (kind === 'excavator') eventEmitter.emit('change:order-authorizers', { checkedList: chosen })
      navigation.goBack()
    })

  return (
    <Page>
      <Header />
      <Banner type="warning">{`以下为承租方历史授权人，最多选择${MOST_AUTHORIZERS}名`}</Banner>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card type="rows">
          <Row Icon={IconAddCircle} label="手动新增授权人" onPress={add} />
        </Card>
        {people.length ? (
          <Card type="rows" style="ph-0">
            {people.map((entry, index) => (
              <AuthorizerRow
                key={entry.person.id ?? index}
                {...entry}
                kind={kind}
                onChoose={() => turn(entry.person)}
                onEdit={() => edit(entry.person)}
              />
            ))}
          </Card>
        ) : (
          <EmptyStatus phase={phase} retry={refresh} />
        )}
        {people.length && isOutdated ? (
          <PageStatus phase="failed" page={1} hasMore={false} retry={refresh} />
        ) : null}
      </ScrollArea>
      <Footer>
        <Button size="xxl" disabled={!chosen.length} onPress={confirm}>
          {chosen.length ? `确认（已选${chosen.length}名）` : '确认'}
        </Button>
      </Footer>
    </Page>
  )
}
