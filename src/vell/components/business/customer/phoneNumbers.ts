import type { FileRecord } from '@/services/apis/types'
import { Toast } from '@/services/overlays'

/** Has the server look for phone numbers in photos that customers will see. */
export const PHONE_INSPECTION = 'IMAGE_OCR_CHECK_PHONE'

/** The server has found a phone number in the photo. */
export const hasPhoneNumber = ({ result }: FileRecord) => result === 'MATCH_RULE'

export function warnOfPhoneNumbers(photos: readonly FileRecord[]) {
  if (photos.some(hasPhoneNumber)) {
    Toast.show('照片可能包含联系电话，存在信息安全风险，建议更换其他照片')
  }
}
