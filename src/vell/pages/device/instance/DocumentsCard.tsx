/*
 * Lists a machine's documents with a button for each, and a button for the whole archive where
 * `hasArchive` allows it. Presses go through `run`, which puts the download or opening under one
 * shared guard and a loading state. The work itself is done by `downloadAll` and `openDocument`.
 */
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { IconDownloadFilled } from '@/kit/icons/IconDownloadFilled'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { HeldId } from '@/services/apis/types'
import { underLoading } from '@/services/underLoading'
import { downloadAll, openDocument } from './documents'
import type { MachineDocument } from './documents'

type Props = { id: HeldId; documents: MachineDocument[]; hasArchive: boolean }

/** A machine's documents; a press opens one. */
export function DocumentsCard({ id, documents, hasArchive }: Props) {
  // The archive button and the document rows share this one guard, so they count as a single
  // flight and not as one per button.
  const guarded = useSingleFlight()
  // Handed to `openDocument`, which can thus ask about focus after its waiting and not just at the
  // press.
  const isStillFocused = useIsStillFocused()
  // The guard is outermost, so a press that it turns down does not reach `underLoading` either.
  const run = (action: () => Promise<unknown>) => void guarded(() => underLoading(action))
  // Must stay below the hooks: returning earlier would change their number between renders once
  // documents arrive.
  if (!documents.length) return null
  return (
    <Card>
      <View style="row items-center justify-between">
        <Title>附件下载</Title>
        {hasArchive ? (
          <Button
            type="flat"
            IconLeft={IconDownloadFilled}
            hitSlop={12}
            onPress={() => run(() => downloadAll(id))}
          >
            批量下载
          </Button>
        ) : null}
      </View>
      <View style="mt-8">
        {documents.map((document, index) => (
          <View key={index} style="row items-center gap-16 min-height-44">
            <Text numberOfLines={1} style="text-2 min-width-80">
              {document.caption}
            </Text>
            <Button
              type="flat"
              style="flex-1 justify-end min-height-44"
              onPress={() => run(() => openDocument(id, document, isStillFocused))}
            >
              {document.text}
            </Button>
          </View>
        ))}
      </View>
    </Card>
  )
}
