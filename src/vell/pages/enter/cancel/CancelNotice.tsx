import { Fragment, useState } from 'react'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconCircle } from '@/kit/icons/IconCircle'
import { Input } from '@/kit/Input'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { CancelReason, OperationCheck } from '@/services/apis/types'
import type { Signal } from '@/services/events'
import { Toast } from '@/services/overlays'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'
import { answerOf, choose, MOST, OTHER, reasonsOf } from './choice'

export type Answer = ReturnType<typeof answerOf> & Pick<ParamsOf<'/enter/cancel'>, 'noticeTicketId'>

/** How a notice is cancelled: stores and excavator merchants have different servers. */
export type CancelService = {
  load: (query: { noticeTicketType: string }) => Promise<(CancelReason | null)[] | null | undefined>
  send: (noticeType: string, answer: Answer) => Promise<OperationCheck | null | undefined>
  /** Whether a successful reply says that the notice cannot be cancelled. */
  isRefused: (reply: OperationCheck | null | undefined) => boolean
  events: Signal[]
}

type Props = Partial<ParamsOf<'/enter/cancel'>> & { service: CancelService; navigation: ScreenNavigation }

function Reasons({ noticeTicketId, noticeType: given, service, navigation }: Props) {
  const noticeType = given || 'ENTER_NOTICE'
  const word = noticeType === 'ENTER_NOTICE' ? '进场' : '退场'
  const { data, phase, refresh } = useRequest(service.load, { query: { noticeTicketType: noticeType } })
  const reasons = reasonsOf(data)
  const [codes, setCodes] = useState<string[]>([])
  const [words, setWords] = useState('')

  const press = (code: string) => {
    const chosen = choose(codes, code)
    if (chosen) setCodes(chosen)
    else Toast.show(`最多可选择${MOST}项`)
  }

  const { submit } = useSubmit(
    async () => {
      const answer = { noticeTicketId, ...answerOf(reasons, codes, words.trim()) }
      const reply = await service.send(noticeType, answer)
      if (service.isRefused(reply)) throw new Error(reply?.noOperableMsg || '提交失败')
    },
    {
      validate: () => (codes.includes(OTHER) && !words.trim() ? '请描述取消原因' : undefined),
      success: `提交成功，${word}通知被取消`,
      events: service.events,
      onDone: () => navigation.goBack(),
    },
  )

  const title = `取消${word}`
  if (!reasons.length) return waitingPage({ title, phase, retry: refresh })

  return (
    <Page>
      <Header title={title} />
      <Banner>请选择真实的取消原因，最多可选择3项</Banner>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card type="rows">
          {reasons.map(({ code, desc }) => {
            const isChosen = codes.includes(code)
            const Mark = isChosen ? IconCheckCircleFilled : IconCircle
            return (
              <Fragment key={code}>
                <Touchable
                  role="checkbox"
                  aria-checked={isChosen}
                  style="row items-center gap-12 min-height-48"
                  onPress={() => press(code)}
                >
                  <Text style="flex-1 text-16">{desc || '-'}</Text>
                  <Mark width={20} height={20} style={css(isChosen ? 'text-primary' : 'text-3')} />
                </Touchable>
                {isChosen && code === OTHER ? (
                  <Input
                    multiline
                    countable
                    aria-label="取消原因"
                    maxLength={50}
                    placeholder="请具体描述取消原因"
                    value={words}
                    containerStyle="bg-fill-1 rounded-4 pa-12 mb-12"
                    onChange={({ value }) => setWords(value)}
                  />
                ) : null}
              </Fragment>
            )
          })}
        </Card>
      </ScrollArea>
      <Footer>
        <Button size="xxl" disabled={!codes.length} onPress={() => submit()}>
          提交
        </Button>
      </Footer>
    </Page>
  )
}

/** Cancels an entry or exit for up to three reasons. */
export function CancelNotice(props: ScreenProps<'/enter/cancel'> & { service: CancelService }) {
  const { route, navigation, service } = props
  const { noticeTicketId, noticeType } = route.params ?? {}
  const key = `${noticeTicketId} ${noticeType}`
  return <Reasons key={key} {...route.params} service={service} navigation={navigation} />
}
