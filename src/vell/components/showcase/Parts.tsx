/*
 * Gathers small screen parts on one page: an action card that opens viewers, shares and popups,
 * label lists filled from the account, sliders and two footer bars. Most actions end in a toast or
 * an overlay and leave no state here. The two bottom popups depend on one state value, and the
 * download demonstration writes to the app's global store, so its effect reaches beyond this page.
 */
import { useState } from 'react'
import { ActionsCard } from '@/components/business/screen/ActionsCard'
import { AttachmentViewer } from '@/components/business/viewers/AttachmentViewer'
import { BottomPopup } from '@/components/business/screen/BottomPopup'
import { DebugConsole } from '@/components/business/session/DebugConsole'
import { FileViewer } from '@/components/business/viewers/FileViewer'
import { FooterButtonBar } from '@/components/business/screen/FooterButtonBar'
import { LabelAvatar } from '@/components/business/screen/LabelAvatar'
import { LabelValues } from '@/kit/LabelValues'
import { ModalShare } from '@/components/business/screen/ModalShare'
import { SlideToUnlock } from '@/components/business/screen/SlideToUnlock'
import { Card } from '@/kit/Card'
import { useRequest } from '@/kit/hooks/useRequest'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { push } from '@/services/context'
import { envConfig } from '@/services/environments'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import { store } from '@/services/store'

/**
 * Resolves against the gateway by URL rules: a path with a leading slash replaces any path in
 * BASE_URL, and Chinese characters come out percent-encoded. It throws if BASE_URL is not an
 * absolute URL, and since the constants below call it, that would happen while the module loads.
 */
const onGateway = (path: string) => new URL(path, envConfig.BASE_URL).href

const paper = { fileName: '设备租赁合同.pdf', url: onGateway('/papers/设备租赁合同.pdf') }
/**
 * Three image entries in the same shape as paper, so the viewers can be given a mixed list or
 * pictures alone.
 */
const pictures = ['boom', 'scissor', 'excavator'].map((shape) => ({
  fileName: `${shape}.svg`,
  url: onGateway(`/pictures/machine/${shape}.svg`),
}))

/**
 * The route receives functions, not data: one to load the reason tree and one to take the answer.
 * Such parameters exist only in memory and can't be written into an address.
 */
const askReason = () =>
  push('/defeat', {
    request: Apis.business.defeatReasonTree,
    // Empty parts are dropped before joining, so a name of "价格" with input "太高" gives "价格：太高", and
    // a name alone gives no trailing colon.
    send: async ({ name, inputValue }) => Toast.show([name, inputValue].filter(Boolean).join('：')),
  })

/**
 * Imitates a download by writing nine values to the store, from 0 to 100 in steps of 12.5, with
 * 200 ms after each, about 1.8 seconds in all. The step is exact in binary, so the loop lands on
 * 100 without rounding error.
 */
async function playDownload() {
  for (let percent = 0; percent <= 100; percent += 12.5) {
    // The flag is true from 0 to 87.5 and turns false with the value 100. The loop has to include
    // 100, or the progress display would stay switched on in the store.
    store.setState({ showCodePushProgress: percent < 100, downloadProgress: percent })
    await new Promise((resolve) => setTimeout(resolve, 200))
  }
}

/**
 * The last of the five, at index 4, is the primary one. The const assertions keep the literal
 * types; without them type would widen to string and no longer name a specific button type.
 */
const buttons = ['发起进场', '查看合同', '编辑', '转交', '签约'].map((title, index) => ({
  title,
  type: index === 4 ? ('primary' as const) : ('tertiary' as const),
  onPress: () => Toast.show(title),
}))

/** Too long for one row, though only three. */
const longButtons = ['查看进场确认单', '变更预计退场时间', '上传签约文件'].map((title) => ({
  title,
  type: 'tertiary' as const,
  onPress: () => Toast.show(title),
}))

/** The small parts that detail screens are made of. */
export function Parts() {
  const { data } = useRequest(Apis.me.center)
  // One value for both popups, so at most one is visible, and undefined means that both are
  // closed.
  const [popup, setPopup] = useState<'question' | 'console'>()
  // Takes the members of the first team only. With no account data or no teams the inner lookup
  // gives undefined, and the outer listOf covers that case as well as a team without members.
  const members = listOf(listOf(data?.teamInfos)[0]?.memberList)
  // Serves as the close handler of both popups and as the confirm handler of the first, where
  // confirming has no further effect.
  const close = () => setPopup(undefined)

  return (
    <View style="flex-1">
      <ScrollArea style="flex-1">
        <ActionsCard
          actions={[
            {
              label: '分享小程序',
              // The path comes after the spread, so it overrides one in the common parameters.
              onPress: () => ModalShare.show({ ...ModalShare.shareCommonParams, path: '/pages/index?id=1' }),
            },
            { label: '分享链接', onPress: () => ModalShare.show({ shareType: 'LINK', title: '链接' }) },
            { label: '选择战败原因', onPress: askReason },
            { label: '查看文件', onPress: () => FileViewer.open({ value: [paper, ...pictures] }) },
            { label: '查看图片', onPress: () => FileViewer.open({ value: pictures }) },
            { label: '查看附件', onPress: () => AttachmentViewer.open({ value: [paper, ...pictures] }) },
            { label: '底部弹窗', onPress: () => setPopup('question') },
            { label: '调试信息', onPress: () => setPopup('console') },
            { label: '热更新进度', onPress: playDownload },
          ]}
        />
        <Card style="gap-12">
          <LabelValues
            data={[
              { label: '姓名', value: data?.accountInfo?.realName },
              { label: '企业', value: data?.accountInfo?.enterpriseName },
              { label: '身份证号', value: data?.accountInfo?.idCardNo },
            ]}
          />
          <Separator />
          <LabelValues
            alignment="justify"
            separator={<Separator />}
            data={[
              {
                label: '手机号',
                value: data?.accountInfo?.mobile,
                showRightArrow: true,
                onPress: () => Toast.show('手机号'),
              },
              { label: '企业', value: data?.accountInfo?.enterpriseName },
            ]}
          />
          <View style="row">
            {members.map(({ userId, name }) => (
              <LabelAvatar key={userId} label={name} size={40} />
            ))}
          </View>
        </Card>
        <SlideToUnlock redo onComplete={() => Toast.show('已到达现场')}>
          到达现场
        </SlideToUnlock>
        <SlideToUnlock disabled>确认派车</SlideToUnlock>
      </ScrollArea>
      <FooterButtonBar buttonList={longButtons} />
      <FooterButtonBar buttonList={buttons} />
      <BottomPopup
        visible={popup === 'question'}
        mode="confirm"
        title="拜访目的"
        subTitle="请选择本次拜访的目的"
        onClose={close}
        onConfirm={close}
      >
        <View style="height-160" />
      </BottomPopup>
      <BottomPopup visible={popup === 'console'} title="调试信息" style="height-400" onClose={close}>
        <DebugConsole />
      </BottomPopup>
    </View>
  )
}
