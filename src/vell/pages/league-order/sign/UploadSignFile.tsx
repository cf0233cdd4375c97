import { useState } from 'react'
import '@/components/business/fieldTypes/fieldTypes'
import { openOrderPdf } from '@/components/business/order/openOrderPdf'
import type { OrderPdf } from '@/components/business/order/orderPapers'
import { Banner } from '@/kit/Banner'
import { Form } from '@/kit/form/Form'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import { ORDER_CONTRACTS_TYPE } from '@/services/constants'
import { Farm } from '@/services/farm'
import type { ScreenProps } from '@/services/routes'
import { signedOrder, typeOf, uploadFields } from './uploadFields'
import type { SignedOrder } from './uploadFields'

/** Hands in what both parties have signed on paper. */
export default function UploadSignFile({
  navigation,
  route,
}: ScreenProps<'/league-order/detail/upload-sign-file'>) {
  const { id, contractId, hasSign, contractType } = route.params ?? {}
  const isContractSigned = hasSign === true
  const guarded = useSingleFlight()
  const open = (paper: OrderPdf) => guarded(() => openOrderPdf(paper))
  const [type] = useState(() => typeOf(contractType))
  const [initialValues] = useState(() => signedOrder(type))
  const [fields] = useState(() =>
    uploadFields({
      isContractSigned,
      type,
      openContract: () =>
        open({ id: contractId, pdfTemplate: 'CUSTOMER_CONTRACT', fileName: initialValues.contractsTemplate }),
      openOrder: () =>
        open({ id, pdfTemplate: 'CUSTOMER_ORDER', fileName: initialValues.orderContractsTemplate }),
    }),
  )

  const plant = (step: string, method: string) =>
    Farm.plant({ key: `vell_app_order_offline_sign${step}`, method, params: { orderId: id } })

  const { submit } = useSubmit(
    (values: SignedOrder) => {
      plant('', 'fetch')
      return Apis.leagueOrder.offlineSign({
        ...values,
        id,
        contractId,
        signContract: !isContractSigned,
        contractsUploadType: 'IMG_CONTRACT',
      })
    },
    {
      success: '已提交审批',
      events: ['refresh:order-list'],
      onDone() {
        plant('_success', 'success')
        navigation.pop(2)
      },
    },
  )

  const isStandard = type === ORDER_CONTRACTS_TYPE.STANDARD
  return (
    <Page>
      <Header />
      {isContractSigned ? null : (
        <Banner type="warning">{`承租方未签署框架合同${isStandard ? '，需与订单合同一起签署' : ''}`}</Banner>
      )}
      <Form<SignedOrder>
        fields={fields}
        initialValues={initialValues}
        onSubmit={({ values }) => submit(values)}
        submitText="上传并提交审批"
      />
    </Page>
  )
}
