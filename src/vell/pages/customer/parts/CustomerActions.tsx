import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import type { FooterButton } from '@/components/business/screen/FooterButtonBar'
import { useAuth } from '@/components/business/session/useAuth'
import type { CustomerRecord } from '@/services/apis/types'
import type { ScreenNavigation } from '@/services/routes'

type Props = { customer: CustomerRecord; kind: CustomerKind; navigation: ScreenNavigation }
type Action = FooterButton & { authority: string }

/** What the user may do with a customer. */
export function CustomerActions({ customer, kind, navigation }: Props) {
  const { checkAuthority } = useAuth()
  const { id, name, salesBdId, customerSignSubjectVO } = customer

  const copy = () => {
    const { id: _id, phone, authStatus, ...others } = customer
    navigation.push('/customer/form', others)
  }
  const forAll: Action[] = [
    { title: '复制', authority: 'CUSTOMER_COPY', onPress: copy, waits: true },
    {
      title: '编辑',
      authority: 'CUSTOMER_EDIT',
      onPress: () => navigation.push('/customer/form', customer),
    },
  ]
  const actions: Action[] =
    kind === 'excavator'
      ? forAll
      : [
          {
            title: '转交',
            authority: 'CUSTOMER_HANDOVER',
            onPress: () => navigation.push('/me/teams/handover', { fromCustomerId: id, fromBdId: salesBdId }),
          },
          ...forAll,
          {
            title: '企业授权',
            authority: 'CLUE_ADD',
            onPress: () =>
              navigation.push('/enterprise-auth/list', {
                customer: { id, name },
                list: customerSignSubjectVO?.enterpriseSubjectList,
              }),
          },
          {
            title: '添加线索',
            authority: 'CLUE_ADD',
            onPress: () =>
              navigation.push('/clue/form', { defaultValue: { customerId: id, source: 'CUSTOMER' } }),
          },
        ]
  const buttons = actions.filter(({ authority }) => checkAuthority(authority))
  return (
    <FooterButtonBar
      defaultShowCount={4}
      buttonList={buttons.map((button, index) => ({
        ...button,
        type: index === buttons.length - 1 ? 'primary' : 'tertiary',
      }))}
    />
  )
}
