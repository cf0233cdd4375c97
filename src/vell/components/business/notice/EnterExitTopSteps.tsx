import { css } from '@/kit/css'
import { IconCheckCircle } from '@/kit/icons/IconCheckCircle'
import { IconCircle } from '@/kit/icons/IconCircle'
import { IconCircleFilled } from '@/kit/icons/IconCircleFilled'
import { IconInfoCircle } from '@/kit/icons/IconInfoCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'

type Props = {
  /** What the steps are called. */
  datas?: readonly (string | null)[] | null
  /** The index of the current step; past the last one when all are done. */
  step?: number
  tipText?: string | null
}

const Connector = ({ isShown }: { isShown: boolean }) => (
  <View style={css('flex-1 height-1', isShown && 'bg-primary')} />
)

/** How far an excavator merchant's entry or exit has come, over its screens. */
export function EnterExitTopSteps({ datas, step = 0, tipText }: Props) {
  const labels = listOf(datas)
  const tip = typeof tipText === 'string' ? tipText : ''
  return (
    <>
      {tip ? (
        <View style="row items-center gap-8 ph-12 pv-8 bg-brand-5">
          <IconInfoCircle width={16} height={16} style={css('text-primary')} />
          <Text style="flex-1 text-12 text-primary">{tip}</Text>
        </View>
      ) : null}
      {labels.length ? (
        <View role="list" style="row bg-white pv-12">
          {labels.map((label, index) => {
            const isCurrent = index === step
            const Icon = isCurrent ? IconCircleFilled : index < step ? IconCheckCircle : IconCircle
            return (
              <View
                key={index}
                role="listitem"
                aria-current={isCurrent ? 'step' : undefined}
                style="flex-1 items-center gap-4"
              >
                <View style="row self-stretch items-center gap-4">
                  <Connector isShown={index > 0} />
                  <Icon width={16} height={16} style={css('text-primary')} />
                  <Connector isShown={index < labels.length - 1} />
                </View>
                <Text style={css('text-12', isCurrent ? 'text-primary text-500' : 'text-1')}>{label}</Text>
              </View>
            )
          })}
        </View>
      ) : null}
    </>
  )
}
