import { useLayoutEffect, useRef } from 'react'
import { Button } from '@/kit/Button'
import { Field } from '@/kit/Field'
import { IconAdd } from '@/kit/icons/IconAdd'
import { Modal } from '@/kit/overlays/Modal'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { UploaderImage } from '@/kit/UploaderImage'
import { View } from '@/kit/View'
import { NO_CONNECTION } from '@/phone/noConnection'
import { Apis } from '@/services/apis'
import type { EnterpriseRecord, FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { showFailure, Toast } from '@/services/overlays'
import { withAddress } from '@/services/signedFile'
import { underLoading } from '@/services/underLoading'
import { enterprisePicking } from './PickerEnterprise'
import { RemovableRow } from '../fields/RemovableRow'
import { usePicking } from '../fields/usePicking'
import type { FormItemProps } from '../fields/FormItem'

/** An address by which the server can read the photo. A photo that was just taken has only one on the phone. */
async function openAddress(photo: FileRecord) {
  const isOpen = ({ presignedUrl }: FileRecord) => /^https?:/i.test(presignedUrl ?? '')
  const { presignedUrl } = isOpen(photo) ? photo : await withAddress(photo)
  if (!isOpen({ presignedUrl })) throw new Error(NO_CONNECTION)
  return presignedUrl
}

/** Null when the photo shows the company's own licence, else why it is refused. */
async function refusalOf(photo: FileRecord, { unifiedSocialCreditCode }: EnterpriseRecord) {
  const reading = await Apis.customer.getEnteroriseBusinessLicenceInfo({ url: await openAddress(photo) })
  if (!reading?.ocrRecognizeResult) return '未识别到企业信息，请更换照片'
  // Some type the code in small letters.
  if (reading.creditCode?.toUpperCase() !== unifiedSocialCreditCode?.toUpperCase())
    return '营业执照照片信息，与所选企业不符，请更换照片'
  return null
}

/** The companies behind a customer, each with a photo of its business licence. */
export function FormEnterprise({ fieldProps, ...props }: FormItemProps<EnterpriseRecord[]>) {
  const { value, disabled, onChange } = props
  const open = usePicking(enterprisePicking, props)
  const enterprises = listOf(value)
  // The list may change while a licence is read: `enterprises` is stale then.
  const latest = useRef(enterprises)
  useLayoutEffect(() => void (latest.current = enterprises))

  const setPhoto = (enterprise: EnterpriseRecord, photo: FileRecord | null) =>
    onChange?.({
      value: latest.current.map((held) =>
        held === enterprise || (held.id && held.id === enterprise.id)
          ? { ...held, customerPictureFile: photo }
          : held,
      ),
    })

  const changePhoto = async (enterprise: EnterpriseRecord, photo?: FileRecord) => {
    if (!photo) return setPhoto(enterprise, null)
    try {
      // The photo counts once it is read: nobody saves or takes another one until then.
      const refusal = await underLoading(() => refusalOf(photo, enterprise))
      if (refusal) Toast.show(refusal)
      else setPhoto(enterprise, photo)
    } catch (error) {
      showFailure(error)
    }
  }

  const remove = ({ name }: EnterpriseRecord) =>
    Modal.confirm({
      title: '确定删除所属企业吗？',
      onConfirm: () => onChange?.({ value: latest.current.filter((held) => held.name !== name) }),
    })

  return (
    <Field {...fieldProps}>
      <>
        {enterprises.map((enterprise, index) => (
          <View key={enterprise.id ?? index} style="gap-12 mb-12">
            <RemovableRow text={enterprise.name} disabled={disabled} onRemove={() => remove(enterprise)} />
            <Separator />
            <Text style="text-14">
              营业执照<Text style="text-14 text-2">(选填) </Text>
            </Text>
            <UploaderImage
              aria-label={`${enterprise.name ?? ''}营业执照`}
              value={enterprise.customerPictureFile ? [enterprise.customerPictureFile] : []}
              onChange={(change) => changePhoto(enterprise, change.value[0])}
            />
            <Separator />
          </View>
        ))}
        <Button type="secondary" size="xl" IconLeft={IconAdd} onPress={() => open()}>
          添加所属企业
        </Button>
      </>
    </Field>
  )
}
