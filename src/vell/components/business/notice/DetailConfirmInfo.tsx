import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FileRecord, NoticeConfirmOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { AttachmentViewer } from '../viewers/AttachmentViewer'
import { confirmFiles, isPicture } from './confirmFiles'
import { noticeKinds } from './noticeKinds'
import type { NoticeKind } from './noticeKinds'

const COMPLETE = 90
const WITHOUT_SIGNATURE = 3

const Pictures = ({ files }: { files: FileRecord[] }) => (
  <View style="row wrap gap-16">
    {files.map((file, index) => (
      <Touchable
        key={index}
        aria-label={`查看图片${index + 1}`}
        onPress={() => AttachmentViewer.open({ value: files, index })}
      >
        <Image source={file} resizeMode="cover" style="width-96 height-96 rounded-4" />
      </Touchable>
    ))}
  </View>
)

function Answer({ kind, data }: { kind: NoticeKind; data: NoticeConfirmOrder }) {
  if (data.confirmType === WITHOUT_SIGNATURE) {
    const reasons = [data.confirmSubTypeDesc, data.remark].filter(Boolean).join(',')
    return (
      <Text style="text-14">
        无需签署<Text style="text-14 text-2">{`(${reasons})`}</Text>
      </Text>
    )
  }
  const files = listOf(data.confirmFileList)
  if (files.every(isPicture)) return <Pictures files={files} />
  return confirmFiles(kind, files).map(({ file, title }, index) => (
    <Button
      key={index}
      type="flat"
      style="self-start min-height-40"
      onPress={() => AttachmentViewer.open({ value: [{ ...file, fileName: file.fileName || title }] })}
    >
      {title}
    </Button>
  ))
}

/** How the customer has confirmed an entry or exit; nothing before he has. */
export function DetailConfirmInfo({ kind, data }: { kind: NoticeKind; data?: NoticeConfirmOrder | null }) {
  if (data?.status !== COMPLETE) return null
  return (
    <Card style="gap-12">
      <Title>{`${noticeKinds[kind].word}确认`}</Title>
      <Answer kind={kind} data={data} />
    </Card>
  )
}
