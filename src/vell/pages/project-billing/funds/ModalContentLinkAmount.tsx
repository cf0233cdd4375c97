import { useRef, useState } from 'react'
import type { RefObject } from 'react'
import { Animator } from '@/kit/Animator'
import type { AnimatorHandle } from '@/kit/Animator'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { IconWarningCircle } from '@/kit/icons/IconWarningCircle'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { PanelFooter } from '@/kit/PanelFooter'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { isSameId } from '@/services/isSameId'
import { priceUtil } from '@/services/money'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation } from '@/services/routes'
import { linkFund, sharesOf, shortName } from './linkFund'
import type { FundLink, SharingProject } from './linkFund'

const noProject = '请选择工程关联本笔资金'

const ProjectShare = ({ project }: { project: SharingProject }) => (
  <View style="row items-center gap-12 pv-8">
    <View style="flex-1 gap-2">
      <Text style="text-14 text-600">{shortName(project.lessee) || '-'}</Text>
      <Text style="text-12 text-2">工程：{project.projectName || '-'}</Text>
    </View>
    <Text style="text-16 text-600 text-din">{priceUtil.toTwoFloat(project.associateAmount)}元</Text>
  </View>
)

type Props = FundLink & {
  /** The sheet that shows this content. */
  modalRef?: RefObject<ModalHandle | null>
  navigation: ScreenNavigation
}

/** What a fund is about to be put on. It is sent once the user has ticked that he has read it. */
export function ModalContentLinkAmount({ modalRef, navigation, ...link }: Props) {
  const { projectList, isOrderSplitMode, orderList = [], unlinkedData } = link
  const [isTicked, setIsTicked] = useState(false)
  const [isWarned, setIsWarned] = useState(false)
  const blinker = useRef<AnimatorHandle>(null)
  const guarded = useSingleFlight()

  const [first] = projectList
  const shown = isOrderSplitMode ? projectList.slice(0, 1) : projectList
  const isMixed = projectList.some(({ customerId }) => !isSameId(customerId, first?.customerId))
  const shares = isOrderSplitMode ? sharesOf(orderList) : []

  const confirm = () => {
    if (!projectList.length) return Toast.show(noProject)
    if (!isTicked) {
      setIsWarned(true)
      return blinker.current?.startAnimation(1, () => blinker.current?.startAnimation(0))
    }
    void guarded(async () => {
      modalRef?.current?.hide()
      await linkFund(link, navigation)
    })
  }

  return (
    <View style={css({ flexShrink: 1 })}>
      {isMixed ? (
        <Banner type="danger" Icon={IconWarningCircle}>
          已选多个不同的承租方进行资金关联
        </Banner>
      ) : null}
      <Title style="ph-16 pt-12">关联信息</Title>
      <ScrollArea style="max-height-240" contentContainerStyle="ph-16 pv-4">
        {shown.map((project, index) => (
          <View key={index}>
            {index ? <Separator /> : null}
            <ProjectShare project={project} />
          </View>
        ))}
        {shares.length ? (
          <Text style="text-12 text-2 pb-8">
            {`资金${unlinkedData?.payAmount ?? '0.00'}元，共拆分到该工程下的${shares.length}个订单中`}
          </Text>
        ) : null}
        {shown.length ? null : <Text style="text-14 text-2 pv-12">{noProject}</Text>}
      </ScrollArea>
      <Separator style="height-8 bg-fill-2" />
      <View style="ph-16 pv-12 gap-8">
        <Text style="text-14 text-500">请阅读并勾选</Text>
        <View style="row gap-8">
          <Touchable
            role="checkbox"
            aria-checked={isTicked}
            aria-label="已阅读"
            hitSlop={20}
            style="width-24 height-24 items-center justify-center"
            onPress={() => setIsTicked(!isTicked)}
          >
            <ChoiceMark isChecked={isTicked} />
          </Touchable>
          <Animator
            ref={blinker}
            duration={150}
            style="flex-1"
            animationStyle={(progress) => ({
              opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
            })}
          >
            <Text style={css('text-14', isWarned ? 'text-danger' : 'text-1')}>
              请确认资金关联准确无误，资金关联后，只用于所选承租方及工程核销使用。
            </Text>
          </Animator>
        </View>
      </View>
      <PanelFooter>
        <Button size="xxl" type="tertiary" onPress={() => modalRef?.current?.hide()}>
          取消
        </Button>
        <Button size="xxl" onPress={confirm}>
          确认
        </Button>
      </PanelFooter>
    </View>
  )
}
