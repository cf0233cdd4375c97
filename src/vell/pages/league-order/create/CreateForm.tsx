import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { PickerAuthorizer } from '@/components/business/customer/PickerAuthorizer'
import { Card } from '@/kit/Card'
import { schemaPhone } from '@/kit/form/phoneFields'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { FieldDescriptor, SchemaFormHandle } from '@/kit/form/types'
import type { Authorizer, LeaseOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

export type Contact = { contactPersonName: string; contactPersonPhone: string }

export type CreateFormHandle = {
  /** Rejects without a message when a field fails, which then shows why. */
  getFormData(): Promise<Contact & { authorizerList: Authorizer[] }>
  /** Fills in what is still empty: what the user has typed stays. */
  setFormData(contact: Contact): void
}

type Props = {
  ref?: Ref<CreateFormHandle>
  detailData?: LeaseOrder | null
  /** The people of an order that exists; without them the form starts with those in `detailData`. */
  orderDetailAuthorizers?: Authorizer[] | null
}

const fields: FieldDescriptor<Contact>[] = [
  { type: 'group', name: 'contact', title: '出租方联系人' },
  { name: 'contactPersonName', label: '联系人', layout: 'horizontal', required: true, multiline: false },
  { ...schemaPhone, name: 'contactPersonPhone', label: '联系电话', required: true, layout: 'horizontal' },
]

const empty: Contact = { contactPersonName: '', contactPersonPhone: '' }

/** Who acts for the two parties of an order. */
export function CreateForm({ ref, detailData, orderDetailAuthorizers }: Props) {
  const form = useRef<SchemaFormHandle<Contact>>(null)
  // What the user has chosen stays, whatever is loaded after it.
  const [chosen, setChosen] = useState<Authorizer[]>()
  const people = chosen ?? listOf(orderDetailAuthorizers ?? detailData?.subject?.authorizerList)

  useImperativeHandle(ref, () => ({
    async getFormData() {
      const [contact] = await form.current!.validateFields()
      return { ...contact, authorizerList: people }
    },
    setFormData({ contactPersonName, contactPersonPhone }) {
      const [typed] = form.current!.getFieldsValue()
      form.current!.setFieldsValue({
        contactPersonName: typed.contactPersonName || contactPersonName,
        contactPersonPhone: typed.contactPersonPhone || contactPersonPhone,
      })
    },
  }))

  return (
    <>
      {detailData ? (
        <Card>
          <PickerAuthorizer
            title="承租方授权人"
            keepsSigner
            customerId={detailData.customerId}
            value={people}
            onChange={({ value }) => setChosen(listOf(value))}
          />
        </Card>
      ) : null}
      <SchemaForm<Contact> ref={form} fields={fields} initialValues={empty} />
    </>
  )
}
