import { List } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { MemberItem } from './MemberItem'

/** A line between two members, which starts below the name, not below the picture. */
const NameLine = () => (
  <View style="bg-white">
    <Separator style="ml-72" />
  </View>
)

export function MemberListTabView({ teamId }: { teamId: HeldId }) {
  return (
    <List
      query={{ storeId: teamId }}
      onRequest={pagesOf(Apis.me.team.list)}
      reloadOn={['refresh:after-handover-customer']}
      keyExtractor={({ userId }, index) => String(userId ?? index)}
      ItemSeparatorComponent={NameLine}
      renderItem={({ item }) => <MemberItem member={item} />}
    />
  )
}
