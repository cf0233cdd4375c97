import { InfoCard } from '@/components/business/screen/InfoCard'
import { AttachmentViewer } from '@/components/business/viewers/AttachmentViewer'
import { savePictures } from '@/components/business/viewers/files'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { Image } from '@/kit/Image'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

const Photos = ({ photos }: { photos: FileRecord[] }) => (
  <View style="flex-1 gap-12">
    <View style="row gap-12">
      {photos.map((photo, index) => (
        <Touchable
          key={index}
          aria-label={`查看身份证照片${index + 1}`}
          disabled={!photo.url}
          throttleTime={300}
          style="flex-1 height-102 rounded-4 hidden bg-light-grey"
          onPress={() => AttachmentViewer.open({ value: photos, index, downloadDisabled: true })}
        >
          {photo.url ? <Image source={photo} resizeMode="cover" style={css('height-102')} /> : null}
        </Touchable>
      ))}
    </View>
    <Button
      type="flat"
      style="self-start"
      textStyle="text-14"
      hitSlop={12}
      onPress={() => savePictures(photos)}
    >
      下载身份证照片
    </Button>
  </View>
)

/** A customer's identity card, to be read. */
export default function IdentityDetail({ route }: ScreenProps<'/customer/identity/detail'>) {
  const { name, idCardNo, photos } = route.params ?? {}
  const files = listOf(photos)
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <InfoCard
          rows={[
            { label: '客户对接人姓名', value: name },
            { label: '身份证号码', value: idCardNo },
            { label: '身份证照片', value: files[0]?.url ? <Photos photos={files} /> : '' },
          ]}
        />
      </ScrollArea>
    </Page>
  )
}
