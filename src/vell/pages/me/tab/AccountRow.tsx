import { LabelAvatar } from '@/components/business/screen/LabelAvatar'
import { Badge } from '@/kit/Badge'
import { unit } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { PersonalCentre } from '@/services/apis/types'
import { hidePhoneNumberDigits } from '../hidePhoneNumberDigits'

export const AccountRow = ({ account }: { account: NonNullable<PersonalCentre['accountInfo']> }) => (
  <View style="row items-center gap-12 ph-4 pb-8">
    <LabelAvatar
      label={account.realName}
      uri={account.avatar?.presignedUrl ?? account.avatar?.url}
      size={unit(60)}
      labelStyle="text-22 text-500"
    />
    <View style="flex-1 gap-2">
      <Text numberOfLines={1} style="text-18 text-500">
        {account.realName}
      </Text>
      {account.enterpriseName ? (
        <Text numberOfLines={1} style="text-14 text-2">
          {account.enterpriseName}
        </Text>
      ) : null}
      <View style="row items-center gap-8">
        <Text style="text-14 text-2 text-din">{hidePhoneNumberDigits(account.mobile ?? '')}</Text>
        <Badge color="green" size="xs">
          已实名
        </Badge>
      </View>
    </View>
  </View>
)
