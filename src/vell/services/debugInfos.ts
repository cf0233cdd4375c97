import type { AuthorityItem, UserInfo } from './apis/types'
import { app } from './app'
import { envConfig } from './environments'
import { listOf } from './listOf'
import { store } from './store'

export type DebugInfos = {
  appVersion: string
  env: string
  userInfo: UserInfo
  authorityList: AuthorityItem[]
}

/** Who uses which version of what, for the eyes of developers. */
export const readDebugInfos = (): DebugInfos => ({
  appVersion: app.version,
  env: envConfig.currentEnv,
  userInfo: store.state.userInfo,
  authorityList: listOf(store.state.authorityList),
})

export const debugRows = ({ appVersion, env, userInfo, authorityList }: DebugInfos) => [
  { label: '应用版本', value: appVersion },
  { label: '当前环境', value: env },
  { label: '用户ID', value: userInfo.id },
  { label: '用户身份', value: userInfo.identity },
  { label: '用户手机号', value: userInfo.phone },
  ...authorityList.map(({ permissionCode }, index) => ({
    label: index ? '' : '用户权限列表',
    value: permissionCode,
  })),
]
