import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useFreshness } from '@/kit/hooks/useFreshness'
import { useLasting } from '@/kit/hooks/useLasting'
import { IconDownload } from '@/kit/icons/IconDownload'
import { IconExamine } from '@/kit/icons/IconExamine'
import { IconOrder } from '@/kit/icons/IconOrder'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Phase } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Sparse } from '@/services/apis/types'

const icons = { online: IconOrder, staged: IconOrder, standard: IconDownload, other: IconExamine }
const tones = { warning: 'text-warning', danger: 'text-danger' }

export type WayToSign<Action extends string> = {
  kind: keyof typeof icons
  title: string
  tip?: string | null
  tone?: keyof typeof tones
  disabled?: boolean
  action: Action
}

/** What is signed for, and by whom. */
export type SigningParties = Sparse<{ projectName: string; lessee: string; lessor: string }>

/** The help under every field that takes signed papers. */
export const papersHelp =
  '请上传清晰图片或PDF文档，图片支持jpg/jpeg/png/gif/bmp格式，单文件大小请控制在10M以内。'

type Props<Action extends string> = {
  title: string
  /** None before they are loaded. */
  parties?: SigningParties | null
  options: WayToSign<Action>[]
  phase: Phase
  retry: () => void
  onChoose: (action: Action) => unknown
}

/** The ways in which an order, or the confirmation of an entry or exit, can be signed. */
export function SignChoice<Action extends string>(props: Props<Action>) {
  const { title, parties, options, phase, retry, onChoose } = props
  const { freshness, reload } = useFreshness()
  const isSlow = useLasting(freshness === 'renewing', 400)
  return (
    <Page>
      <Header title={title} />
      {parties ? (
        <ScrollArea style="flex-1" contentContainerStyle="pb-12">
          <Card style="gap-4">
            <Text style="text-18 text-500 mb-4">{parties.projectName || '-'}</Text>
            <Text style="text-14 text-2">{`承租方：${parties.lessee || '-'}`}</Text>
            <Text style="text-14 text-2">{`出租方：${parties.lessor || '-'}`}</Text>
          </Card>
          {freshness === 'stale' ? (
            <Button type="secondary" style="mh-12 mt-12" onPress={reload}>
              重新加载
            </Button>
          ) : (
            <View
              collapsable={false} // as in a `RecordRow`
              pointerEvents={freshness === 'renewing' ? 'none' : undefined}
              style={css(isSlow && 'opacity-0.5')}
            >
              {options.map((option) => (
                <OptionCard key={option.kind} {...option} onPress={() => onChoose(option.action)} />
              ))}
            </View>
          )}
        </ScrollArea>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={retry} />
      )}
    </Page>
  )
}

type CardProps = Omit<WayToSign<string>, 'action'> & { onPress: () => unknown }

function OptionCard({ kind, title, tip, tone, disabled = false, onPress }: CardProps) {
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
