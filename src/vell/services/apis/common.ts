import { request } from '@/services/request/endpoint'
import type {
  AppVersion,
  AreaNode,
  CityGroup,
  DictItem,
  Id,
  InspectionTemplate,
  MatchedSpu,
  MerchantRule,
  Nothing,
  Paged,
  PageResult,
  RecentContract,
  SellItemMapping,
  Sparse,
  Trade,
} from './types'

/** What many screens share: dictionaries, regions, versions, the map key, model mappings. */
export const common = {
  getUserByRole: request('/iam/v1/admin/role/get-users-by-role-code', 'get'),
  getDictList: request<DictItem[], { dictType: string }>('/third-party/v1/api/dict/dict/list', 'post', { writes: false }),
  getDictTree: request<DictItem[], { dictType: string }>('/third-party/v1/api/dict/dict/tree', 'post', { writes: false }),
  getDictByCode: request<DictItem[]>('/tolmere/v1/common/dirt/get-by-code', 'get'),
  getDictListNew: request<DictItem[], { dictType: string }>('/third-party/v1/common/dict/get-dict-list', 'post', { writes: false }),
  getVersion: request<AppVersion, { appChannel: string; identify: string; opSystem: string; channel: string }>('/g-config-center/v1/app/config/app-version/get', 'get'),
  getNoticeBoardList: request('/server/v1/common/notice-board/list', 'get'),
  commonConfig: request('/h-tolmere/v1/common/config/get', 'get'),
  merchantRule: request<MerchantRule, { orderId: Id }>('/tolmere/v1/common/config/get-merchant-rule', 'post', { writes: false }),
  lbs: {
    report: request<boolean, { locationInfos: object[]; terminalId: Id; terminalType: string }>('/tolmere/v1/web/common/location/report-location', 'post'),
  },
  latestLocation: request('/tolmere/v1/web/common/location/latest-location', 'get'),
  area: {
    tree: request<AreaNode[], Nothing>('/third-party/v1/common/area/tree', 'get'),
    cityFirstLetterList: request<CityGroup[], Nothing>('/third-party/v1/common/area/city-first-letter-list', 'get'),
  },
  template: request<InspectionTemplate, { deviceInstanceId: Id; customerSellItemId: Id; sceneCode: string }>(
    '/tolmere/v1/merchantapp/wms/check/get-device-template-by-scene',
    'get',
  ),
  deviceCheckRecord: request('/tolmere/v1/merchantapp/wms/check/get-check-device-record-info-by-id', 'get'),
  deviceContract: request<PageResult<RecentContract>, Paged<Trade & { deviceInstanceId: Id }>>('/h-zarvex/v2/common/service-order/page-recent-service-contract', 'post', {
    writes: false,
  }),
  fileSts: request('/third-party/v1/common/file/sts', 'post'),
  spu: {
    confirmedMapping: request<SellItemMapping[], { exitNoticeTicketIds: Id[]; enterNoticeTicketIds: Id[]; deviceInstanceIds: Id[] }>(
      '/tolmere/v1/noticeticket/exit/device-service-mapping',
      'post',
    ),
    unconfirmedMapping: request<SellItemMapping[], { deviceInstanceIds: Id[]; noticeTicketId: Id; customerSellItemIds: Id[] }>(
      '/tolmere/v1/noticeticket/exit/order-device-service-mapping',
      'post',
    ),
    matchSPU: request<MatchedSpu, { deviceInstanceId: Id }>('/h-zarvex/v2/common/device-instance/match-spu-and-sku-info-by-device-instance-id', 'get'),
  },
  verityId: request('/tolmere/v1/common/verify/verify-id-no', 'get'),
  sendConfirmSms: request<unknown, { noticeTicketId: Id; phoneNo: string }>('/h-zarvex/v2/common/notice-ticket/send-confirm-sms-to-customer', 'post'),
  getAmapKey: request<Sparse<{ key: string }>, { channel: number; url: string }>('/g-config-center/v1/app/map/getAmapKey', 'post', { writes: false }),
}
