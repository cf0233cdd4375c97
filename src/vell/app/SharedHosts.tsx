import { lazy, Suspense } from 'react'
import type { ShareOptions } from '@/components/business/screen/ModalShare'
import { useEvent } from '@/kit/hooks/useEvent'
import { useStore } from '@/services/store'

const CodePushToast = lazy(() =>
  import('@/components/business/session/CodePushToast').then((file) => ({ default: file.CodePushToast })),
)

async function share(options: ShareOptions) {
  const { ModalShare } = await import('@/components/business/screen/ModalShare')
  ModalShare.show(options)
}

/** What may show over any screen, loaded when it first does. */
export function SharedHosts() {
  const { showCodePushProgress } = useStore().state
  // Web pages ask by this event; they stand below the share sheet.
  useEvent('show:share', (options) => share(options as ShareOptions))
  return showCodePushProgress ? (
    <Suspense fallback={null}>
      <CodePushToast />
    </Suspense>
  ) : null
}
