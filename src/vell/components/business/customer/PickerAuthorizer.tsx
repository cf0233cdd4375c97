/*
 * Lists the authorizers held in `value` and lets the user remove, edit or choose them anew. The
 * component has no state of its own: each change builds a new list and hands it to `report`, and
 * the rows follow once the owner passes that list back. Choosing and editing happen on other
 * screens, which get a callback through the route parameters. Signers are held back from editing,
 * and with `keepsSigner` from removal as well.
 */
import { Fragment } from 'react'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconAdd } from '@/kit/icons/IconAdd'
import { IconMinusCircle } from '@/kit/icons/IconMinusCircle'
import { RemoveButton } from '@/kit/RemoveButton'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Authorizer, Id } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { stringFormat } from '@/services/masking'
import { Toast } from '@/services/overlays'
import type { PickerProps } from '../fields/usePicking'

type Props = PickerProps<Authorizer[]> & {
  customerId?: Id | null
  title?: string
  /** Who signs the order is marked, and cannot be taken off it. */
  keepsSigner?: boolean
}

export function PickerAuthorizer({ customerId, title, keepsSigner = false, value, onChange }: Props) {
  const people = listOf(value)
  const report = (list: Authorizer[]) => onChange?.({ value: list })
  // `signatoryFlag` marks a signer in either mode, `contractSignerFlag` only together with
  // `keepsSigner`. The badge and the missing remove button further ask for `keepsSigner`
  // themselves, while `edit` relies on this test alone.
  const isSigner = ({ signatoryFlag, contractSignerFlag }: Authorizer) =>
    Boolean(signatoryFlag || (keepsSigner && contractSignerFlag))
  // Compares by reference, so `gone` must be an object out of `people`; a copy with the same id
  // would remove nobody.
  const without = (gone: Authorizer) => people.filter((person) => person !== gone)

  // The list screen gets the present people to start from, and what it hands to the callback
  // replaces the whole list.
  const chooseAgain = () =>
    navigate('/league-order/create/authorizer-list', { customerId, fromList: people, callback: report })

  const edit = (data: Authorizer) => {
    if (isSigner(data)) return Toast.show('该授权人为订单签署人，不允许调整。')
    const callback = (saved?: Authorizer | null) => {
      // An answer without a person means that this one is to be taken off the list.
      if (!saved) return report(without(data))
      const { authorizerName, authorizerIdNumber, authorizerPhone } = saved
      // Only these three fields are taken over from the detail screen. The rest of the held
      // person, such as the signer flags, stays as it was.
      const change = { authorizerName, authorizerIdNumber, authorizerPhone }
      // Matches by id, as `saved` need not be the same object as the one in the list. The order of
      // the people is kept.
      report(people.map((person) => (isSameId(person.id, saved.id) ? { ...person, ...change } : person)))
    }
    return navigate('/league-order/create/authorizer-detail', { customerId, data, callback })
  }

  return (
    <View>
      <View style="row items-center justify-between">
        {title ? <Title>{title}</Title> : null}
        <Button type="fourth" size="xs" IconLeft={IconAdd} onPress={chooseAgain}>
          更多授权人
        </Button>
      </View>
      {people.map((person, index) => (
        <Fragment key={person.id ?? index}>
          {index ? <Separator /> : null}
          <View style={css('row items-center pt-12', index < people.length - 1 && 'pb-12')}>
            {keepsSigner && isSigner(person) ? null : (
              <RemoveButton
                label={`移除${person.authorizerName ?? ''}`}
                Icon={IconMinusCircle}
                iconStyle="text-danger"
                hitSlop={10}
                style="mr-12"
                onPress={() => report(without(person))}
              />
            )}
            <Touchable style="flex-1 mr-12 gap-4" onPress={() => edit(person)}>
              <View style="row items-center gap-8">
                <Text style="text-16 text-500">{person.authorizerName}</Text>
                {keepsSigner && isSigner(person) ? (
                  <Badge color="orange" size="sm">
                    订单签署人
                  </Badge>
                ) : null}
              </View>
              <Text style="text-2">
                {`身份证：${stringFormat.idNumberEncrypt(person.authorizerIdNumber) || '-'}`}
              </Text>
              <Text style="text-2">{`手机号：${person.authorizerPhone || '-'}`}</Text>
            </Touchable>
            <Button
              type="flat"
              aria-label={`修改${person.authorizerName ?? ''}`}
              hitSlop={{ top: 20, bottom: 20, left: 30, right: 10 }}
              onPress={() => edit(person)}
            >
              <Chevron />
            </Button>
          </View>
        </Fragment>
      ))}
    </View>
  )
}
