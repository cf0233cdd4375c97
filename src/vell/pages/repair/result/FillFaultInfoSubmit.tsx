import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { SchemaForm } from '@/kit/form/SchemaForm'
import type { SchemaFormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import type { ScrollAreaHandle } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { RepairWorkOrder } from '@/services/apis/types'
import { leadOn } from '@/services/context'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'
import { ModalContentPhotoExample } from '../parts/ModalContentPhotoExample'
import { isRemarkNeeded, planTypeFor, resultFields, resultStart, sentResult } from './resultFields'

type FormProps = { order: RepairWorkOrder; isAgain: boolean; navigation: ScreenNavigation }

function ResultForm({ order, isAgain, navigation }: FormProps) {
  const form = useRef<SchemaFormHandle>(null)
  const scroll = useRef<ScrollAreaHandle>(null)
  const [showsExample, setShowsExample] = useState(false)
  const [start] = useState(() => resultStart(order, isAgain))
  const [fields] = useState(() => resultFields(order, start.sceneType, () => setShowsExample(true)))

  const chooseScene = (sceneType: unknown) => {
    form.current?.setFieldsValue({ planType: planTypeFor(sceneType) })
    form.current?.setFieldsConfig({ resultRemark: { required: isRemarkNeeded(sceneType) } })
  }
  const { submit } = useSubmit(
    () => Apis.repair.submitResult(sentResult(order, form.current?.getFieldsValue()[0] ?? start)),
    {
      validate: () => form.current?.validateFields(),
      success: '提交成功，等待审核',
      events: ['refresh:list:repair'],
      onDone: () => leadOn(navigation, 1, '/repair/detail', { id: order.id }),
    },
  )
  return (
    <>
      <ScrollArea ref={scroll} style="flex-1" contentContainerStyle="pb-12">
        <SchemaForm
          ref={form}
          fields={fields}
          initialValues={start}
          scrollRef={scroll}
          onValuesChange={(changed) => {
            if ('sceneType' in changed) chooseScene(changed.sceneType)
          }}
        />
      </ScrollArea>
      <Footer>
        <Button size="xxl" onPress={() => submit()}>
          提交
        </Button>
      </Footer>
      <ModalBottom visible={showsExample} title="更换配件对比照片示例" onHide={() => setShowsExample(false)}>
        <ModalContentPhotoExample />
      </ModalBottom>
    </>
  )
}

/** What has come of an off-site repair, with photos of each part. */
export default function FillFaultInfoSubmit({
  navigation,
  route,
}: ScreenProps<'/repair/fill-fault-info-submit'>) {
  const { id, againSubmit = false } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.repair.detail, {
    query: { id },
    manual: !id,
    isLoading: true,
  })
  return (
    <Page>
      <Header title={againSubmit ? '修改处理结果' : '填写处理结果'} />
      {data?.id ? (
        <ResultForm key={data.id} order={data} isAgain={againSubmit} navigation={navigation} />
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={refresh} />
      )}
    </Page>
  )
}
