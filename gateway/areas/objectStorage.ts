import { request } from '@/services/request/endpoint'
import { on } from '../endpoints'
import { grantUpload, lettersIn, signedLink } from '../platform/storage'

on(request<object>('/tolmere/v1/merchantapp/object-storage/sts', 'get'), (call) => ({
  ...grantUpload(call.text('fileExtensionName')),
  endPoint: call.address('/storage'),
}))

on(request<{ fileUrl: string }>('/tolmere/v1/merchantapp/object-storage/get-signed-file-info'), (call) => ({
  fileUrl: call.address(signedLink(call.need('objectKey'))),
}))

const phoneNumber = /(?<!\d)1[3-9]\d{9}(?!\d)/

on(request<object>('/h-tolmere/v1/merchantapp/inspection/image-inspection'), (call) => {
  const objectKey = call.need('objectKey')
  const result = phoneNumber.test(lettersIn(objectKey)) ? 'MATCH_RULE' : 'NOT_MATCH_RULE'
  return {
    objectKey,
    inspectionResults: call.texts('inspectionTypes').map((inspectionType) => ({ inspectionType, result })),
  }
})
