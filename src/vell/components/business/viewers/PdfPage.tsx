import { PdfView } from '@/phone/pdf/PdfView'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { Spinner } from '@/kit/Spinner'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { useOpenedFile } from './useOpenedFile'
import type { Opened } from './useOpenedFile'

/** A document, with what shows before it has come and when it cannot be read. */
export function PdfPage(opened: Opened) {
  const { address, state, retry, onLoad, onError } = useOpenedFile(opened)
  if (state === 'failed') {
    return (
      <View style="flex-1 justify-center">
        <Empty type="error">
          <Text style="text-2">文件无法打开</Text>
          {retry ? (
            <Button size="md" type="secondary" style="mt-16" onPress={retry}>
              重新加载
            </Button>
          ) : null}
        </Empty>
      </View>
    )
  }
  return (
    <View style="flex-1">
      {address && state !== 'asking' ? (
        <PdfView uri={address} style={{ flex: 1 }} onLoad={onLoad} onError={onError} />
      ) : null}
      {state === 'shown' ? null : (
        <View pointerEvents="none" style="absolute top-0 bottom-0 left-0 right-0 items-center justify-center">
          <Spinner width={24} height={24} />
        </View>
      )}
    </View>
  )
}
