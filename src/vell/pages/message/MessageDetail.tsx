import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import type { ScreenProps } from '@/services/routes'

/** The whole text of a message that leads nowhere else. */
export default function MessageDetail({ route }: ScreenProps<'/message/detail'>) {
  const { title, createTime, content } = route.params?.data ?? {}
  return (
    <Page style="bg-white">
      <Header title="" />
      <ScrollArea style="flex-1" contentContainerStyle="ph-12">
        <Text role="heading" style="text-18 text-500 mt-8">
          {title}
        </Text>
        <Text style="text-12 text-3 mt-8 mb-16">{createTime}</Text>
        <Text style="text-15 text-2 line-height-26">{`${' '.repeat(8)}${content ?? ''}`}</Text>
      </ScrollArea>
    </Page>
  )
}
