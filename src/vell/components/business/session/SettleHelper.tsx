import { useRef } from 'react'
import { Button } from '@/kit/Button'
import { IconPhone } from '@/kit/icons/IconPhone'
import { Modal } from '@/kit/overlays/Modal'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { deployment } from '@/services/deployment'
import { devices } from '@/services/devices'

type Props = { title?: string; onPress?: () => void }

/** The help button of the settle-in and shop screens, with the platform's number in a sheet. */
export function SettleHelper({ title = '入驻遇到问题？', onPress }: Props) {
  const sheet = useRef<ModalHandle>(null)
  const open = () => {
    sheet.current?.show()
    onPress?.()
  }

  return (
    <>
      <Button type="flat" onPress={open} textStyle="text-14 text-400">
        遇到问题
      </Button>
      <Modal.Bottom ref={sheet} label={title} viewStyle="min-height-0">
        <View style="items-center pt-24 ph-16">
          <Text role="heading" style="text-1 text-18 text-500">
            {title}
          </Text>
          <Text style="text-2 text-14 mt-4">咨询电话</Text>
        </View>
        <Button
          type="fourth"
          size="xl"
          IconLeft={IconPhone}
          style="mh-16 mt-16 mb-16"
          onPress={() => devices.tel(deployment.CONSULTATION_PHONE)}
        >
          {deployment.CONSULTATION_PHONE}
        </Button>
        <Separator style="height-8 bg-fill-1" />
        <Button
          type="flat"
          style="height-52"
          textStyle="text-1 text-16"
          onPress={() => sheet.current?.hide()}
        >
          取消
        </Button>
      </Modal.Bottom>
    </>
  )
}
