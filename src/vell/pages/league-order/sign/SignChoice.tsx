import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { IconDownload } from '@/kit/icons/IconDownload'
import { IconExamine } from '@/kit/icons/IconExamine'
import { IconOrder } from '@/kit/icons/IconOrder'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import type { Phase } from '@/kit/parts/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ExcavatorOrder } from '@/services/apis/types'
import type { SignAction, SignOption } from './signOptions'

const icons = { online: IconOrder, staged: IconOrder, standard: IconDownload, other: IconExamine }
const tones = { warning: 'text-warning', danger: 'text-danger' }

type Props = {
  order?: Pick<ExcavatorOrder, 'basic' | 'construction'> | null
  options: SignOption[]
  phase: Phase
  retry: () => void
  onChoose: (action: SignAction) => unknown
}

/** An order and the ways in which it can be signed. */
export function SignChoice({ order, options, phase, retry, onChoose }: Props) {
  const { partyAName, partyBName } = order?.basic ?? {}
  return (
    <Page>
      <Header title="选择签约方式" />
      {order ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <Card style="gap-4">
            <Text style="text-18 text-500 mb-4">{order.construction?.projectName || '-'}</Text>
            <Text style="text-14 text-2">{`承租方：${partyBName || '-'}`}</Text>
            <Text style="text-14 text-2">{`出租方：${partyAName || '-'}`}</Text>
          </Card>
          {options.map((option) => (
            <OptionCard key={option.kind} {...option} onPress={() => onChoose(option.action)} />
          ))}
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={retry} />
      )}
    </Page>
  )
}

function OptionCard({
  kind,
  title,
  tip,
  tone,
  disabled = false,
  onPress,
}: SignOption & { onPress: () => unknown }) {
  const Icon = icons[kind]
  return (
    <Card style="row items-center gap-12" disabled={disabled} throttleTime={300} onPress={onPress}>
      <Icon width={24} height={24} style={css(disabled ? 'text-3' : 'text-primary')} />
      <View style="flex-1 gap-4">
        <Text style={css('text-16 text-500', disabled && 'text-3')}>{title}</Text>
        {tip ? (
          <Text style={css('text-12', disabled ? 'text-danger' : tone ? tones[tone] : 'text-2')}>{tip}</Text>
        ) : null}
      </View>
      {disabled ? null : <Chevron />}
    </Card>
  )
}
