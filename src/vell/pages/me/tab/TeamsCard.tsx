import { LabelAvatar } from '@/components/business/screen/LabelAvatar'
import { css, unit } from '@/kit/css'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { Team } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { TitledCard } from './TitledCard'

const shownMembers = 5

export const TeamsCard = ({ teams }: { teams: Team[] }) => (
  <TitledCard
    title="我的团队"
    note={`（共${teams.length}个）`}
    onMore={() => navigate('/me/teams', { teams })}
  >
    <ScrollArea horizontal style="mh--12" contentContainerStyle="gap-8 ph-12">
      {teams.map(({ teamId, teamName, ...team }, teamIndex) => (
        <Tile
          key={teamId ?? teamIndex}
          onPress={() => navigate('/me/teams', { teamId, initialRouteName: teamName, teams })}
          style="width-200 gap-8"
        >
          <Text numberOfLines={1} style="text-14">
            {teamName}
          </Text>
          <View style="row items-center">
            {listOf(team.memberList)
              .slice(0, shownMembers)
              .map(({ name, avatar, userId }, index) => (
                <LabelAvatar
                  key={userId ?? index}
                  label={name}
                  uri={avatar?.presignedUrl ?? avatar?.url}
                  size={unit(28)}
                  avatarStyle={css(index > 0 && 'ml--5')}
                />
              ))}
            <Text style="text-12 text-3 ml-8">{numberOf(team.teamMemberCount)}人</Text>
          </View>
        </Tile>
      ))}
    </ScrollArea>
  </TitledCard>
)
