import { useState } from 'react'
import { PdfView } from '@/phone/pdf/PdfView'
import { Empty } from '@/kit/Empty'
import { Spinner } from '@/kit/Spinner'
import { View } from '@/kit/View'

/** A document, with what shows before it has come and when it cannot be read. */
export function PdfPage({ uri }: { uri?: string }) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')
  if (!uri || state === 'failed') {
    return (
      <View style="flex-1 justify-center">
        <Empty type="error">文件无法打开</Empty>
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
