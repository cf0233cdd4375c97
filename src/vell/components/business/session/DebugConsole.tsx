import { useEffect, useState } from 'react'
import type { RefObject } from 'react'
import { LabelValues } from '@/kit/LabelValues'
import { ScrollArea } from '@/kit/ScrollArea'
import { debugRows, readDebugInfos } from '@/services/debugInfos'
import type { DebugInfos } from '@/services/debugInfos'

/** Who uses which version of what, for the eyes of developers. `dataRef` gets the same as a record. */
export function DebugConsole({ dataRef }: { dataRef?: RefObject<DebugInfos | null> }) {
  const [infos] = useState(readDebugInfos)
  useEffect(() => {
    if (dataRef) dataRef.current = infos
  }, [dataRef, infos])

  return (
    <ScrollArea contentContainerStyle="ph-16 pb-16 pt-24 gap-8">
      <LabelValues
        alignment="justify"
        labelStyle="text-16 text-500"
        valueStyle="text-14 ml-8"
        data={debugRows(infos)}
      />
    </ScrollArea>
  )
}
