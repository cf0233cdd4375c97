import { request } from '@/services/request/endpoint'
import { on } from '../endpoints'
import { grantUpload, signedLink } from '../storage'

on(request<object>('/tolmere/v1/merchantapp/object-storage/sts', 'get'), (call) => ({
  ...grantUpload(call.text('fileExtensionName')),
  endPoint: call.address('/storage'),
}))

on(request<{ fileUrl: string }>('/tolmere/v1/merchantapp/object-storage/get-signed-file-info'), (call) => ({
  fileUrl: call.address(signedLink(call.need('objectKey'))),
}))

/** Nothing here reads pictures, so no picture breaks a rule. */
on(request<object>('/h-tolmere/v1/merchantapp/inspection/image-inspection'), (call) => ({
  objectKey: call.need('objectKey'),
  inspectionResults: call
    .texts('inspectionTypes')
    .map((inspectionType) => ({ inspectionType, result: 'NOT_MATCH_RULE' })),
}))
