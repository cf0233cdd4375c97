import { useEffect, useState } from 'react'
import type { ReactNode } from 'react'

type Part<Props> = (props: Props) => ReactNode

const nothing = () => null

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
    const [isLost, setIsLost] = useState(false)
    useEffect(() => {
      if (Shown || isLost) return
      fetch().then(
        (part) => setShown(() => part),
        () => setIsLost(true),
      )
    }, [Shown, isLost])

    return Shown ? <Shown {...props} /> : <StandIn retry={isLost ? () => setIsLost(false) : undefined} />
  }
  return Object.assign(LazyPart, { fetch })
}
