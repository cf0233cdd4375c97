import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { Modal } from '@/kit/overlays/packageModal'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'
import { MyLeads } from './MyLeads'

const rules = [
  ['1.统计范围：', '仅统计客户来电产生的线索，不包含线索大厅的线索。'],
  ['2.判定规则：', '客户首次来电未接通，或商户未回拨客户的，计为未响应线索。'],
  ['', '未响应线索由商户回拨，且客户手机振铃后，无论客户是否接听，均计为已响应。'],
]

function explainRules() {
  Farm.plant({ key: 'vell_app_lead_record_7days_rule_sw', method: 'click' })
  void Modal.alert({
    title: '未响应线索说明',
    children: (
      <View style="gap-8">
        {rules.map(([title, text]) => (
          <Text key={text} style="text-14">
            {title ? <Text style="text-500">{title}</Text> : null}
            {text}
          </Text>
        ))}
        <Text style="text-12 text-2">*通话记录同步有延迟，回拨后线索的响应状态约3~5分钟后更新。</Text>
      </View>
    ),
  })
}

/** The merchant's own leads as a screen of their own. */
export default function LeadRecord({ route }: ScreenProps<'/merchant/lead/record'>) {
  const [count, setCount] = useState(0)
  // Links bring their params as texts.
  if (Number(route.params?.dataType) !== 2) {
    return (
      <Page>
        <Header />
        <MyLeads key="taken" />
      </Page>
    )
  }
  return (
    <Page>
      <Header
        title={`近7天未响应线索${count ? `（${count}）` : ''}`}
        Right={
          <Button type="flat" hitSlop={12} onPress={explainRules}>
            规则说明
          </Button>
        }
      />
      <MyLeads key="unanswered" mode="unanswered" onCount={setCount} />
    </Page>
  )
}
