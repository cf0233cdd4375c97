import { useRef, useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import '@/components/business/fieldTypes/formItems'
import { Form } from '@/kit/form/Form'
import type { FormChange, FormHandle } from '@/kit/form/types'
import { Text } from '@/kit/Text'
import { eventEmitter } from '@/services/events'
import { getBackHeadNameWithId } from '@/services/getBackHeadNameWithId'
import { useStore } from '@/services/store'
import { filledFor } from './contract'
import type { SignContract } from './contract'
import { signFields } from './signFields'
import type { Signing } from './useSigning'

/** What the contract needs to know: who signs, and where the merchant's money goes. */
export function MerchantSignForm({ data: { enterprise, contract } }: { data: Signing }) {
  const { userInfo } = useStore().state
  const form = useRef<FormHandle<SignContract>>(null)
  const [fields] = useState(() => signFields(enterprise))
  /** Belongs to the account number: the one that stands there at first as well. */
  const bankOfAccount = useRef(contract.headBankName ?? '')

  const follow = ({ name, value, values }: FormChange<SignContract>) => {
    if (name === 'identityType') form.current?.setValues(filledFor(value, contract, userInfo.phone))
    if (name !== 'bankAccount') return
    const headBankName = getBackHeadNameWithId(String(value ?? '')) ?? ''
    // If the account number names no bank, a bank that the user has typed stays.
    if (!headBankName && values.headBankName !== bankOfAccount.current) return
    bankOfAccount.current = headBankName
    form.current?.setValues({ headBankName })
  }

  return (
    <Form<SignContract>
      ref={form}
      fields={fields}
      initialValues={contract}
      submitText="下一步"
      onValuesChange={follow}
      onSubmit={({ values }) => eventEmitter.emit('merchant:submit', values)}
    >
      <Text style="text-12 text-2 text-center mv-16">以上信息仅用于认证签约服务</Text>
    </Form>
  )
}
