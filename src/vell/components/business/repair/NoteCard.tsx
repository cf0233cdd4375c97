import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'

type Props = {
  title?: string | null
  subject?: string | null
  text?: string | null
  /** Who wrote the note. */
  children?: ReactNode
  time?: string | null
}

/** What somebody has written down about a repair, and when. */
export const NoteCard = ({ title, subject, text, children, time }: Props) => (
  <Card style="gap-12">
    <Title>{title || '-'}</Title>
    <Tile style="gap-4">
      {subject ? <Text style="text-500">{subject}</Text> : null}
      <Text style="text-2">{text || '-'}</Text>
    </Tile>
    <View style="gap-4">
      {children}
      <Text style="text-12 text-2">{`提交时间：${time || '-'}`}</Text>
    </View>
  </Card>
)
