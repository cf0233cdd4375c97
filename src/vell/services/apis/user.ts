import { request } from '@/services/request/endpoint'
import type {
  Amount,
  AuthorityItem,
  ClosureApplication,
  ClosureCheck,
  HomePointerCard,
  Id,
  LoginReply,
  Nothing,
  Owner,
  PermissionNode,
  SalesPerson,
  SmsRequest,
  UserExtra,
  UserInfo,
} from './types'

/** Login, rights, the user and the stores behind the user, closing the account. */
export const user = {
  loginByCode: request<LoginReply, { phone: string; captcha: string; channelType: string; identity: string }>('/h-velkor/v1/common/login-by-sms', 'post', { ignoreToken: true }),
  logout: request<boolean, Nothing>('/h-velkor/v1/common/logout', 'get'),
  getAuthorityList: request<AuthorityItem[], { identify: string }>('/tolmere/v1/merchantapp/auth/get-user-permission-list', 'get'),
  getUsePermissions: request<PermissionNode[], { identify: string }>('/tolmere/v1/merchantapp/auth/get-user-permission-tree-list', 'get'),
  getColoring: request<string, Nothing>('/config/v1/app/config/traffic/getColoring', 'get'),
  getUserInfo: request<UserInfo, Nothing>('/h-passport/v1/user/get-user-info', 'get'),
  getImageCode: request<string, { imageType: string; uuid: string }>('/third-party/v1/common/captcha/get-img-captcha', 'get', { ignoreToken: true }),
  getCaptchaCode: request<boolean, SmsRequest & { imageCaptchaDTO: { captcha: string; imageType: string; uuid: string } }>(
    '/third-party/v1/common/captcha/get-sms-captcha',
    'post',
    {
      ignoreToken: true,
    },
  ),
  getCaptchaCodeOnly: request<boolean, SmsRequest>('/third-party/v1/common/captcha/get-sms-captcha-only', 'post', { ignoreToken: true }),
  sendCaptchaCode: request<boolean, SmsRequest>('/third-party/v1/common/captcha/send-sms-captcha', 'post', { ignoreToken: true }),
  getHomeCard: request<HomePointerCard[], Nothing>('/h-tolmere/v1/merchantapp/home/pointers', 'get'),
  getTtsOnCheck: request<boolean, { channelEnum: string }>('/h-tolmere/v1/merchantapp/message/tts/switch-on-check', 'get'),
  ttsSwitch: request<boolean, { channelEnum: string; switchOn: boolean }>('/h-tolmere/v1/merchantapp/message/tts/switch', 'post'),
  getUserExtra: request<UserExtra, Nothing>('/tolmere/v1/merchantapp/home/get-stores-by-user-id', 'get'),
  getFilterBdList: request<SalesPerson[], Owner>('/tolmere/v1/merchantapp/user/get-filter-bd-list', 'get'),
  unregister: {
    applyDetail: request<ClosureApplication, Nothing>('/tolmere/v1/merchantapp/home/get-wait-handle-closure-apply-detail', 'get'),
    check: request<ClosureCheck, Nothing>('/tolmere/v1/merchantapp/home/check-can-closure-apply', 'get'),
    apply: request<unknown, Nothing>('/tolmere/v1/merchantapp/home/submit-closure-apply', 'post'),
    undo: request<Amount, { applyId: Id }>('/tolmere/v1/merchantapp/home/undo-closure-apply', 'post'),
  },
}
