import { lazy, Suspense } from 'react'
import type { ShareOptions } from '@/components/business/ModalShare'
import { useEvent } from '@/kit/hooks/useEvent'
import { useStore } from '@/services/store'

const CodePushToast = lazy(() =>
  import('@/components/business/CodePushToast').then((file) => ({ default: file.CodePushToast })),
)

/** What may show over any screen, loaded when it first does. */
export function SharedHosts() {
  const { showCodePushProgress } = useStore().state
  // Web pages ask by this event; they stand below the share sheet.
  useEvent<ShareOptions>('show:share', async (options) => {
    const { ModalShare } = await import('@/components/business/ModalShare')
    ModalShare.show(options)
  })
  return showCodePushProgress ? (
    <Suspense fallback={null}>
      <CodePushToast />
    </Suspense>
  ) : null
}
