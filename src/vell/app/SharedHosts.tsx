import type { ShareOptions } from '@/components/business/screen/ModalShare'
import { useEvent } from '@/kit/hooks/useEvent'
import { lazyPart } from '@/kit/lazyPart'
import { showFailure } from '@/services/overlays'
import { useStore } from '@/services/store'

const CodePushToast = lazyPart(
  async () => (await import('@/components/business/session/CodePushToast')).CodePushToast,
)

async function share(options: ShareOptions) {
  const { ModalShare } = await import('@/components/business/screen/ModalShare')
  ModalShare.show(options)
}

/** What may show over any screen, loaded when it first does. */
export function SharedHosts() {
  const { showCodePushProgress } = useStore().state
  // The bridge of the web pages must not import the app's own parts: it opens the share sheet by this event.
  useEvent('show:share', (options) => void share(options as ShareOptions).catch(showFailure))
  return showCodePushProgress ? <CodePushToast /> : null
}
