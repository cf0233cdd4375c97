import type { ReactNode } from 'react'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { NoticeDeviceRequirement } from '@/services/apis/types'
import { DeviceTags } from '../machine/DeviceTags'

type Props = {
  line?: NoticeDeviceRequirement | null
  /** In place of the plain name. */
  name?: ReactNode
  children?: ReactNode
}

/** One type of machine on a notice: how many, what is special about them and what was noted. */
export function RequirementLine({ line, name, children }: Props) {
  const { customerSellItemName, count, tags, enterNoticeNote } = line ?? {}
  return (
    <View style="gap-8">
      <View style="row items-start justify-between gap-8">
        <View style="flex-1">{name ?? <Title>{customerSellItemName || '-'}</Title>}</View>
        <Text style="text-16 text-warning">{`×${count ?? '-'}`}</Text>
      </View>
      <DeviceTags size="sm" data={tags} />
      {enterNoticeNote ? <Text style="text-12 text-2">{`“${enterNoticeNote}”`}</Text> : null}
      {children}
    </View>
  )
}
