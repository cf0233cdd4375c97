/*
 * Shows a customer's companies as removable rows, with a button that opens the company picker. The
 * settings for that are exported, so that other fields can add companies by the same rule. An
 * answer is appended to the held list unless a company of the same identity is in it already.
 */
import { Button } from '@/kit/Button'
import { IconAdd } from '@/kit/icons/IconAdd'
import { IconForbidden } from '@/kit/icons/IconForbidden'
import { keysOf } from '@/kit/shared/keysOf'
import { View } from '@/kit/View'
import type { EnterpriseRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { RemovableRow } from '../fields/RemovableRow'
import { usePicking } from '../fields/usePicking'
import type { PickerProps, Picking } from '../fields/usePicking'

/** A company fresh from the remote register has no id yet. */
const identityOf = ({ id, unifiedSocialCreditCode, creditNo, name }: EnterpriseRecord) =>
  String(id ?? unifiedSocialCreditCode ?? creditNo ?? name)

export const enterprisePicking: Picking<EnterpriseRecord[], EnterpriseRecord> = {
  route: '/enterprise/picker',
  event: 'change:enterprise',
  neverDisabled: true,
  // Gives undefined for a company already held. With ids 5 and 6 held, an answer with id 6 changes
  // nothing, while one with id 7 goes to the end of a new list.
  take(answer, value) {
    const held = listOf(value)
    const isKnown = held.some((enterprise) => identityOf(enterprise) === identityOf(answer))
    return isKnown ? undefined : { value: [...held, answer] }
  },
}

/** A customer's companies. */
export function PickerEnterprise(props: PickerProps<EnterpriseRecord[]>) {
  const { value, onChange } = props
  const open = usePicking(enterprisePicking, props)
  const enterprises = listOf(value)
  // Made from the whole list at once and read by index below, so both must keep the same order.
  const keys = keysOf(enterprises.map(identityOf))
  return (
    <View style="gap-12">
      {enterprises.map(({ name }, index) => (
        <RemovableRow
          key={keys[index]}
          text={name}
          Icon={IconForbidden}
          onRemove={() => onChange?.({ value: enterprises.filter((other) => other.name !== name) })}
        />
      ))}
      <Button type="secondary" IconLeft={IconAdd} onPress={open}>
        添加所属企业
      </Button>
    </View>
  )
}
