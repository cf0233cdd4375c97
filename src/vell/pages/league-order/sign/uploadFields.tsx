/*
 * Builds the fields and starting values of the form for uploading a signed framework contract and
 * order contract. typeOf turns unknown route data into one of two known constants or undefined,
 * and both signedOrder and uploadFields take that result. The type then decides which papers are
 * shown and how many files are allowed, while isContractSigned decides whether the framework
 * contract is asked for at all. comesFirst links the two signing dates.
 */
import { Button } from '@/kit/Button'
import type { Checked, FormField } from '@/kit/form/types'
import type { FileRecord } from '@/services/apis/types'
import { ORDER_CONTRACTS_TYPE } from '@/services/constants'
import type { DocumentType } from '@/services/devices'
import { papersOf, signDate, templateHelp } from './signedPapers'

const { STANDARD, THIRD } = ORDER_CONTRACTS_TYPE

type TypeCode = (typeof STANDARD | typeof THIRD)['trueValue']

/**
 * The two template entries hold a file name to display, not a file; the files that the user
 * uploads go into contracts and orderContracts.
 */
export type SignedOrder = {
  orderContractsType: TypeCode
  orderContractsName?: string
  contractsTemplate: string
  contracts: FileRecord[]
  contractSignDate: string
  orderContractsTemplate: string
  orderContracts: FileRecord[]
  signDate: string
}

/** The type that the screen was opened for. It is unknown data, since links open this screen too. */
export const typeOf = (given: unknown) =>
  [STANDARD, THIRD].find(
    ({ trueValue }) => trueValue === (given as { trueValue?: unknown } | null)?.trueValue,
  )

/**
 * An unknown type starts as a standard order but has no label, which matches uploadFields showing
 * the selector instead of the name in that case.
 */
export const signedOrder = (type: ReturnType<typeof typeOf>): SignedOrder => ({
  orderContractsType: type?.trueValue ?? STANDARD.trueValue,
  orderContractsName: type?.label,
  contractsTemplate: '框架合同-待签约文件.pdf',
  contracts: [],
  contractSignDate: '',
  orderContractsTemplate: '订单合同-待签约文件.pdf',
  orderContracts: [],
  signDate: '',
})

/** The framework contract has to be signed before the order that belongs to it, or on the same day. */
export const comesFirst = ({ value, values }: Checked<string, SignedOrder>) =>
  !value || !values.signDate || value <= values.signDate || '合同签署日期不能晚于订单签署日期'

const documentTypes: DocumentType[] = ['pdf', 'doc', 'docx', 'xls', 'xlsx']
const documents = { type: 'uploader', fileTypes: documentTypes, required: true } as const

type Options = {
  /** Whether the framework contract is signed. */
  isContractSigned: boolean
  /**
   * Has to be the result of typeOf, because uploadFields compares it with THIRD by identity. A
   * copy with the same trueValue would count as standard.
   */
  type: ReturnType<typeof typeOf>
  openContract: () => unknown
  openOrder: () => unknown
}

/**
 * The visible text is the same for both papers, so the aria-label is what tells the buttons apart.
 */
const download = (what: string, open: () => unknown) => (
  <Button type="flat" aria-label={`下载${what}`} hitSlop={12} onPress={open}>
    下载
  </Button>
)

export function uploadFields({
  isContractSigned,
  type,
  openContract,
  openOrder,
}: Options): FormField<SignedOrder>[] {
  // Tests against THIRD rather than for STANDARD, so that an undefined type is handled as standard
  // too.
  const isStandard = type !== THIRD
  // A contract in the other party's own form may have more files.
  const mostFiles = isStandard ? 2 : 5
  // A known type is shown by its label as read-only text. Without one there is no label to show,
  // so a disabled selector displays the default held in orderContractsType. The user cannot change
  // the type either way.
  const typeField: FormField<SignedOrder> = type
    ? { name: 'orderContractsName', label: '合同类型', readOnly: true, required: true }
    : {
        name: 'orderContractsType',
        label: '合同类型',
        type: 'selector',
        appearance: 'button',
        columns: 2,
        options: [STANDARD, THIRD],
        disabled: true,
        valueKey: 'trueValue',
        required: true,
      }
  // These fields stay in the list for the other party's papers but are hidden there through
  // visible.
  const contractFields: FormField<SignedOrder>[] = [
    {
      name: 'contractsTemplate',
      label: '框架合同',
      readOnly: true,
      required: true,
      append: download('框架合同', openContract),
      helpText: templateHelp,
      visible: isStandard,
    },
    { ...documents, ...papersOf('合同', mostFiles), name: 'contracts', visible: isStandard },
    {
      ...signDate,
      name: 'contractSignDate',
      label: '合同签约日期',
      rules: [comesFirst],
      visible: isStandard,
    },
  ]
  // Once the framework contract is signed, its fields are left out entirely, along with the group
  // that separates them from the order's fields. The order's upload and signing date are asked for
  // in every case, its template only for standard orders.
  return [
    { type: 'group' },
    typeField,
    ...(isContractSigned ? [] : [...contractFields, { type: 'group' } as const]),
    {
      name: 'orderContractsTemplate',
      label: '订单合同',
      readOnly: true,
      required: true,
      append: download('订单合同', openOrder),
      helpText: templateHelp,
      visible: isStandard,
    },
    { ...documents, ...papersOf('订单', mostFiles), name: 'orderContracts' },
    { ...signDate, name: 'signDate', label: '订单签约日期' },
  ]
}
