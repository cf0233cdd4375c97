/*
 * Draws one guide step and notes it as done when it is opened. A press opens the target at once
 * and, if the step is not done yet, tells the server; only a successful answer marks the step here
 * and hands the changed record to the group. Pressing a finished step opens it again without
 * another request.
 */
import { useState } from 'react'
import type { ActionRecord } from '@/components/business/session/actionRouter'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconInfoReadable } from '@/kit/icons/IconInfoReadable'
import { IconInfoReaded } from '@/kit/icons/IconInfoReaded'
import { PowerfulText } from '@/kit/PowerfulText'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Id, Sparse } from '@/services/apis/types'
import type { CardProps } from '../cardView'
import { plant } from '../plant'
import { useCardLinks } from '../useCardLinks'

type Guide = Sparse<{
  id: Id
  /** 1: done */
  status: number
  link: string
  action: ActionRecord
  title: string
  desc: string
  buttonText: string
}>

const DONE = 1

/** A step of the beginner's guide, which is done once the merchant has looked at it. */
export function IntroduceCard({ data, style, onItemChange }: CardProps<Guide>) {
  const { openEither } = useCardLinks()
  // Marks the step even when no `onItemChange` is given and `data` keeps its old status.
  const [isNoted, setIsNoted] = useState(false)
  if (!data) return null

  const isDone = isNoted || data.status === DONE
  const open = () => {
    plant('new_home_info_card_ck', 'click-static', data)
    openEither(data)
    if (isDone) return
    // A step that could not be noted can be taken again.
    Apis.merchant.handleGuide({ guideItemId: data.id }).then(
      () => {
        setIsNoted(true)
        // The whole record is passed, because `ListGroup` puts it in place of the card's data:
        // with only `id` and `status`, title and link would be lost. The new status also moves the
        // card behind those with a lower one.
        onItemChange?.({ ...data, status: DONE })
      },
      () => undefined,
    )
  }
  const Mark = isDone ? IconInfoReaded : IconInfoReadable
  return (
    <View style={css('row items-center gap-12 pv-4', style)}>
      <Mark width={20} height={20} style={css('text-primary')} />
      <View style="flex-1 gap-2">
        {data.title ? <PowerfulText style="text-15">{data.title}</PowerfulText> : null}
        {data.desc ? <PowerfulText style="text-12 text-2">{data.desc}</PowerfulText> : null}
      </View>
      {isDone ? (
        <Button type="flat" hitSlop={12} textStyle="text-13 text-2" onPress={open}>
          已完成
          <Chevron style="ml-4" />
        </Button>
      ) : (
        <Button size="sm" type="secondary" onPress={open}>
          {data.buttonText || '去查看'}
        </Button>
      )}
    </View>
  )
}
