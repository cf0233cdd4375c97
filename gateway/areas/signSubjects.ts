import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { customers } from '../seed/customers'
import { signSubjectsOf } from '../business/signSubjects'

on(Apis.customer.getCustomerSignSubject, (call) => signSubjectsOf(call.record(customers)))
