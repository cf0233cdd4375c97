import { POLICY } from '@/services/constants/policy'

/** What the web page screen needs to show a legal document. */
export const documents = {
  用户协议: { nativeTitle: '用户协议', uri: POLICY.userProtocol },
  隐私政策: { nativeTitle: '隐私政策', uri: POLICY.privacyPolicy },
} as const

export type Document = keyof typeof documents
