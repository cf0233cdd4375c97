import { LabelAvatar } from '@/components/business/screen/LabelAvatar'
import { Badge } from '@/kit/Badge'
import { unit } from '@/kit/css'
import { Skeleton } from '@/kit/Skeleton'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { PersonalCentre } from '@/services/apis/types'
import { hidePhoneNumberDigits } from '@/services/masking'

type Props = { account?: PersonalCentre['accountInfo'] }

/** Who is logged in; grey bars until it is known. */
export function AccountRow({ account }: Props) {
  if (!account) {
    return (
      <View style="row items-center gap-12 mh-12 min-height-74">
        <Skeleton style="width-60 height-60 rounded-30 bg-white" />
        <View style="flex-1 gap-12">
          <Skeleton style="width-40% height-18 bg-white" />
          <Skeleton style="width-70% bg-white" />
        </View>
      </View>
    )
  }
  return (
    <View style="row items-center gap-12 mh-12 min-height-74">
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
}
