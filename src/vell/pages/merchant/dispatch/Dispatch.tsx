import { useEffect, useEffectEvent } from 'react'
import { openActionLink } from '@/components/business/session/actionRouter'
import { isCover } from '@/services/openTarget'
import type { ScreenProps } from '@/services/routes'
import { share } from './share'

/** A route without a screen of its own: it opens a link or shares something, and closes at once. */
export default function Dispatch({ navigation, route }: ScreenProps<'/merchant/dispatch'>) {
  const run = useEffectEvent(() => {
    const params = route.params ?? {}
    if (params.action === 'link') {
      openActionLink(navigation, params.link, isCover(params) ? 'cover' : 'navigate')
    } else if (params.action !== 'share' && __DEV__)
      console.log(`未知的 action 类型: ${String(params.action)}`)
    navigation.goBack()
    // The share sheet opens over the screen beneath, so this route has to be closed first.
    if (params.action === 'share') void share(params)
  })
  useEffect(() => run(), [])
  return null
}
