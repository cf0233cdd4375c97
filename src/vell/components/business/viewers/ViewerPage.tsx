import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { IconDownload } from '@/kit/icons/IconDownload'
import { IconRotate } from '@/kit/icons/IconRotate'
import { Page } from '@/kit/Page'
import type { SlotContent } from '@/kit/Slot'
import { useInsets } from '@/kit/hooks/useInsets'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { eventEmitter } from '@/services/events'

type Props = {
  /** Pictures stand on black, with their tools below. */
  isPicture: boolean
  title?: string | null
  index: number
  count: number
  Right?: SlotContent
  /** Left out, a picture has no download icon. */
  onDownload?: () => unknown
  /** Under the file, above the picture's tools. */
  footer?: ReactNode
  children: ReactNode
}

/** The frame of both viewers; it changes with the kind of the file on show. */
export function ViewerPage({ isPicture, title, index, count, Right, onDownload, footer, children }: Props) {
  return (
    <Page style={isPicture && 'bg-black'}>
      {isPicture ? (
        <Header
          dark
          title={title}
          style="bg-black"
          Right={<Text style="text-16 text-white text-din">{`${index + 1} / ${count}`}</Text>}
        />
      ) : (
        <Header title={title} Right={Right} />
      )}
      <View style="flex-1">{children}</View>
      {footer}
      {isPicture ? <PictureTools index={index} onDownload={onDownload} /> : null}
    </Page>
  )
}

function PictureTools({ index, onDownload }: Pick<Props, 'index' | 'onDownload'>) {
  const { bottom } = useInsets()
  const icon = { width: 24, height: 24, style: css('text-white') }
  return (
    <View style={css('row items-center justify-between ph-4 bg-black', { paddingBottom: bottom })}>
      <View>
        {onDownload ? (
          <Button type="flat" aria-label="下载" style="width-48 height-48" onPress={onDownload}>
            <IconDownload {...icon} />
          </Button>
        ) : null}
      </View>
      <Button
        type="flat"
        aria-label="旋转"
        throttleTime={0}
        style="width-48 height-48"
        onPress={() => eventEmitter.emit('to-roatt-event', { index })}
      >
        <IconRotate {...icon} />
      </Button>
    </View>
  )
}
