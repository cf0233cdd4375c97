import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { LabelValues } from '@/kit/LabelValues'
import { RecordButton } from '@/kit/RecordButton'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { EnterpriseSubject } from '@/services/apis/types'
import { push } from '@/services/context'
import { certificationOf } from './certification'

export function EnterpriseSubjectCard({ subject }: { subject: EnterpriseSubject }) {
  const { name, taxNature, taxNatureDesc, legalPerson, unifiedSocialCreditCode } = subject
  const { badge, isCertified } = certificationOf(subject)
  return (
    <Card style="gap-12" onPress={() => push('/enterprise/subject/detail', { ...subject })}>
      <View style="gap-8">
        <Text style="text-16 text-500">{name || '-'}</Text>
        <View style="row gap-8">
          {badge ? <Badge color={badge.color}>{badge.text}</Badge> : null}
          {taxNature ? <Badge>{taxNatureDesc}</Badge> : null}
        </View>
      </View>
      <LabelValues
        labelWidth={128}
        data={[
          { label: '法人', value: legalPerson },
          { label: '统一社会信用代码', value: unifiedSocialCreditCode },
        ]}
      />
      {isCertified ? null : (
        <>
          <Separator />
          <View style="row justify-end">
            <RecordButton size="md" onPress={() => push('/merchant/sign', { data: subject })}>
              去签约
            </RecordButton>
          </View>
        </>
      )}
    </Card>
  )
}
