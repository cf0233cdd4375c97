import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Title } from '@/kit/Title'
import type { FileRecord } from '@/services/apis/types'
import { AttachmentViewer } from '../viewers/AttachmentViewer'
import { excavatorFiles } from './confirmFiles'
import type { NoticeKind } from './noticeKinds'

/** What the customer of an excavator merchant has signed; nothing before that. */
export function NoticeFiles({ kind, files }: { kind: NoticeKind; files?: (FileRecord | null)[] | null }) {
  const papers = excavatorFiles(kind, files)
  if (!papers.length) return null
  const value = papers.map(({ file }) => file)
  return (
    <Card style="gap-8">
      <Title>附件</Title>
      {papers.map(({ title }, index) => (
        <Button
          key={index}
          type="flat"
          style="self-start min-height-40"
          onPress={() => AttachmentViewer.open({ value, index })}
        >
          {title}
        </Button>
      ))}
    </Card>
  )
}
