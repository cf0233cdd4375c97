import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconAdd } from '@/kit/icons/IconAdd'
import { IconForbidden } from '@/kit/icons/IconForbidden'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { EnterpriseRecord } from '@/services/apis/types'
import { usePicking } from './usePicking'
import type { PickerProps, Picking } from './usePicking'

/** A company fresh from the remote register has no id yet. */
const identityOf = ({ id, unifiedSocialCreditCode, creditNo, name }: EnterpriseRecord) =>
  String(id ?? unifiedSocialCreditCode ?? creditNo ?? name)

const picking: Picking<EnterpriseRecord[], EnterpriseRecord> = {
  route: '/enterprise/picker',
  event: 'change:enterprise',
  neverDisabled: true,
  take(answer, value) {
    const held = value ?? []
    const isKnown = held.some((enterprise) => identityOf(enterprise) === identityOf(answer))
    return isKnown ? undefined : { value: [...held, answer] }
  },
}

/** A customer's companies. */
export function PickerEnterprise(props: PickerProps<EnterpriseRecord[]>) {
  const { value, onChange } = props
  const open = usePicking(picking, props)
  const enterprises = value ?? []
  return (
    <View style="gap-12">
      {enterprises.map(({ id, name }, index) => (
        <View key={id ?? index} style="row items-center">
          <Text style="flex-1 text-16">{name}</Text>
          <Button
            type="flat"
            aria-label={`移除${name ?? ''}`}
            hitSlop={{ top: 12, bottom: 12, left: 50, right: 12 }}
            onPress={() => onChange?.({ value: enterprises.filter((other) => other.name !== name) })}
          >
            <IconForbidden width={20} height={20} style={css('text-3')} />
          </Button>
        </View>
      ))}
      <Button type="secondary" IconLeft={IconAdd} onPress={open}>
        添加所属企业
      </Button>
    </View>
  )
}
