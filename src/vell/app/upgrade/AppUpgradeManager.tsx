import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { IconCheckBox } from '@/kit/icons/IconCheckBox'
import { IconCheckBoxFilled } from '@/kit/icons/IconCheckBoxFilled'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { appUpgrade, noProgress } from '@/services/appUpgrade'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { storage } from '@/services/storage'
import { useHeldBackKey } from '../useHeldBackKey'
import { UpgradePicture } from '../pictures/UpgradePicture'
import { DownloadLayer } from './DownloadLayer'
import { installStoreVersion } from './storeVersion'

const AUTO_INSTALL_KEY = 'NEXT_LAUNCH_AUTO_INSTALL_CACHE_KEY'

function useAutoInstall() {
  const [isOn, setIsOn] = useState(true)
  useEffect(() => {
    const show = (stored: unknown) => stored != null && setIsOn(Boolean(stored))
    storage.getItem(AUTO_INSTALL_KEY).then(show, () => undefined)
  }, [])
  const toggle = () => {
    setIsOn(!isOn)
    storage.setItem(AUTO_INSTALL_KEY, !isOn)
  }
  return [isOn, toggle] as const
}

/** Offers a newer version. Only its buttons lead out; a package that can't be installed lets the user go. */
export default function AppUpgradeManager({ navigation, route }: ScreenProps<'/app-upgrade-manager'>) {
  const offer = route.params ?? {}
  const { isHotUpdate, version, title, upgradeDesc, confirmBtnText, cancelBtnText } = offer
  const isOptional = offer.upgradeStrategy === 'OPTIONAL'
  const [installsLater, toggleInstallsLater] = useAutoInstall()
  const [download, setDownload] = useState(noProgress)
  const [hasFailed, setHasFailed] = useState(false)
  const isBusy = useRef(false)

  useHeldBackKey()
  const noteShown = useEffectEvent(() =>
    omega.onEvent(isOptional ? 'rizad_versionupdate_sw' : 'rizad_versionforceupdate_sw'),
  )
  useEffect(() => noteShown(), [])
  useEvent('change:hot-update-progress', (progress) => {
    setDownload(progress)
    if (progress.begin) return
    setHasFailed(true)
    Toast.show('更新失败，请重试')
  })

  const decline = () => {
    if (!isHotUpdate) omega.onEvent('rizad_versionupdate_refuse_ck')
    navigation.goBack()
  }
  const installPackage = async () => {
    if (isOptional && !installsLater) return Toast.show('请勾选下次启动时自动安装')
    const isDone = appUpgrade.hotUpdateSyncImmediate({ onNextRestart: isOptional })
    if (isOptional) navigation.goBack()
    else await isDone
  }
  const install = async () => {
    if (isHotUpdate) return installPackage()
    omega.onEvent(isOptional ? 'rizad_versionupdate_update_ck' : 'rizad_versionforceupdate_update_ck')
    await installStoreVersion(offer, setDownload)
  }
  const onImmediateUpgrade = () => {
    if (isBusy.current) return
    isBusy.current = true
    void install().finally(() => (isBusy.current = false))
  }

  const heading = isHotUpdate ? '版本体验问题修复' : title || `${version ?? ''}版本更新提示`
  const TickBox = installsLater ? IconCheckBoxFilled : IconCheckBox
  return (
    <Page style="bg-white">
      <Header mode="safeArea" />
      <View style="items-center pt-48 pb-24">
        <UpgradePicture />
        <Text role="heading" style="text-1 text-20 text-500 text-center mt-24 ph-24">
          {heading}
        </Text>
      </View>
      <ScrollArea contentContainerStyle="ph-32 pb-24">
        <Text style="text-2 text-15 line-height-26">{upgradeDesc || '优化APP使用体验'}</Text>
      </ScrollArea>
      <Footer style="border-top-0 pt-12">
        {isHotUpdate && isOptional ? (
          <Touchable
            role="checkbox"
            aria-checked={installsLater}
            style="row items-center justify-center height-32"
            onPress={toggleInstallsLater}
          >
            <TickBox width={18} height={18} style={css(installsLater ? 'text-primary' : 'text-3')} />
            <Text style="text-2 text-14 ml-6">下次启动时自动安装</Text>
          </Touchable>
        ) : null}
        <View style="row gap-12">
          {isOptional || (isHotUpdate && hasFailed) ? (
            <Button type="tertiary" size="xxl" onPress={decline}>
              {cancelBtnText || '暂不升级'}
            </Button>
          ) : null}
          <Button size="xxl" onPress={onImmediateUpgrade}>
            {confirmBtnText || '立即升级'}
          </Button>
        </View>
      </Footer>
      {download.begin ? <DownloadLayer {...download} /> : null}
    </Page>
  )
}
