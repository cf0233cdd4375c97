import { useEffect, useEffectEvent, useState } from 'react'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { Footer } from '@/kit/Footer'
import { IconInfoCircle } from '@/kit/icons/IconInfoCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { downloadFile, indexIn, isPdf } from './files'
import type { ViewedFile } from './files'
import { FileSwiper } from './FileSwiper'
import { SwipeHint } from './SwipeHint'
import { ViewerPage } from './ViewerPage'

export type AttachmentViewerParams = {
  value: readonly (ViewedFile | null)[] | null
  index?: number
  downloadButtonText?: string
  downloadDisabled?: boolean
  /** Also called at once, with the first file's index. */
  onIndexChange?: (index: number) => void
}

/** A record's attachments, swiped from one to the next. */
export default function AttachmentViewerScreen({ route }: ScreenProps<'/attachment-viewer'>) {
  const {
    value,
    index: start,
    downloadButtonText = '下载',
    downloadDisabled = false,
    onIndexChange,
  } = route.params ?? {}
  const files = listOf(value)
  const [index, setIndex] = useState(indexIn(files, start))
  const file = files[index]
  const isPicture = file !== undefined && !isPdf(file)
  const tips = isPicture ? undefined : file?.pdfFile?.tips

  const tellIndex = useEffectEvent(() => onIndexChange?.(index))
  useEffect(() => tellIndex(), [index])

  return (
    <ViewerPage
      isPicture={isPicture}
      title={isPicture ? file.fileDesc : file?.fileName || '文件预览'}
      index={index}
      count={files.length}
      onDownload={downloadDisabled ? undefined : () => downloadFile(file)}
      footer={
        file && !isPicture && !downloadDisabled ? (
          <Footer>
            <Button size="xxl" onPress={() => downloadFile(file)}>
              {downloadButtonText}
            </Button>
          </Footer>
        ) : null
      }
    >
      {tips ? (
        <View style="row gap-8 ph-16 pv-10 bg-fill-2">
          <IconInfoCircle width={16} height={16} style="text-3 mt-1" />
          <Text style="flex-1 text-12 text-2">{tips}</Text>
        </View>
      ) : null}
      {file ? (
        <View style="flex-1">
          <FileSwiper files={files} index={index} onChange={setIndex} />
          {isPicture ? null : (
            <Badge type="reverse" shape="round" style="absolute top-16 right-16 ph-8">
              {`文件${index + 1}/${files.length}`}
            </Badge>
          )}
          <SwipeHint />
        </View>
      ) : (
        <Empty />
      )}
    </ViewerPage>
  )
}
