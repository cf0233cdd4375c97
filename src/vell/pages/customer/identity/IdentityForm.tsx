import { useRef } from 'react'
import type { IdentityCard } from '@/components/business/customer/FormIDCard'
import { useAnswer } from '@/components/business/fields/useAnswer'
import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Form } from '@/kit/form/Form'
import { idCardField } from '@/kit/form/idCardField'
import type { Checked, FormField, FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { Modal } from '@/kit/overlays/packageModal'
import { Page } from '@/kit/Page'
import { isIdCardNumber } from '@/services/isIdCardNumber'
import type { ScreenProps } from '@/services/routes'
import { missingSide, photosOfCard } from './rules'
import { useCardReader } from './useCardReader'

const checkNumber = ({ value }: Checked<string | null>) =>
  isIdCardNumber(value ?? '') || '身份证号码格式不正确'

const fieldsOf = ({ verified = false, readOnly = false }): FormField<IdentityCard>[] => [
  { type: 'group' },
  { name: 'customerName', label: '客户对接人姓名', required: true, disabled: verified },
  {
    name: 'idCardNo',
    label: '身份证号码',
    required: true,
    disabled: verified,
    ...idCardField,
    rules: [checkNumber],
    helpText: readOnly ? '' : '可直接上传身份证照片，系统会自动识别身份证号码',
  },
  {
    name: 'photos',
    label: '身份证上传',
    type: 'id',
    visible: !readOnly,
    uploadConfigs: { ossEnable: true, sceneCode: 'ONE_CLICK_EXPORT_EVIDENCE_CHAIN_ID_CARD_UPLOAD' },
  },
]

/** Asks for a customer's identity card; whoever opened it gets the answer and saves it. */
export default function IdentityForm({ navigation, route }: ScreenProps<'/customer/identity/form'>) {
  const { id, readOnly = false, verified = false, ...initial } = route.params ?? {}
  const form = useRef<FormHandle<IdentityCard>>(null)
  const reader = useCardReader({ form, initial, verified })
  const answer = useAnswer(navigation)
  const guarded = useSingleFlight()
  const checkOpen = useOpenCheck()

  const confirm = () =>
    guarded(async () => {
      if (!(await reader.whenRead())) return
      const { values: given } = await form.current!.validate()
      const photos = photosOfCard(given, initial)
      const values = { ...given, photos }
      const errorText = missingSide(values)
      form.current!.setValues({ photos })
      form.current!.setConfigs({ photos: { errorText } })
      if (errorText) throw new Error()
      const isExpired = await reader.isExpired(values)
      checkOpen()
      if (isExpired) {
        await Modal.confirm({
          title: '身份证已过期，请确认是否继续操作？',
          confirmText: '保存',
          cancelText: '取消',
        })
      }
      answer('change:identity', values)
    })

  return (
    <Page>
      <Header title={id ? '修改身份证信息' : '添加身份证信息'} />
      <Form<IdentityCard>
        ref={form}
        fields={fieldsOf({ verified, readOnly })}
        initialValues={initial}
        disabled={readOnly}
        onValuesChange={({ name, values }) => {
          if (name !== 'photos') return
          form.current?.setConfigs({ photos: { errorText: '' } })
          reader.follow(values)
        }}
        footer={
          readOnly ? null : (
            <Footer>
              <Button size="xxl" onPress={confirm}>
                确认
              </Button>
            </Footer>
          )
        }
      >
        {reader.isFilledIn ? (
          <Banner type="success" style="mh-12 mt-12 rounded-8">
            客户对接人姓名、身份证号码已按上传的身份证信息自动更新
          </Banner>
        ) : null}
      </Form>
    </Page>
  )
}
