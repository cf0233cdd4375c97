import { Fragment } from 'react'
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { Authorizer, LeaseOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { stringFormat } from '@/services/masking'
import { PhoneLine } from '../screen/PhoneLine'

type PeopleProps = {
  people?: (Authorizer | null)[] | null
  /** Marks the person who signs. */
  badge: string
  isSigner: (person: Authorizer) => boolean
}

/** Who may act for the lessee. */
export function AuthorizedPeople({ people, badge, isSigner }: PeopleProps) {
  const named = listOf(people)
  if (!named.length) return <Text style="text-2">暂无授权人</Text>
  return named.map((person, index) => (
    <Fragment key={person.id ?? index}>
      {index ? <Separator /> : null}
      <View style="gap-4">
        <View style="row items-center gap-8">
          <Text style="text-16 text-500">{person.authorizerName || '-'}</Text>
          {isSigner(person) ? (
            <Badge color="orange" size="sm">
              {badge}
            </Badge>
          ) : null}
        </View>
        <Text style="text-14 text-2">
          {`身份证：${stringFormat.idNumberEncrypt(person.authorizerIdNumber) || '-'}`}
        </Text>
        <PhoneLine phone={person.authorizerPhone} />
      </View>
    </Fragment>
  ))
}

type Props = { detailData?: LeaseOrder | null; showLessor?: boolean }

/** Whom to call about an order, on both sides. */
export function DetailCardContacts({ detailData, showLessor = true }: Props) {
  const { authorizers, partyAContacts, partyAPhone } = detailData?.basic ?? {}
  return (
    <>
      <Card style="gap-12">
        <Title>承租方授权人</Title>
        <AuthorizedPeople
          people={authorizers}
          badge="订单签署人"
          isSigner={({ contractSignerFlag }) => contractSignerFlag === true}
        />
      </Card>
      {showLessor ? (
        <Card style="gap-12">
          <Title>出租方联系人</Title>
          <View style="gap-4">
            <Text style="text-16 text-500">{partyAContacts || '-'}</Text>
            <PhoneLine phone={partyAPhone} />
          </View>
        </Card>
      ) : null}
    </>
  )
}
