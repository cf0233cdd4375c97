import { Apis } from '@/services/apis'
import { signSubjectsOf } from '../business/orders/signSubjects'
import { on } from '../endpoints'
import { customers } from '../records/customers'

on(Apis.customer.getCustomerSignSubject, (call) => signSubjectsOf(call.record(customers)))
