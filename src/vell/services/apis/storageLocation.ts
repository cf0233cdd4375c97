import { request } from '@/services/request/endpoint'
import type { ExistingPlace, Id, SentStorageLocation, Sparse, StorageLocation, Trade } from './types'

type ExistingPlaces = Sparse<{ selfWarehouses: ExistingPlace[]; otherWarehouses: ExistingPlace[] }>

/** Temporary storage locations. */
export const storageLocation = {
  page: request<StorageLocation[], Trade & { merchantId: Id }>('/tolmere/v1/merchantapp/device/transfer/get-device-transfer-page-by-condition', 'post', { writes: false }),
  check: request<StorageLocation[], SentStorageLocation>('/tolmere/v1/merchantapp/device/transfer/check-temp-storage-exist-nearby-list', 'post'),
  add: request<boolean, SentStorageLocation>('/tolmere/v1/merchantapp/device/transfer/add-or-update-temp-storage', 'post'),
  acn: {
    existList: request<ExistingPlaces, { merchantId: Id; customerOrderId: Id }>('/tolmere/v1/merchantapp/lending/lending-basic-info/get-exist-warehouse-list', 'post', {
      writes: false,
    }),
  },
}
