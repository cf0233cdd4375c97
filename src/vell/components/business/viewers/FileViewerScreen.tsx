import { useEffect, useState } from 'react'
import { Button } from '@/kit/Button'
import type { ButtonType } from '@/kit/buttonTypes'
import { css } from '@/kit/css'
import { Empty } from '@/kit/Empty'
import { Footer } from '@/kit/Footer'
import { IconShare } from '@/kit/icons/IconShare'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { ModalShare } from '../screen/ModalShare'
import type { ShareOptions } from '../screen/ModalShare'
import { FilePage } from './FilePage'
import { downloadFile, indexIn, isPdf } from './files'
import type { ViewedFile } from './files'
import { FileSwiper } from './FileSwiper'
import { ViewerPage } from './ViewerPage'

export type FileViewerParams = {
  value: readonly (ViewedFile | null)[] | null
  index?: number
  /** Over documents; an empty one shows the file's own description. */
  title?: string
  downloadButtonText?: string
  downloadDisabled?: boolean
  extraDownloads?: readonly (ViewedFile & { children?: string; buttonType?: ButtonType })[]
  onIndexChange?: (index: number) => void
  shareable?: boolean
  /** Overrides what the share sheet shares by default. */
  shareConfig?: Partial<ShareOptions>
  /** Tracking keys. */
  events?: { display?: string; download?: string; share?: string }
}

const track = (key?: string) => key && omega.onEvent(key)

/** Documents and pictures: pictures alone are swiped, among documents buttons lead on. */
export default function FileViewerScreen({ route }: ScreenProps<'/file-viewer'>) {
  const {
    value,
    index: start,
    title = '文件预览',
    downloadButtonText = '下载',
    downloadDisabled = false,
    extraDownloads,
    onIndexChange,
    shareable = false,
    shareConfig,
    events,
  } = route.params ?? {}
  const files = listOf(value)
  const [index, setIndex] = useState(indexIn(files, start))
  const file = files[index]
  const isPicture = file !== undefined && !isPdf(file)
  const hasDocuments = files.some(isPdf)

  const displayEvent = events?.display
  useEffect(() => void track(displayEvent), [displayEvent])

  const download = (wanted = file) => {
    track(events?.download)
    return downloadFile(wanted)
  }
  const share = () => {
    if (!shareConfig) return
    track(events?.share)
    ModalShare.show({ ...ModalShare.shareCommonParams, ...shareConfig })
  }
  const swipe = (next: number) => {
    setIndex(next)
    onIndexChange?.(next)
  }

  const hasMany = files.length > 1
  const step = (label: string, next: number) =>
    hasMany ? (
      <Button
        size="xxl"
        style="ph-4"
        type="secondary"
        throttleTime={0}
        disabled={!files[next]}
        onPress={() => setIndex(next)}
      >
        {label}
      </Button>
    ) : null
  const buttons =
    hasDocuments && (hasMany || !downloadDisabled) ? (
      <Footer style={css('row gap-8', isPicture && 'bg-black border-top-0')}>
        {step('上一个', index - 1)}
        {listOf(extraDownloads).map(({ children, buttonType = 'tertiary', ...extra }, number) => (
          <Button key={number} size="xxl" style="ph-4" type={buttonType} onPress={() => download(extra)}>
            {children}
          </Button>
        ))}
        {downloadDisabled || isPicture ? null : (
          <Button size="xxl" style="ph-4" onPress={() => download()}>
            {downloadButtonText}
          </Button>
        )}
        {step('下一个', index + 1)}
      </Footer>
    ) : null

  return (
    <ViewerPage
      isPicture={isPicture}
      title={(!isPicture && title) || file?.fileDesc}
      index={index}
      count={files.length}
      onDownload={downloadDisabled ? undefined : () => download()}
      footer={buttons}
      Right={
        shareable ? (
          <Button type="flat" aria-label="分享" style="width-44 height-44" onPress={share}>
            <IconShare width={24} height={24} />
          </Button>
        ) : null
      }
    >
      {!file ? (
        <Empty />
      ) : hasDocuments ? (
        <FilePage key={index} file={file} index={index} />
      ) : (
        <FileSwiper files={files} index={index} onChange={swipe} />
      )}
    </ViewerPage>
  )
}
