import { useEffect, useState } from 'react'
import type { ReactNode } from 'react'
import { OUTDATED } from '@/phone/noConnection'
import { restartApp } from '@/phone/shell'
import { ask } from '@/services/overlays'

type Part<Props> = (props: Props) => ReactNode

const nothing = () => null

/** The part may stand in a form, which would be lost with the page. */
async function offerNewPage() {
  if (await ask({ text: OUTDATED, confirmText: '重新加载' })) await restartApp()
}

/**
 * A part whose file comes when it is first shown. React's own `lazy` would hold its screen back for 300 ms, and end the
 * app when the file gets lost on a weak network. Until the file is there `StandIn` shows; when it got lost, with a
 * `retry` that asks for it again. What was fetched before shows at once.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<Part<Props>>,
  StandIn: Part<{ retry?: () => void }> = nothing,
): Part<Props> & { fetch: () => Promise<Part<Props>> } {
  let loaded: Part<Props> | undefined
  const fetch = async () => (loaded = await load())
  function LazyPart(props: Props) {
    const [Shown, setShown] = useState(() => loaded)
    const [loss, setLoss] = useState<Error>()
    useEffect(() => {
      if (Shown || loss) return
      fetch().then((part) => setShown(() => part), setLoss)
    }, [Shown, loss])

    const retry = () => (loss?.message === OUTDATED ? void offerNewPage() : setLoss(undefined))
    return Shown ? <Shown {...props} /> : <StandIn retry={loss && retry} />
  }
  return Object.assign(LazyPart, { fetch })
}
