import { useState } from 'react'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { useEvent } from '@/kit/hooks/useEvent'
import type { Source } from '@/kit/ListStatus'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import type { Id, RefitType } from '@/services/apis/types'
import { Toast } from '@/services/overlays'
import { usePicking } from '../fields/usePicking'
import type { PickerProps, Picking } from '../fields/usePicking'

export type PickerModifyPriceProps = PickerProps<never> & {
  leftText?: string
  /** The summary until a screen sends another one. */
  rightDefaultText?: string | null
  /** Draws the label as a section's title. */
  showLeftBlue?: boolean
  /** The prices of an order, else those of a business. */
  orderId?: Id | null
  businessId?: Id | null
  canEdit?: boolean
  isOrderDetail?: boolean
  /** What was changed before the deal has an id. */
  pendingPrices?: RefitType[]
  /** Why there is nothing to open, until a screen sends another reason. */
  tip?: string | null
  /** What brings the summary, where it comes after the form. */
  source?: Source
}

type Summary = { text?: string | null }

/** A locked deal's prices can still be read. */
const picking: Picking<never, Summary> = {
  route: '/business/modify/price',
  event: 'change:rightText',
  neverDisabled: true,
}

const stands = { idle: '门店未配置改装服务', loading: '加载中', failed: '加载失败，点击重试' }

/** The refit prices of a deal in one line. They are kept by the screen that it opens, never by the form. */
export function PickerModifyPrice({
  leftText,
  rightDefaultText,
  showLeftBlue,
  tip,
  source,
  ...props
}: PickerModifyPriceProps) {
  const [told, setTold] = useState<Summary>()
  const [toldTip, setToldTip] = useState<string | null>()
  const take = (answer: Summary) => void setTold(answer)
  const open = usePicking({ ...picking, take }, props)
  const summary = told ? told.text : rightDefaultText
  useEvent('change:rightText:toast', (answer) => setToldTip(answer.toastTip))

  const phase = source?.phase ?? 'idle'
  const press = () => {
    if (summary) return open()
    if (phase === 'failed') return source?.refresh()
    if (phase === 'idle') Toast.show(toldTip ?? tip)
  }

  const label = <Text style="text-14 text-400">{leftText}</Text>
  return (
    <Touchable style="row items-center min-height-24" onPress={press}>
      {showLeftBlue ? <Title>{label}</Title> : label}
      <Text numberOfLines={1} style={css('flex-1 text-right ml-16', summary ? 'text-1' : 'text-2')}>
        {summary || stands[phase]}
      </Text>
      <Chevron style="ml-8" />
    </Touchable>
  )
}
