import { deployment } from './deployment'

/** Fixed texts of the platform that only some screens link to. */
export const staticPages = {
  rechargeAgreement: `${deployment.STATIC_URL}recharge-agreement.html`,
  unregisterAgreement: `${deployment.STATIC_URL}unregister-agreement.html`,
  leadRefundRules: `${deployment.STATIC_URL}lead-refund-rules.html`,
  cardRules: `${deployment.STATIC_URL}card-rules.html`,
} as const
