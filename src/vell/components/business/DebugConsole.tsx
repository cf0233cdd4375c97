import { useEffect, useState } from 'react'
import type { RefObject } from 'react'
import { ScrollArea } from '@/kit/ScrollArea'
import type { AuthorityItem, UserInfo } from '@/services/apis/types'
import { app } from '@/services/app'
import { context } from '@/services/context'
import { envConfig } from '@/services/environments'
import { listOf } from '@/services/listOf'
import { LabelValues } from './LabelValues'

type User = { userInfo: UserInfo; authorityList: AuthorityItem[] }
export type DebugData = User & { appVersion: string; env: string }

/** Who uses which version of what, for the eyes of developers. `dataRef` gets the same as a record. */
export function DebugConsole({ dataRef }: { dataRef?: RefObject<DebugData | null> }) {
  const [{ userInfo, authorityList }, setUser] = useState<User>({ userInfo: {}, authorityList: [] })
  const env = envConfig.currentEnv

  useEffect(() => {
    void context().then(({ store }) =>
      setUser({ userInfo: store.state.userInfo, authorityList: listOf(store.state.authorityList) }),
    )
  }, [])
  useEffect(() => {
    if (dataRef) dataRef.current = { appVersion: app.version, env, userInfo, authorityList }
  }, [dataRef, env, userInfo, authorityList])

  return (
    <ScrollArea contentContainerStyle="ph-16 pb-16 pt-24 gap-8">
      <LabelValues
        alignment="justify"
        labelStyle="text-16 text-500"
        valueStyle="text-14 ml-8"
        data={[
          { label: '应用版本', value: app.version },
          { label: '当前环境', value: env },
          { label: '用户ID', value: userInfo.id },
          { label: '用户身份', value: userInfo.identity },
          { label: '用户手机号', value: userInfo.phone },
          ...authorityList.map(({ permissionCode }, index) => ({
            label: index ? '' : '用户权限列表',
            value: permissionCode,
          })),
        ]}
      />
    </ScrollArea>
  )
}
