import { request } from '@/services/request/endpoint'
import type { AppVersion, AreaNode, CityGroup, DictItem, InspectionTemplate, MatchedSpu, MerchantRule, PageResult, RecentContract, SellItemMapping, Sparse } from './types'

/** What many screens share: dictionaries, regions, versions, the map key, model mappings. */
export const common = {
  getUserByRole: request('/iam/v1/admin/role/get-users-by-role-code', 'get'),
  getDictList: request<DictItem[]>('/third-party/v1/api/dict/dict/list', 'post'),
  getDictTree: request<DictItem[]>('/third-party/v1/api/dict/dict/tree', 'post'),
  getDictByCode: request<DictItem[]>('/tolmere/v1/common/dirt/get-by-code', 'get'),
  getDictListNew: request<DictItem[]>('/third-party/v1/common/dict/get-dict-list', 'post'),
  getVersion: request<AppVersion>('/g-config-center/v1/app/config/app-version/get', 'get'),
  getNoticeBoardList: request('/server/v1/common/notice-board/list', 'get'),
  commonConfig: request('/h-tolmere/v1/common/config/get', 'get'),
  merchantRule: request<MerchantRule>('/tolmere/v1/common/config/get-merchant-rule', 'post'),
  lbs: {
    report: request('/tolmere/v1/web/common/location/report-location', 'post'),
  },
  latestLocation: request('/tolmere/v1/web/common/location/latest-location', 'get'),
  area: {
    tree: request<AreaNode[]>('/third-party/v1/common/area/tree', 'get'),
    cityFirstLetterList: request<CityGroup[]>('/third-party/v1/common/area/city-first-letter-list', 'get'),
  },
  template: request<InspectionTemplate>('/tolmere/v1/merchantapp/wms/check/get-device-template-by-scene', 'get'),
  deviceCheckRecord: request('/tolmere/v1/merchantapp/wms/check/get-check-device-record-info-by-id', 'get'),
  deviceContract: request<PageResult<RecentContract>>('/h-zarvex/v2/common/service-order/page-recent-service-contract', 'post'),
  fileSts: request('/third-party/v1/common/file/sts', 'post'),
  spu: {
    confirmedMapping: request<SellItemMapping[]>('/tolmere/v1/noticeticket/exit/device-service-mapping', 'post'),
    unconfirmedMapping: request<SellItemMapping[]>('/tolmere/v1/noticeticket/exit/order-device-service-mapping', 'post'),
    matchSPU: request<MatchedSpu>('/h-zarvex/v2/common/device-instance/match-spu-and-sku-info-by-device-instance-id', 'get'),
  },
  verityId: request('/tolmere/v1/common/verify/verify-id-no', 'get'),
  sendConfirmSms: request('/h-zarvex/v2/common/notice-ticket/send-confirm-sms-to-customer', 'post'),
  getAmapKey: request<Sparse<{ key: string }>>('/g-config-center/v1/app/map/getAmapKey', 'post'),
}
