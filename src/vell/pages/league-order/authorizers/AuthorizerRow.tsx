import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useFreshness } from '@/kit/hooks/useFreshness'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconCircle } from '@/kit/icons/IconCircle'
import { IconEdit } from '@/kit/icons/IconEdit'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { stringFormat } from '@/services/masking'
import type { AuthorizerKind, Choosable } from './choice'

type Props = Choosable & { kind: AuthorizerKind; onChoose: () => void; onEdit: () => void }

const badges: Record<AuthorizerKind, string> = { standard: '订单签署人', excavator: '签约人' }

/** One person of a customer: only whose name and number belong together can be chosen. */
export function AuthorizerRow({ kind, person, isChosen, isLocked, onChoose, onEdit }: Props) {
  const { authorizerName, authorizerIdNumber, authorizerPhone, signatoryFlag } = person
  const { freshness } = useFreshness()
  const isVerified = person.checkFlag === true
  const isFixed = isVerified && signatoryFlag === true
  // A person who cannot be chosen is grey, but can still be edited.
  const isDimmed = kind === 'standard' && !isVerified
  const grey = isDimmed ? 'text-3' : 'text-2'
  const Mark = isChosen ? IconCheckCircleFilled : IconCircle
  return (
    <View style="row items-center">
      {kind === 'excavator' && isVerified ? (
        <View style="width-44" />
      ) : (
        <Button
          type="flat"
          aria-label={`修改${authorizerName ?? ''}`}
          disabled={isFixed || freshness !== 'fresh'}
          style="width-44 height-44"
          onPress={onEdit}
        >
          <IconEdit width={20} height={20} style={css(isFixed ? 'text-3' : 'text-primary')} />
        </Button>
      )}
      <Touchable
        role={isVerified ? 'checkbox' : undefined}
        aria-checked={isVerified ? isChosen : undefined}
        disabled={!isVerified || isLocked}
        style="flex-1 row items-center pv-12 pr-12 gap-12"
        onPress={onChoose}
      >
        <View style="flex-1 gap-4">
          <View style="row items-center gap-8">
            <Text style={css('text-16 text-500', isDimmed && 'text-3')}>{authorizerName || '-'}</Text>
            {signatoryFlag ? (
              <Badge color="orange" size="sm">
                {badges[kind]}
              </Badge>
            ) : null}
          </View>
          <Text style={grey}>{`身份证：${stringFormat.idNumberEncrypt(authorizerIdNumber) || '-'}`}</Text>
          <Text style={grey}>{`手机号：${authorizerPhone || '-'}`}</Text>
          {isVerified ? null : <Text style="text-12 text-warning">待补充正确姓名、身份证号</Text>}
        </View>
        {isVerified ? (
          <Mark
            width={24}
            height={24}
            style={css(isChosen ? 'text-primary' : 'text-3', isChosen && isLocked && 'opacity-0.4')}
          />
        ) : null}
      </Touchable>
    </View>
  )
}
