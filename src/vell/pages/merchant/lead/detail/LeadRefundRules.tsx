/*
 * Renders the refund promises from refundRules as a numbered card. A rule that carries a detail
 * also gets a question button, and pressing it reports the rule with the lead's id and opens the
 * detail in an alert. Rules without a detail are plain text.
 */
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconQuestionCircle } from '@/kit/icons/IconQuestionCircle'
import { Modal } from '@/kit/overlays/packageModal'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { HeldId } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { refundRules } from './refundRules'

/** What the platform promises to who buys a lead. */
export function LeadRefundRules({ id }: { id?: HeldId }) {
  // Two titles meet here: rule is the title of the row, and the destructured one belongs to the
  // detail and heads the alert.
  const explain = (rule: string, { title, text }: { title: string; text: string }) => {
    // The report names the row's title, so changing a rule's wording in refundRules also changes
    // what is reported.
    Farm.plant({ key: 'vell_app_lead_detail_refund_rules_ck', method: 'click', params: { id, title: rule } })
    void Modal.alert({ title, children: text, confirmText: '我知道了', persistent: false })
  }
  // The number is a "0" put before the position: index 0 gives "01" and index 8 gives "09", so two
  // digits hold for up to nine rules. The title serves as the key and must be unique among the
  // rules.
  return (
    <Card>
      <Title role="heading">Quarlo 售后承诺</Title>
      <Separator style="mt-12" />
      {refundRules.map(({ title, description, detail }, index) => (
        <View key={title} style="row gap-12 mt-12">
          <Text style="text-16 text-700 text-primary text-din">{`0${index + 1}`}</Text>
          <View style="flex-1 gap-2">
            <View style="row items-center gap-4">
              <Text style="text-500">{title}</Text>
              {detail ? (
                <Button
                  type="flat"
                  aria-label={detail.title}
                  hitSlop={14}
                  onPress={() => explain(title, detail)}
                >
                  <IconQuestionCircle width={16} height={16} style={css('text-2')} />
                </Button>
              ) : null}
            </View>
            <Text style="text-12 text-2">{description}</Text>
          </View>
        </View>
      ))}
    </Card>
  )
}
