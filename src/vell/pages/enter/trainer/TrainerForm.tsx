import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Field } from '@/kit/Field'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Input } from '@/kit/Input'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import type { NoticeTrainee } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import type { ParamsOf, ScreenNavigation, ScreenProps } from '@/services/routes'
import { idCardFault, nameFault } from './person'

const fields = [
  { name: 'name', label: '姓名', faultOf: nameFault },
  { name: 'idCardNo', label: '身份证号', faultOf: idCardFault },
] as const

type FieldName = (typeof fields)[number]['name']
type Props = Partial<ParamsOf<'/enter/trainer-form'>> & { navigation: ScreenNavigation }

function Trainee({ noticeOrderId, deliveryOrderId, navigation, ...given }: Props) {
  const [person, setPerson] = useState<NoticeTrainee>(given)
  const [faults, setFaults] = useState<Partial<Record<FieldName, string>>>({})
  const isKnown = Boolean(person.id)

  const { submit } = useSubmit(
    async () => {
      const sent = { ...person, name: person.name ?? '', idCardNo: person.idCardNo ?? '' }
      const { addTraner, editTraner } = Apis.enter.notice
      if (!isKnown) return { ...sent, id: await addTraner({ ...sent, noticeOrderId, deliveryOrderId }) }
      await editTraner({ ...sent, noticeOrderId, deliveryOrderId })
      return sent
    },
    {
      success: '操作成功',
      events: ['ENTER_NOTICE_DETAIL_REFRESH', 'refresh:delivery-detail'],
      onDone(saved) {
        eventEmitter.emit('ENTER_ADD_TRAINER', saved)
        navigation.goBack()
      },
    },
  )

  return (
    <Page>
      <Header title={`${isKnown ? '编辑' : '添加'}接受培训人员`} />
      <ScrollArea style="flex-1">
        <Card type="rows">
          {fields.map(({ name, label, faultOf }) => (
            <Field
              key={name}
              required
              layout="horizontal"
              label={label}
              errorText={faults[name]}
              style="pv-12"
            >
              {/* The fragment has the field only frame the input: `faultOf` checks it, not the rules of the field. */}
              <>
                <Input
                  aria-label={label}
                  multiline={false}
                  ungrouped={name === 'idCardNo'}
                  placeholder="请填写"
                  value={person[name] ?? ''}
                  onChange={({ value }) => {
                    setPerson((held) => ({ ...held, [name]: value }))
                    setFaults((held) => ({ ...held, [name]: faultOf(value) }))
                  }}
                />
              </>
            </Field>
          ))}
        </Card>
      </ScrollArea>
      <Footer>
        <Button
          size="xxl"
          disabled={!person.name || fields.some(({ name }) => faults[name])}
          onPress={() => submit()}
        >
          确定
        </Button>
      </Footer>
    </Page>
  )
}

/** Somebody on the site who was shown how the machines work: to add, or to correct. */
export default function TrainerForm({ navigation, route }: ScreenProps<'/enter/trainer-form'>) {
  const { id, deliveryOrderId } = route.params ?? {}
  return <Trainee key={`${deliveryOrderId} ${id}`} {...route.params} navigation={navigation} />
}
