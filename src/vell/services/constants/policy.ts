import { deployment } from '@/services/deployment'

/** The legal pages. */
export const POLICY = {
  privacyPolicy: `${deployment.STATIC_URL}privacy-policy.html`,
  userProtocol: `${deployment.STATIC_URL}user-protocol.html`,
} as const
