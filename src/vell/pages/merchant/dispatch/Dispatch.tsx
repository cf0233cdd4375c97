import { useEffect, useEffectEvent } from 'react'
import { openActionLink } from '@/components/business/session/actionRouter'
import type { ScreenProps } from '@/services/routes'
import { share } from './share'

/** Does one thing for whoever names this route, and is gone: nothing of it is seen. */
export default function Dispatch({ navigation, route }: ScreenProps<'/merchant/dispatch'>) {
  const run = useEffectEvent(() => {
    const params = route.params ?? {}
    if (params.action === 'link') openActionLink(navigation, params.link)
    else if (params.action !== 'share' && __DEV__) console.log(`未知的 action 类型: ${String(params.action)}`)
    navigation.goBack()
    // Its sheet belongs to the screen beneath, which is in sight again.
    if (params.action === 'share') void share(params)
  })
  useEffect(() => run(), [])
  return null
}
