import type { CustomerRecord } from '@/services/apis/types'
import { useCompletion } from './useCompletion'

/** Stops an action that needs the customer's identity card number, and offers to add it. */
export function useCustomer() {
  const askToComplete = useCompletion()

  return {
    customerValidate(customer: CustomerRecord | null | undefined, title: string) {
      if (customer?.idCardNo) return true
      askToComplete({ form: 'customer', record: customer, title, text: '请补充客户身份证号' })
      return false
    },
  }
}
