import { EXCAVATOR_MERCHANT, merchants, STORE_MERCHANT } from './merchants'

/** The companies behind a merchant: the one that it is named after, and a small one for services. */
export const merchantCompanies = [STORE_MERCHANT, EXCAVATOR_MERCHANT].flatMap((merchantId) => {
  const { name } = merchants.get(merchantId)
  const services = name.replace(/(设备|挖机|挖掘机)?租赁有限公司$/, '设备服务部')
  return [
    { merchantId, name, taxpayerKind: 1 as const },
    { merchantId, name: services, taxpayerKind: 2 as const },
  ]
})
