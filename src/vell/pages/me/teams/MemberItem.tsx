import { LabelAvatar } from '@/components/business/screen/LabelAvatar'
import { useAuth } from '@/components/business/session/useAuth'
import { styleVariables, unit } from '@/kit/css'
import { Button } from '@/kit/Button'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { TeamMember } from '@/services/apis/types'
import { push } from '@/services/context'
import { useStore } from '@/services/store'
import { canHandOver } from './canHandOver'

export function MemberItem({ member }: { member: TeamMember }) {
  const { checkAuthority } = useAuth()
  const { userExtra } = useStore().state
  const { userId, name, avatar } = member
  return (
    <View style="row items-center gap-12 bg-white ph-12 pv-10">
      <LabelAvatar
        label={name}
        color={styleVariables.colorSecondary}
        uri={avatar?.presignedUrl ?? avatar?.url}
        size={unit(48)}
        labelStyle="text-18"
      />
      <Text numberOfLines={1} style="flex-1 text-16">
        {name}
      </Text>
      {checkAuthority('TEAM_HANDOVER_CUSTOMER') && canHandOver(userExtra, member) ? (
        <Button
          type="flat"
          aria-label={`转交${name ?? ''}的客户`}
          hitSlop={12}
          onPress={() => push('/me/teams/handover', { fromBdId: userId })}
        >
          转交
        </Button>
      ) : null}
    </View>
  )
}
