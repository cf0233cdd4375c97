// Fields that pick one record on a screen of its own.
import { css } from '@/kit/css'
import { IconAddress } from '@/kit/icons/IconAddress'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Apis } from '@/services/apis'
import type {
  CollectionObject,
  CustomerRecord,
  Id,
  ProjectRecord,
  SalesPerson,
  Sparse,
} from '@/services/apis/types'
import { DetailsBox } from '../fields/DetailsBox'
import { routePicker } from '../fields/routePicker'
import type { RoutePickerKind } from '../fields/routePicker'

/** One customer, kept by id. */
export const oneCustomer: RoutePickerKind<Id, CustomerRecord, CustomerRecord> = {
  route: '/customer/picker',
  event: 'pick:customer',
  // The id is what the form keeps, so an answer without one gives no value at all. Otherwise the
  // name goes along as label and the full record as data.
  take: (customer) =>
    customer.id ? { value: customer.id, label: customer.name, data: customer } : undefined,
  load: Apis.customer.get,
  savedEvent: 'refresh:customer',
  text: ({ name }) => name,
}

export const PickerOneCustomer = routePicker<Id, CustomerRecord, CustomerRecord>({
  ...oneCustomer,
  // The same route also serves the choice of several customers, which passes the held ones as
  // `defaultValue`. For one customer it starts empty.
  params: () => ({ defaultValue: {} }),
  // The warning under the rows needs both the flag and a text; either alone shows nothing.
  Details: ({ record: { phone, idCardNo, dishonestFlag, dishonestToast } }) => (
    <DetailsBox
      rows={[
        { label: '联系方式', value: phone },
        { label: '身份证', value: idCardNo },
      ]}
    >
      {dishonestFlag && dishonestToast ? <Text style="text-12 text-warning">{dishonestToast}</Text> : null}
    </DetailsBox>
  ),
})

/** One project, kept by id. */
export const oneProject: RoutePickerKind<Id, ProjectRecord, ProjectRecord> = {
  route: '/project/picker',
  event: 'pick:project',
  // As with a customer, an answer without an id is no choice, and the record travels along as
  // data.
  take: (project) =>
    project.id ? { value: project.id, label: project.projectName, data: project } : undefined,
  load: Apis.project.getProject,
  savedEvent: 'change:project',
  text: ({ projectName }) => projectName,
}

export const PickerProject = routePicker<Id, ProjectRecord, ProjectRecord>({
  ...oneProject,
  // A project without a full address gets no tile, rather than an icon beside an empty line.
  Details: ({ record: { areaAddress } }) =>
    areaAddress?.fullAddress ? (
      <Tile style="row mt-8">
        <IconAddress width={16} height={16} style={css('text-3 mt-2 mr-4')} />
        <Text style="flex-1 text-14 text-2">{areaAddress.fullAddress}</Text>
      </Tile>
    ) : null,
})

/**
 * The value is the person's record and not an id, so nothing needs loading: text and details read
 * the value itself.
 */
export const PickerBusinessDeveloper = routePicker<SalesPerson>({
  route: '/business-developer/picker',
  event: 'pick:businessDeveloper',
  neverDisabled: true,
  text: ({ name }) => name,
  Details: ({ record: { id, phone } }) =>
    id ? <DetailsBox rows={[{ label: '联系方式', value: phone }]} /> : null,
})

export const PickerDebtor = routePicker<
  CollectionObject,
  { value?: CollectionObject | null },
  CollectionObject,
  { customerId?: Id | null }
>({
  route: '/debtor/picker',
  reuses: true,
  event: 'change:debtor-picker',
  neverDisabled: true,
  // Hands the present debtor to the screen, or an empty record if there is none.
  params: (target) => ({ defaultValue: target ?? {} }),
  // The event already carries its answer in the form `{ value }`, so it passes through unchanged.
  // By its type that value may be null.
  take: (answer) => answer,
  text: ({ name }) => name,
  // `jobOther` goes first whenever it is filled; `jobDesc` shows only in its absence.
  Details: ({ record: { phone, jobOther, jobDesc }, onPress }) => (
    <DetailsBox
      onPress={onPress}
      rows={[
        { label: '手机号：', value: phone },
        { label: '职位：', value: jobOther || jobDesc },
      ]}
    />
  ),
})

type RelatedContract = Sparse<{ serviceOrderId: Id; projectName: string; contractId: Id }>
/**
 * What the event carries. Project and contract are nested here, while the kept `RelatedContract`
 * is flat; `take` below turns one into the other.
 */
type ContractRow = Sparse<{
  serviceOrderId: Id
  contractInfo: Sparse<{ projectName: string; contractId: Id; workConditions: unknown }>
}>

declare module '@/services/appEvents' {
  interface AppEvents {
    'pick:relate-contract': ContractRow
  }
}

export const PickerRelateContact = routePicker<
  RelatedContract,
  ContractRow,
  RelatedContract,
  { deviceInstanceId?: Id | null }
>({
  route: '/repair/picker-relate-contract',
  event: 'pick:relate-contract',
  // An answer with order 7 and contract 3 of project A is kept as 7, A and 3 side by side. The
  // work conditions are not part of the value: they go along as data, under the name
  // `operatingConditions`. Without `contractInfo` only the order id is filled.
  take: ({ serviceOrderId, contractInfo }) => ({
    value: { serviceOrderId, projectName: contractInfo?.projectName, contractId: contractInfo?.contractId },
    label: contractInfo?.projectName,
    data: { operatingConditions: contractInfo?.workConditions },
  }),
  // The project name is kept within the value, so the field has its text without loading the
  // contract.
  text: ({ projectName }) => projectName,
})
