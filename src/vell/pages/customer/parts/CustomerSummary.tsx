import { useRef, useState } from 'react'
import { CallableName } from '@/components/business/customer/CallableName'
import { CustomerBadges } from '@/components/business/customer/CustomerBadges'
import { CustomerInitial } from '@/components/business/customer/CustomerInitial'
import { salesPersonLabels } from '@/components/business/customer/customerKinds'
import type { CustomerKind } from '@/components/business/customer/customerKinds'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconMedalFilled } from '@/kit/icons/IconMedalFilled'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { CustomerRecord, SignSubject } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { AuthorizationSheet } from './AuthorizationSheet'

type Props = { customer: CustomerRecord; kind: CustomerKind }

/** Who the customer is, for whom he signs and who looks after him. */
export function CustomerSummary({ customer, kind }: Props) {
  const { name, phone, salesBdName, platformSalesBdMaintain, keyCustomer, customerSignSubjectVO } = customer
  const isStandard = kind === 'standard'
  const subjects = listOf(customerSignSubjectVO?.enterpriseSubjectList)
  return (
    <Card style="row gap-12">
      <CustomerInitial name={name} />
      <View style="flex-1 gap-8">
        <CallableName name={name} phone={phone} />
        <CustomerBadges customer={customer} kind={kind} />
        {isStandard ? (
          <SubjectLinks subjects={subjects} />
        ) : (
          subjects.map((subject, index) => (
            <Text key={subject.id ?? index} style="text-14">
              {subject.name}
            </Text>
          ))
        )}
        <Text style="text-12 text-2">{`${salesPersonLabels[kind]}：${salesBdName ?? ''}`}</Text>
        {isStandard ? (
          <Text style="text-12 text-2">{`平台BD维护：${platformSalesBdMaintain ? '是' : '否'}`}</Text>
        ) : null}
      </View>
      {isStandard && keyCustomer === 1 ? (
        <View role="img" aria-label="重点客户">
          <IconMedalFilled width={24} height={24} style={css('text-warning')} />
        </View>
      ) : null}
    </Card>
  )
}

/** The companies for which he signs; a press tells for which sites. */
function SubjectLinks({ subjects }: { subjects: SignSubject[] }) {
  const sheet = useRef<ModalHandle>(null)
  const [chosen, setChosen] = useState<SignSubject>()
  const open = (subject: SignSubject) => {
    setChosen(subject)
    sheet.current?.show()
  }
  return (
    <>
      {subjects.map((subject, index) => (
        <Touchable
          key={subject.id ?? index}
          throttleTime={300}
          style="row items-center gap-4 min-height-40"
          onPress={() => open(subject)}
        >
          <Text style={css('text-14 text-primary', { flexShrink: 1 })}>{subject.name || '-'}</Text>
          <Chevron style="text-primary" />
        </Touchable>
      ))}
      <AuthorizationSheet ref={sheet} subject={chosen} onClose={() => sheet.current?.hide()} />
    </>
  )
}
