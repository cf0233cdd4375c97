import type { ReactNode } from 'react'
import { css } from '@/kit/css'
import { IconTitle } from '@/kit/icons/IconTitle'
import { LabelValue } from '@/kit/LabelValue'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount } from '@/services/apis/types'
import { DeviceTags } from '../machine/DeviceTags'

type Props = {
  title: string
  count?: Amount | null
  /** In the count's place. */
  aside?: string
  tags?: (string | null)[] | null
  /** Which further attachments are wanted. */
  appurtenance?: string | null
  children?: ReactNode
}

/** One machine, or one variant with its number, on an excavator merchant's notice. */
export const ExcavatorLine = ({ title, count, aside, tags, appurtenance, children }: Props) => (
  <View style="gap-8">
    <View style="row items-start justify-between gap-8">
      <View style="flex-1 row items-center gap-8">
        <IconTitle width={4} height={16} style={css('text-primary')} />
        <Text style={css('text-16 text-500', { flexShrink: 1 })}>{title}</Text>
      </View>
      {count === undefined && !aside ? null : (
        <Text style="text-16 text-warning">{aside ?? `x${count ?? '-'}`}</Text>
      )}
    </View>
    <DeviceTags data={tags} />
    {appurtenance ? <LabelValue alignment="justify" label="其他属具需求" value={appurtenance} /> : null}
    {children}
  </View>
)
