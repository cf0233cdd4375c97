import { request } from '@/services/request/endpoint'
import type { Amount, AuthorityItem, ClosureApplication, ClosureCheck, HomePointerCard, LoginReply, PermissionNode, SalesPerson, UserExtra, UserInfo } from './types'

/** Login, rights, the user and the stores behind the user, closing the account. */
export const user = {
  loginByCode: request<LoginReply>('/h-velkor/v1/common/login-by-sms', 'post', { ignoreToken: true }),
  logout: request('/h-velkor/v1/common/logout', 'get'),
  getAuthorityList: request<AuthorityItem[]>('/tolmere/v1/merchantapp/auth/get-user-permission-list', 'get'),
  getUsePermissions: request<PermissionNode[]>('/tolmere/v1/merchantapp/auth/get-user-permission-tree-list', 'get'),
  getColoring: request<string>('/config/v1/app/config/traffic/getColoring', 'get'),
  getUserInfo: request<UserInfo>('/h-passport/v1/user/get-user-info', 'get'),
  getImageCode: request<string>('/third-party/v1/common/captcha/get-img-captcha', 'get', { ignoreToken: true }),
  getCaptchaCode: request('/third-party/v1/common/captcha/get-sms-captcha', 'post', { ignoreToken: true }),
  getCaptchaCodeOnly: request('/third-party/v1/common/captcha/get-sms-captcha-only', 'post', { ignoreToken: true }),
  sendCaptchaCode: request<boolean>('/third-party/v1/common/captcha/send-sms-captcha', 'post', { ignoreToken: true }),
  getHomeCard: request<HomePointerCard[]>('/h-tolmere/v1/merchantapp/home/pointers', 'get'),
  getTtsOnCheck: request<boolean>('/h-tolmere/v1/merchantapp/message/tts/switch-on-check', 'get'),
  ttsSwitch: request('/h-tolmere/v1/merchantapp/message/tts/switch', 'post'),
  getUserExtra: request<UserExtra>('/tolmere/v1/merchantapp/home/get-stores-by-user-id', 'get'),
  getFilterBdList: request<SalesPerson[]>('/tolmere/v1/merchantapp/user/get-filter-bd-list', 'get'),
  unregister: {
    applyDetail: request<ClosureApplication>('/tolmere/v1/merchantapp/home/get-wait-handle-closure-apply-detail', 'get'),
    check: request<ClosureCheck>('/tolmere/v1/merchantapp/home/check-can-closure-apply', 'get'),
    apply: request('/tolmere/v1/merchantapp/home/submit-closure-apply', 'post'),
    undo: request<Amount>('/tolmere/v1/merchantapp/home/undo-closure-apply', 'post'),
  },
}
