import { useState } from 'react'
import { PdfView } from '@/phone/pdf/PdfView'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { Spinner } from '@/kit/Spinner'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

/** A document, with what shows before it has come and when it cannot be read. */
export function PdfPage({ uri }: { uri?: string }) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')
  if (!uri || state === 'failed') {
    return (
      <View style="flex-1 justify-center">
        <Empty type="error">
          <Text style="text-2">文件无法打开</Text>
          {uri ? (
            <Button size="md" type="secondary" style="mt-16" onPress={() => setState('loading')}>
              重新加载
            </Button>
          ) : null}
        </Empty>
      </View>
    )
  }
  return (
    <View style="flex-1">
      <PdfView
        uri={uri}
        style={{ flex: 1 }}
        onLoad={() => setState('shown')}
        onError={() => setState('failed')}
      />
      {state === 'loading' ? (
        <View pointerEvents="none" style="absolute top-0 bottom-0 left-0 right-0 items-center justify-center">
          <Spinner width={24} height={24} />
        </View>
      ) : null}
    </View>
  )
}
