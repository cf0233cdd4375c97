import { Banner } from '@/kit/Banner'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { useFocus } from '@/kit/hooks/useFocus'
import { IconHomeRanking } from '@/kit/icons/IconHomeRanking'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { StoreCityRank } from '@/services/apis/types'
import { push } from '@/services/context'
import { momentOf } from '@/services/dates'
import { useStore } from '@/services/store'
import { plant } from '../../cards/plant'
import { HomeTipsBanner } from './HomeTipsBanner'
import { CheckInTile, ShareTile } from './RankingTiles'

const LOCKED = 1

function updateText({ updateTime }: StoreCityRank) {
  const time = momentOf(typeof updateTime === 'string' || typeof updateTime === 'number' ? updateTime : null)
  return time.isValid() ? `${time.format('MM-DD HH:mm')}更新` : ''
}

/** How the store stands in its city, and what brings it forward. */
export function HomeRankingCard() {
  const { merchant, userExtra } = useStore().state
  const ranking = merchant?.storeCityRank ?? {}
  useFocus(() => plant('new_home_ranking_header_sw', 'view'))
  const open = () => {
    plant('new_home_ranking_header_ck', 'click-static')
    return push('/single-webview', { uri: '/v2/pages/merchant/rank' })
  }
  return (
    <Card style="gap-12 overflow-hidden">
      <Touchable throttleTime={300} style="gap-4" onPress={open}>
        <View style="row items-center gap-8">
          <IconHomeRanking width={20} height={20} style={css('text-warning')} />
          <Text role="heading" style="flex-1 text-16 text-500">
            {`${ranking.cityName ?? ''}商户排名`}
          </Text>
          <Text style="text-12 text-2">查看详情</Text>
          <Chevron />
        </View>
        <View style="row items-end gap-4">
          {Number(ranking.rank) ? (
            <>
              <Text style="text-32 line-height-36 text-600 text-din text-primary">{ranking.rank}</Text>
              <Text style="flex-1 text-14 text-2 text-din">{`/${ranking.allCount ?? '-'}`}</Text>
              <Text style="text-12 text-3">{updateText(ranking)}</Text>
            </>
          ) : (
            <Text style="text-20 text-3">暂无</Text>
          )}
        </View>
      </Touchable>
      <HomeTipsBanner />
      <View style="row gap-8">
        <ShareTile />
        <CheckInTile />
      </View>
      {userExtra?.enableStatus === LOCKED ? (
        <Banner type="warning" noIcon style="mh--12 mb--12">
          您的店铺被锁定，无法获得曝光，如有疑问咨询客服
        </Banner>
      ) : null}
    </Card>
  )
}
