/*
 * Shows the number of the identity card held in the form value and a button that opens the
 * identity screen through `usePicking`. The screen is given the held card together with the
 * customer's name and the verified flag. Its answer is typed by the `change:identity` event
 * declared below.
 */
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Field } from '@/kit/Field'
import { IconAdd } from '@/kit/icons/IconAdd'
import type { FileRecord, Sparse } from '@/services/apis/types'
import { RemovableRow } from '../fields/RemovableRow'
import { usePicking } from '../fields/usePicking'
import type { Picking } from '../fields/usePicking'
import type { FormItemProps } from '../fields/FormItem'

export type IdentityCard = Sparse<{
  idCardNo: string
  customerName: string
  idCardAddress: string
  photos: Sparse<{ idCardFront: FileRecord[]; idCardBack: FileRecord[] }>
}>

/**
 * Merges into the app's own event map, so the payload of this event is checked as an
 * `IdentityCard`.
 */
declare module '@/services/appEvents' {
  interface AppEvents {
    'change:identity': IdentityCard
  }
}

type Props = FormItemProps<IdentityCard> & {
  customerName?: string | null
  /** The customer has proved his identity: name and number are fixed. */
  verified?: boolean
}

const picking: Picking<IdentityCard> = {
  route: '/customer/identity/form',
  event: 'change:identity',
  neverDisabled: true,
}

/** A customer's identity card, entered on a screen of its own. */
export function FormIDCard({ fieldProps, customerName, verified, ...props }: Props) {
  const { value, disabled, onChange } = props
  const open = usePicking(picking, props)
  const number = value?.idCardNo
  // The name passed in wins over the one kept with the card. It is also all that stays after
  // removal: number, address and photos go, the name remains.
  const name = customerName ?? value?.customerName
  return (
    <Field {...fieldProps}>
      <>
        {number ? (
          <RemovableRow
            text={number}
            disabled={disabled}
            onRemove={disabled ? undefined : () => onChange?.({ value: { customerName: name } })}
          />
        ) : null}
        <Button
          type="secondary"
          size="xl"
          IconLeft={IconAdd}
          style={css(number && 'mt-12')}
          onPress={() => open({ ...value, customerName: name, verified })}
        >
          {number ? '上传身份证照片' : '添加身份证信息'}
        </Button>
      </>
    </Field>
  )
}
