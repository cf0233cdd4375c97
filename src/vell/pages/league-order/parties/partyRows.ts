import type { Authorizer, LeaseOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { stringFormat } from '@/services/masking'

export type PartyRow = {
  label: string
  value?: string | null
  /** Dialled by a press on the row. */
  phone?: string | null
}

type Text = string | null | undefined

const person = (label: string, name: Text, phone: Text): PartyRow => ({
  label,
  value: [name, phone].filter(Boolean).join(' '),
  phone,
})

const identity = (label: string, number: Text): PartyRow => ({
  label,
  value: stringFormat.idNumberEncrypt(number),
})

const present = (rows: (PartyRow | false)[]) => rows.filter((row) => row !== false)

/** What identifies a party. The members `known...` come from the party's own record. */
type Registration = { nature: Text; code: Text; legalPerson: Text; knownCode: Text; knownLegalPerson: Text }

/** What identifies a party. Before the order is created (`forBusiness`) that comes from the party's own record. */
const registration = (party: Registration, forBusiness: boolean) => {
  const isCompany = party.nature === 'ENTERPRISE'
  return [
    !forBusiness && (isCompany ? { label: '信用代码', value: party.code } : identity('身份证', party.code)),
    forBusiness && Boolean(party.knownCode) && { label: '信用代码', value: party.knownCode },
    isCompany && { label: '法人代表', value: party.legalPerson },
    Boolean(party.knownLegalPerson) && { label: '法人代表', value: party.knownLegalPerson },
  ]
}

const authorizerRows = (people: Authorizer[] | null | undefined) =>
  listOf(people).flatMap(({ authorizerName, authorizerPhone, authorizerIdNumber }, index) => [
    person(`现场授权人 ${index + 1}`, authorizerName, authorizerPhone),
    identity(`授权人 ${index + 1} 身份证`, authorizerIdNumber),
  ])

export function lesseeRows({ basic, subject }: LeaseOrder, forBusiness: boolean) {
  const known = subject?.lessee
  return present([
    ...registration(
      {
        nature: basic?.partyBNature,
        code: basic?.partyBUnifiedSocialCreditCode,
        legalPerson: basic?.partyBLegalPerson,
        knownCode: known?.unifiedSocialCreditCode,
        knownLegalPerson: known?.legalPerson,
      },
      forBusiness,
    ),
    { label: '通讯地址', value: basic?.partyBAddress || known?.contactAddress },
    person(
      '合同签署人',
      basic?.partyBSignerName || known?.contractSignerName,
      basic?.partyBSignerPhone || known?.contractSignerPhone,
    ),
    identity('签署人身份证', basic?.partyBSignerIdNumber || known?.contractSignerIdNumber),
    ...authorizerRows(basic?.authorizers),
  ])
}

export function lessorRows({ basic, subject }: LeaseOrder, forBusiness: boolean) {
  const known = subject?.lessor
  return present([
    ...registration(
      {
        nature: basic?.partyANature,
        code: basic?.partyAUnifiedSocialCreditCode,
        legalPerson: basic?.partyALegalPerson,
        knownCode: known?.unifiedSocialCreditCode,
        knownLegalPerson: known?.legalPerson,
      },
      forBusiness,
    ),
    { label: '通讯地址', value: basic?.partyAAddress || known?.contactAddress },
    person(
      '联系人',
      basic?.partyAContacts || known?.contactPersonName,
      basic?.partyAPhone || known?.contactPersonPhone,
    ),
  ])
}

/** The person who signs first where the enterprise takes the order over later. */
export function personalSignerRows({ stageSigning }: LeaseOrder) {
  const { personalSignerName: name, personalSignerPhone: phone } = stageSigning ?? {}
  return [
    identity('身份证', stageSigning?.personalSignerIdNumber),
    { label: '通讯地址', value: stageSigning?.personalSignerAddress },
    { label: '手机号', value: phone, phone },
    person('现场授权人', name, phone),
    identity('授权人身份证', stageSigning?.personalSignerIdNumber),
  ]
}
