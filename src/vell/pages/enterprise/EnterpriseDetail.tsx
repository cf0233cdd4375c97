import { InfoCard } from '@/components/business/screen/InfoCard'
import { addressOf, savePictures } from '@/components/business/viewers/files'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { Image } from '@/kit/Image'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { FileRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import type { ScreenProps } from '@/services/routes'

function Licence({ photo }: { photo: FileRecord }) {
  if (!addressOf(photo)) return <Text>-</Text>
  return (
    <View style="flex-1 gap-12">
      <Button
        type="flat"
        aria-label="查看营业执照"
        style="width-100% height-200 rounded-8 overflow-hidden"
        onPress={() => push('/attachment-viewer', { value: [photo], downloadDisabled: true })}
      >
        <Image source={photo} resizeMode="cover" containerStyle="width-100%" style="height-200" />
      </Button>
      <Button type="flat" style="self-start" hitSlop={12} onPress={() => savePictures([photo])}>
        下载营业执照
      </Button>
    </View>
  )
}

/** A customer's company with its business licence. */
export default function EnterpriseDetail({ route }: ScreenProps<'/enterprise/detail'>) {
  const { name, code, photo } = route.params ?? {}
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1">
        <InfoCard
          rows={[
            { label: '所属企业', value: name },
            { label: '统一社会信用代码', value: code },
            { label: '营业执照', value: <Licence photo={photo ?? {}} /> },
          ]}
        />
      </ScrollArea>
    </Page>
  )
}
