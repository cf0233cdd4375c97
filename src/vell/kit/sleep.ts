export { delay as sleep } from '@/services/request/delay'
