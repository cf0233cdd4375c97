import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Tabs } from '@/kit/Tabs'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { MemberListTabView } from './MemberListTabView'

async function loadTeams() {
  const [counts, centre] = await Promise.all([Apis.me.team.stat(), Apis.me.center()])
  return listOf(centre?.teamInfos).map(({ teamId, teamName }) => ({
    name: String(teamId),
    title: teamName || '我的团队',
    append: listOf(counts).find(({ id }) => isSameId(id, teamId))?.count ?? 0,
    teamId,
  }))
}

/** Everybody in the user's teams. */
export default function MemberList({ route }: ScreenProps<'/me/teams'>) {
  const { teamId: wantedId, initialRouteName: wantedName } = route.params ?? {}
  const { data: teams, phase, runAsync } = useRequest(loadTeams, { manual: true })
  // The teams that are in sight stay when they can't be asked for anew.
  const load = () => void runAsync().catch(() => undefined)
  useFocus(load)

  return (
    <Page>
      <Header />
      <View style="flex-1">
        {teams?.length ? (
          <Tabs
            data={teams}
            initialRouteName={
              teams.find(({ teamId, title }) =>
                wantedId ? isSameId(teamId, wantedId) : title === wantedName,
              )?.name
            }
            renderPanel={({ item }) => <MemberListTabView teamId={item.teamId} />}
          />
        ) : (
          <EmptyStatus phase={teams || phase === 'failed' ? phase : 'loading'} retry={load} />
        )}
      </View>
    </Page>
  )
}
