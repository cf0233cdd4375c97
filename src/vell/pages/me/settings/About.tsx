import { useEffect, useState } from 'react'
import { getDeviceInfo } from '@/phone/deviceInfo'
import { hotUpdate } from '@/phone/hotUpdate'
import { isIOS } from '@/phone/platform'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { IconLogoCircle } from '@/kit/icons/IconLogoCircle'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { app } from '@/services/app'
import { deployment } from '@/services/deployment'
import type { ScreenProps } from '@/services/routes'

/** The running update package's label. One that failed to install is cleared away. */
async function loadPatch() {
  const update = await hotUpdate.current()
  if (update?.failedInstall) await hotUpdate.clearUpdates()
  return update?.label ?? ''
}

export default function About({ navigation }: ScreenProps) {
  const [version, setVersion] = useState('')
  const [patch, setPatch] = useState('')
  useEffect(() => {
    getDeviceInfo().then(
      ({ appVersion }) => setVersion(appVersion),
      () => undefined,
    )
    loadPatch().then(setPatch, () => undefined)
  }, [])

  const openFilings = () =>
    navigation.navigate('/webview', {
      nativeTitle: 'ICP/IP地址/域名信息备案管理系统',
      uri: deployment.ICP_SITE_URL,
    })

  return (
    <Page>
      <Header />
      <View style="flex-1 items-center pt-64">
        <IconLogoCircle width={80} height={80} />
        <Text style="text-20 text-500 mt-16 mb-12">{app.displayName}</Text>
        <Text style="text-14 text-2">{`${isIOS ? 'iOS' : 'Android'} ${version}`}</Text>
        <Text style="text-14 text-2">{`JS ${app.version}`}</Text>
        {patch ? <Text style="text-14 text-2">{`Patch ${patch}`}</Text> : null}
      </View>
      <Footer style="items-center bg-transparent border-top-0 gap-4 mb-16">
        <Text style="text-12 text-3">{deployment.ALGORITHM_FILING}</Text>
        <Button type="flat" textStyle="text-12" hitSlop={8} onPress={openFilings}>
          {`ICP备案号：${deployment.ICP_FILING}`}
        </Button>
      </Footer>
    </Page>
  )
}
