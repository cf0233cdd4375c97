import type { ActionRecord } from '@/components/business/session/actionRouter'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import { IconQuestionCircle } from '@/kit/icons/IconQuestionCircle'
import { Modal } from '@/kit/overlays/Modal'
import { PressBox } from '@/kit/PressBox'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount, Id, Sparse } from '@/services/apis/types'
import type { CardProps } from '../cardView'
import { plant, useViewPoint } from '../plant'
import { useCardLinks } from '../useCardLinks'

type KeyFigure = Sparse<{
  name: string
  value: Amount
  unit: string
  /** What the figure means. */
  desc: string
  action: ActionRecord
  criticalDataId: Id
}>

/** A figure that the merchant lives by. */
export function PointerCard({ data, cardId, tab, style, textStyle }: CardProps<KeyFigure>) {
  const { openAction } = useCardLinks()
  useViewPoint(cardId && data && `${tab}_tab_${cardId}_sw`)
  if (!data) return null

  const { name, value, unit, desc, action } = data
  const open = () => {
    plant(`${tab}_tab_critical_data_${data.criticalDataId}_ck`, 'click-static')
    openAction(action)
  }
  const explain = () => Modal.alert({ title: name, text: desc, confirmText: '知道了' })
  return (
    <PressBox
      role={action ? undefined : 'none'}
      tabIndex={action ? 0 : -1}
      style={css('flex-1 items-center pv-8', style)}
      onPress={open}
    >
      <View style="row items-end gap-2">
        <Figure numberOfLines={1} value={value ?? null} style={css('text-20 text-600', textStyle)} />
        {unit ? <Text style={css('text-12 pb-2', textStyle)}>{unit}</Text> : null}
      </View>
      <View style="row items-center gap-4">
        <Text numberOfLines={1} style={css('text-12 text-2', textStyle)}>
          {name}
        </Text>
        {desc ? (
          <Button type="flat" aria-label={`${name ?? ''}说明`} hitSlop={12} onPress={explain}>
            <IconQuestionCircle width={14} height={14} style={css('text-3', textStyle)} />
          </Button>
        ) : action?.pageName ? (
          <Chevron style={css('text-3', textStyle)} />
        ) : null}
      </View>
    </PressBox>
  )
}
