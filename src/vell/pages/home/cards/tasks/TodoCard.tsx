import type { ActionRecord } from '@/components/business/session/actionRouter'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { IconClose } from '@/kit/icons/IconClose'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Id, Sparse } from '@/services/apis/types'
import type { CardProps } from '../cardView'
import { plant, useViewPoint } from '../plant'
import { useCardLinks } from '../useCardLinks'

type Todo = Sparse<{
  id: Id
  title: string
  content: string
  pushTime: string
  config: Sparse<{ action: ActionRecord; buttonText: string }>
}>

const CLOSED = 1
const ACTED = 2

/** Something that the merchant should do; it goes when he does it, or does not want to. */
export function TodoCard({ data, tab, cardId, style, onDelete }: CardProps<Todo>) {
  const { openAction } = useCardLinks()
  const guarded = useSingleFlight()
  const id = data?.id
  useViewPoint(cardId && data && `${tab}_tab_todo_sw`, { id })
  if (!data) return null

  const report = async (operType: number) => {
    await Apis.merchant.operateTodo({ operType, todoMsgId: id })
    onDelete?.(id)
  }
  const act = () => {
    plant(`${tab}_tab_todo_ck`, 'click-static', { id })
    // The task opens without waiting for this report; if the report fails, the task stays on the list.
    report(ACTED).catch(() => undefined)
    openAction(data.config?.action)
  }
  const close = () =>
    guarded(async () => {
      plant(`${tab}_tab_todo_close_ck`, 'click-static', { id })
      await report(CLOSED)
    })

  const buttonText = data.config?.buttonText
  return (
    <Card style={css('gap-4', style)} onPress={buttonText ? undefined : act}>
      <View style="row items-start gap-8">
        <Text style="flex-1 text-15 text-500">{data.title || '-'}</Text>
        <Button type="flat" aria-label="关闭" hitSlop={14} onPress={close}>
          <IconClose width={16} height={16} style={css('text-3')} />
        </Button>
      </View>
      {data.pushTime ? <Text style="text-12 text-3">{data.pushTime}</Text> : null}
      <View style="row items-end gap-12">
        <Text style="flex-1 text-13 text-2">{data.content}</Text>
        {buttonText ? (
          <Button size="md" onPress={act}>
            {buttonText}
          </Button>
        ) : null}
      </View>
    </Card>
  )
}
