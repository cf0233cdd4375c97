import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconClockCircleFilled } from '@/kit/icons/IconClockCircleFilled'
import { LabelValueList } from '@/kit/LabelValueList'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { push } from '@/services/context'
import { devices } from '@/services/devices'
import { eventEmitter } from '@/services/events'
import { stringFormat } from '@/services/masking'
import { askToShowFace } from '@/services/permission'
import { isSignedByLegalPerson, placeOfBank } from './contract'
import type { Signing } from './useSigning'

/** The contract waits for its signature: here, or by the link that the legal person gets. */
export function MerchantSignDetail({ detail: { enterprise, contract } }: { detail: Signing }) {
  const isByLegalPerson = isSignedByLegalPerson(contract)
  const contractId = contract.id
  const isStillFocused = useIsStillFocused()
  const askForPage = () => Apis.merchant.getSignUrl({ contractId })
  const sign = useSubmit(askForPage, {
    validate: askToShowFace,
    onDone: (uri) =>
      uri &&
      isStillFocused() &&
      push('/single-webview', { nativeTitle: '签约', uri, applicationNameForUserAgent: 'app_embed' }),
  })
  const askForLink = async () => {
    const link = await askForPage()
    if (!link) throw new Error()
    return link
  }
  const copy = useSubmit(() => devices.DeviceClipBoard.set(askForLink()))
  const remind = useSubmit(() => Apis.merchant.reSendSms({ contractId }), { success: '发送成功' })

  return (
    <>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card style="items-center gap-8 pv-24">
          <IconClockCircleFilled width={68} height={68} style={css('text-primary')} />
          <Text role="heading" style="text-20 text-500">
            {isByLegalPerson ? '待签约' : '待法人签约'}
          </Text>
          <Text style="text-16 text-2 text-center">
            {isByLegalPerson
              ? '请完成企业认证签约，签约后即可完成入驻'
              : `企业认证短信已发送至 ${contract.legalPersonPhone ?? ''}，请联系法人 ${contract.legalPersonName ?? ''} 完成人脸认证`}
          </Text>
        </Card>
        <Card style="gap-12">
          <Text style="text-14 text-2">以下为认证资料</Text>
          <View style="row wrap items-center gap-8">
            <Text style="text-16 text-500">{enterprise.name || '-'}</Text>
            {enterprise.taxNature ? <Badge size="sm">{enterprise.taxNatureDesc}</Badge> : null}
          </View>
          <LabelValueList
            labelWidth={128}
            data={[
              { label: '统一社会信用代码', value: enterprise.unifiedSocialCreditCode },
              { label: '法人姓名', value: contract.legalPersonName },
              isByLegalPerson && { label: '法人身份证号', value: contract.legalPersonIdNumber },
              { label: '法人手机号', value: contract.legalPersonPhone },
              !isByLegalPerson && { label: '经营人姓名', value: contract.identityName },
              !isByLegalPerson && { label: '经营人身份证号', value: contract.identityCardId },
              !isByLegalPerson && { label: '经营人手机号', value: contract.identityPhone },
            ]}
          />
          <Separator />
          <LabelValueList
            labelWidth={128}
            data={[
              { label: '开户名', value: enterprise.name },
              { label: '银行账号', value: stringFormat.bankAccount(contract.bankAccount) },
              { label: '银行开户行支行', value: contract.bankName },
              { label: '开户行所在省市', value: placeOfBank(contract) },
            ]}
          />
          <View style="row items-center">
            <Text style="text-14 text-2">信息有误？点击</Text>
            <Button type="flat" hitSlop={12} onPress={() => eventEmitter.emit('merchant:edit')}>
              修改资料
            </Button>
          </View>
        </Card>
      </ScrollArea>
      <Footer style="row">
        {isByLegalPerson ? (
          <Button size="xxl" onPress={() => sign.submit()}>
            去签约
          </Button>
        ) : (
          <>
            <Button size="xxl" type="tertiary" onPress={() => copy.submit()}>
              复制签署链接
            </Button>
            <Button size="xxl" onPress={() => remind.submit()}>
              重新发送短信
            </Button>
          </>
        )}
      </Footer>
    </>
  )
}
