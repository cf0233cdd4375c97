import type { ReactNode } from 'react'
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { LabelValueList } from '@/kit/LabelValueList'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { stringFormat } from '@/services/masking'
import { isSignedByLegalPerson, placeOfBank } from './contract'
import type { SignContract } from './contract'

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card>
    <Title role="heading">{title}</Title>
    <Separator style="mv-12" />
    <View style="gap-12">{children}</View>
  </Card>
)

type PersonProps = {
  name?: string | null
  role: string
  idNumber?: string | null | false
  phone?: string | null
}

const Person = ({ name, role, idNumber, phone }: PersonProps) => (
  <>
    <View style="row items-center gap-8">
      <Text style="text-16 text-500">{name || '-'}</Text>
      <Badge size="sm" color="purple">
        {role}
      </Badge>
    </View>
    <LabelValueList
      data={[idNumber !== false && { label: '身份证号', value: idNumber }, { label: '手机号', value: phone }]}
    />
  </>
)

/** What will stand in the contract, to be read once more. */
export function MerchantSignInfo({ contract }: { contract: SignContract }) {
  const isByLegalPerson = isSignedByLegalPerson(contract)
  return (
    <>
      <Part title="法人信息">
        <Person
          name={contract.legalPersonName}
          role="法人"
          idNumber={isByLegalPerson && contract.legalPersonIdNumber}
          phone={contract.legalPersonPhone}
        />
      </Part>
      {isByLegalPerson ? null : (
        <Part title="经营人信息">
          <Person
            name={contract.identityName}
            role="经营人"
            idNumber={contract.identityCardId}
            phone={contract.identityPhone}
          />
        </Part>
      )}
      <Part title="收款信息">
        <Text style="text-16 text-500 text-din">{stringFormat.bankAccount(contract.bankAccount)}</Text>
        <Text style="text-14">{contract.bankName}</Text>
        <Text style="text-14 text-2">{placeOfBank(contract)}</Text>
      </Part>
    </>
  )
}
