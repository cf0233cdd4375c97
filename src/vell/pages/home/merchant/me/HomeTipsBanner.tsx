import { Chevron } from '@/kit/Chevron'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { navigate, push } from '@/services/context'
import { useStore } from '@/services/store'
import { merchantStore } from '@/services/stores/merchantStore'
import { plant } from '../../cards/plant'
import { tipsOf } from './tipsOf'

/** The next step towards being promoted by the platform. */
export function HomeTipsBanner() {
  const { merchant } = useStore().state
  const { text, buttonText, leadsTo } = tipsOf(merchant ?? {}, merchantStore.rankLimit)
  const open = () => {
    plant('new_home_ranking_header_banner_ck', 'click-static', { text, buttonText })
    if (leadsTo === 'rank') return push('/single-webview', { uri: '/v2/pages/merchant/rank' })
    return navigate('/merchant/manage/form', { field: 'storePics' })
  }
  return (
    <Touchable
      throttleTime={300}
      style="row items-center gap-8 bg-tag-warning rounded-6 ph-12 min-height-40"
      onPress={open}
    >
      <Text numberOfLines={2} style="flex-1 text-13 text-warning">
        {text}
      </Text>
      <Text style="flex-none text-13 text-500 text-warning">{buttonText}</Text>
      <Chevron style="text-warning" />
    </Touchable>
  )
}
