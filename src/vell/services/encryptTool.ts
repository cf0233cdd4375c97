import { encryptRsa } from '@/phone/rsa'
import { envConfig } from './environments'

export const encryptTool = {
  /** Readable by the server of the environment in force only; false when the text cannot be encrypted. */
  encrypt(text: string) {
    try {
      return encryptRsa(text, envConfig.ENCRYPT_PUBLIC_KEY)
    } catch {
      return false
    }
  },
}
