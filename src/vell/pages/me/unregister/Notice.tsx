import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { push } from '@/services/context'
import { staticPages } from '@/services/staticPages'
import { usePlantedDrawing } from './usePlantedDrawing'

const agreement = 'Quarlo账号注销协议'

const sections = [
  {
    heading: '在您申请注销账号前，请务必确保：',
    points: [
      '您有权决定该商户账号的注销事宜，不侵犯任何第三方的合法权益，如因此引发任何投诉或争议，由您自行承担；',
      '该商户账号不存在任何争议纠纷，包括投诉、举报等；',
      '该商户账号下的各项权益（优惠券、生效中的卡、接单服务等）均已结清或您自愿放弃。',
    ],
  },
  {
    heading: '在符合上述要求的情况下，为保证您的账号安全，在提交账号注销申请并生效前，需同时满足以下条件：',
    points: [
      '账户余额已结清：账户余额为0，且所有提现申请均已完成；',
      '交易已全部完成：购买线索、接单服务、卡等产生的订单均已完结，且没有处理中的退款申请。',
    ],
  },
]

/** What closing an account means, and the user's word that he has read it. */
export function Notice({ onNext }: { onNext: (isAgreed: boolean) => unknown }) {
  const [protocolCheck, setProtocolCheck] = useState(false)
  usePlantedDrawing('tips')
  const openAgreement = () =>
    push('/single-webview', { nativeTitle: agreement, uri: staticPages.unregisterAgreement })

  return (
    <>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card>
          <Title role="heading">商户账号注销须知</Title>
          {sections.map(({ heading, points }) => (
            <View key={heading} style="mt-16 gap-8">
              <Text style="text-14 text-500">{heading}</Text>
              {points.map((point, index) => (
                <View key={point} style="row gap-4">
                  <Text style="text-14 text-2">{`${index + 1}.`}</Text>
                  <Text style="flex-1 text-14 text-2">{point}</Text>
                </View>
              ))}
            </View>
          ))}
        </Card>
      </ScrollArea>
      <Footer>
        <View style="row wrap items-center">
          <Touchable
            role="checkbox"
            aria-label="同意账号注销协议"
            aria-checked={protocolCheck}
            hitSlop={12}
            style="mr-8"
            onPress={() => setProtocolCheck(!protocolCheck)}
          >
            <ChoiceMark isChecked={protocolCheck} />
          </Touchable>
          <Text style="text-14">我已阅读并同意</Text>
          <Button type="flat" hitSlop={12} onPress={openAgreement}>
            {`《${agreement}》`}
          </Button>
        </View>
        <Button size="xl" onPress={() => onNext(protocolCheck)}>
          下一步
        </Button>
      </Footer>
    </>
  )
}
