import type { RefObject } from 'react'
import type { FormHandle } from '@/kit/form/types'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { Values } from './values'

async function addressOn({ idCard }: Values) {
  if (idCard?.idCardAddress) return idCard.idCardAddress
  const url = idCard?.photos?.idCardFront?.[0]?.url
  if (!url) throw new Error('请先上传身份证正面照片')
  const reading = await Apis.customer.getCustomerIndentityCardInfo({ idCardSide: 'FRONT', url })
  const address = reading?.identityCardFrontInfo?.idCardAddress
  if (!reading?.ocrRecognizeResult || !address) throw new Error('未识别到身份证信息，请上传清晰照片再试')
  return address
}

/** Writes the address on the identity card into the form. */
export function useCardAddress(form: RefObject<FormHandle<Values> | null>) {
  const { submit } = useSubmit(async () => addressOn(form.current!.getValues()), {
    onDone: (fullAddress) => form.current?.setValues({ contactAddress: { fullAddress } }),
  })
  return submit
}
