/*
 * Shows the main photo with the state of its review and lets the user upload a cropped one in its
 * place. `value` brings the photo last submitted with its status, the store brings the approved
 * ones. Each render derives from these two which photo to show, the mark across it and the notice
 * below; nothing of it is kept in state. A press then either previews or uploads, by the same
 * status.
 */
import { useRef } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { columnWidth, css, styleVariables } from '@/kit/css'
import { Field } from '@/kit/Field'
import { usePreview } from '@/kit/hooks/usePreview'
import { useUploader } from '@/kit/hooks/useUploader'
import { IconAdd } from '@/kit/icons/IconAdd'
import { Image } from '@/kit/Image'
import { Modal } from '@/kit/overlays/Modal'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { FileRecord, MainPhoto } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { useStore } from '@/services/store'
import type { FormItemProps } from '../fields/FormItem'
import { PHONE_INSPECTION, warnOfPhoneNumbers } from '../customer/phoneNumbers'

const example: number = require('./pictures/zel-main-image-example.png')

/**
 * Only these two values of `checkStatus` change what is shown. With another one, or none, the
 * photo appears without mark or notice.
 */
const UNDER_REVIEW = 1
const REJECTED = 3

const plantPress = (key: string) => Farm.plant({ key: `shop_detail_main_image_${key}_ck`, method: 'click' })

/**
 * The shop's main photo. The platform reviews each new one; until it approves, the one that it approved last stays in
 * force.
 */
export function FormZELMainImage({ fieldProps, value, disabled, onChange }: FormItemProps<MainPhoto[]>) {
  const approved = useStore().state.merchant?.storeEffectiveMainPics
  const inForce = listOf(approved)
  const photos = listOf(value)
  const { checkStatus, checkRemark } = photos[0] ?? {}
  const isUnderReview = checkStatus === UNDER_REVIEW
  const isRejected = checkStatus === REJECTED
  // A rejected photo gives way to the approved ones if there are some; a photo under review is
  // shown itself.
  const shown = isRejected && inForce.length ? inForce : photos
  // An approved list that is absent differs from an empty one: until the store has it, nobody can
  // tell whether an older photo is in force, so a rejected photo gets no mark. It gets none either
  // when an approved photo is shown in its place, as the mark would then sit on the wrong picture.
  const mark = isUnderReview ? '审核中' : isRejected && approved && !inForce.length ? '未通过' : ''

  const exampleBox = useRef<ModalHandle>(null)
  const { previewImage } = usePreview()
  const width = columnWidth()
  const { onAddPress } = useUploader({
    sources: ['photo', 'camera'],
    inspection: [PHONE_INSPECTION],
    isCrop: true,
    CropW: width,
    CropH: Math.round((width * 14) / 17),
    onChange(change) {
      Farm.plant({ key: 'shop_detail_main_image_change' })
      warnOfPhoneNumbers(change.value)
      onChange?.(change)
    },
  })

  const press = () => {
    // Counted before the choice below, so a press that only opens the preview is counted as well.
    plantPress('upload')
    if (isUnderReview || disabled) void previewImage(shown)
    else void onAddPress()
  }
  const link = (text: string, pictures: FileRecord[]) => (
    <Text style="text-12 text-primary" onPress={() => previewImage(pictures)}>
      {text}
    </Text>
  )
  // The order of the branches matters: the last one is reached only when no approved photo is in
  // force. A first photo under review gets no notice, only its mark.
  let notice: ReactNode = null
  if (isUnderReview && inForce.length) {
    notice = <>新主图审核期间，原主图仍然生效。{link('查看原主图', inForce.slice(0, 1))}</>
  } else if (isRejected && inForce.length) {
    // The tile shows the approved photo here, so this link is the way to see the rejected one.
    notice = (
      <>
        上传的{link('新主图', photos)}审核未通过，{'\n'}原因：{checkRemark}。
      </>
    )
  } else if (isRejected) {
    notice = <>主图审核未通过，原因：{checkRemark}。请重新上传</>
  }

  return (
    <Field {...fieldProps} label="">
      <>
        <View style="row items-center justify-between">
          <Text style="text-16 text-500">店铺主图</Text>
          <Button
            type="flat"
            hitSlop={12}
            onPress={() => {
              plantPress('example')
              exampleBox.current?.show()
            }}
          >
            查看示例
          </Button>
        </View>
        <Text style="text-12 text-2 mt-4 mb-12">主图需平台审核，请参考示例上传，提高审核效率</Text>
        <Touchable
          aria-label={shown.length && (isUnderReview || disabled) ? '查看店铺主图' : '上传店铺主图'}
          style="width-96 height-96 rounded-4 hidden bg-brand-5 items-center justify-center"
          onPress={press}
        >
          {shown[0] ? (
            <Image source={shown[0]} resizeMode="cover" style="width-96 height-96" />
          ) : (
            <IconAdd width={32} height={32} style={css('text-primary')} />
          )}
          {mark ? (
            <View style={css('absolute left-0 right-0 bottom-0 pv-4 items-center', styles.band)}>
              <Text style="text-12 text-white">{mark}</Text>
            </View>
          ) : null}
        </Touchable>
        {notice ? <Text style="text-12 text-2 mt-8">{notice}</Text> : null}
        <Modal ref={exampleBox} label="示例" style="items-center">
          <Touchable aria-label="关闭示例" onPress={() => exampleBox.current?.hide()}>
            <Image source={example} style="width-300 height-247 rounded-8" />
          </Touchable>
        </Modal>
      </>
    </Field>
  )
}

/**
 * Needs `color1` to be a six-digit hex colour: the two digits added are its opacity, 0x99 of 0xff,
 * or 60%.
 */
const styles = css.create({ band: { backgroundColor: `${styleVariables.color1}99` } })
