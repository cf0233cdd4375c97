import { useRef, useState } from 'react'
import { limitText } from '@/components/business/machine/limitText'
import { useStorageScope } from '@/components/business/machine/useStorageScope'
import { MapPicker } from '@/components/business/map/MapPicker'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Form } from '@/kit/form/Form'
import type { Checked, FormField, FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useIsMounted } from '@/kit/hooks/useIsMounted'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { AddressRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { ask, Loading } from '@/services/overlays'
import type { ScreenNavigation, ScreenProps } from '@/services/routes'

type Values = { name?: string; type?: number }

const NAME_LENGTH = 20
const NAMELESS = '名称不能为空'

const isBlank = (text: unknown) => !String(text ?? '').trim()

const fields: FormField<Values>[] = [
  { type: 'group' },
  {
    name: 'name',
    label: '修改暂存地名称',
    required: true,
    autoFocus: true,
    multiline: false,
    maxLength: NAME_LENGTH,
    helpText: '可点击修改暂存地名称',
    rules: [({ value }: Checked) => !isBlank(value) || NAMELESS],
  },
  {
    name: 'type',
    type: 'selector',
    label: '暂存地类型',
    required: true,
    appearance: 'button',
    columns: 2,
    options: [
      { label: '临时仓', value: 1 },
      { label: '大修厂', value: 2 },
    ],
  },
]

type DetailsProps = {
  place: AddressRecord
  distanceLimit?: number
  navigation: ScreenNavigation
  changePlace: () => void
}

function Details({ place, distanceLimit, navigation, changePlace }: DetailsProps) {
  const scope = useStorageScope()
  const form = useRef<FormHandle<Values>>(null)
  const isMounted = useIsMounted()
  const isStillFocused = useIsStillFocused()
  const recordOf = (values: Values) => ({ ...values, ...place, ...scope })

  /** Asks before a place is added close to others: it may exist already under another name. */
  const askAboutNeighbours = async (values: Values) => {
    const release = Loading.hold({ delay: 500 })
    const near = listOf(await Apis.storageLocation.check(recordOf(values)).finally(release))
    if (!near.length) return
    if (!isMounted() || !isStillFocused()) throw new Error()
    const names = near.map(({ name }) => name).join(',')
    const text = `当前定位和${names}距离小于${limitText(distanceLimit)}，请确认是否添加`
    const question = { title: '是否继续添加', text, confirmText: '继续添加', cancelText: '取消' }
    if (!(await ask(question))) throw new Error()
  }

  const { submit } = useSubmit((values: Values) => Apis.storageLocation.add(recordOf(values)), {
    validate: askAboutNeighbours,
    events: ['refresh:storage-location'],
    // While this was sent, the user may have gone back to the map to change the address: he stays there.
    onDone: () => void (isMounted() && navigation.goBack()),
  })

  return (
    <Form<Values>
      ref={form}
      fields={fields}
      initialValues={{ name: (place.addressTitle ?? '').slice(0, NAME_LENGTH) }}
      submitText="提交保存"
      prepend={
        <Card style="row items-center gap-12">
          <View style="flex-1 gap-4">
            <Text style="text-16 text-500">{place.addressTitle}</Text>
            <Text style="text-12 text-2">{place.address}</Text>
          </View>
          <Button type="secondary" size="sm" onPress={changePlace}>
            修改地址
          </Button>
        </Card>
      }
      onValuesChange={({ name, value }) => {
        if (name !== 'name') return
        form.current?.setConfigs({ name: { errorText: isBlank(value) ? NAMELESS : undefined } })
      }}
      onSubmit={({ values }) => submit(values)}
    />
  )
}

/** Adds a place where machines may stand for a while: first where it is, then what it is. */
export default function StorageLocationCreate({
  navigation,
  route,
}: ScreenProps<'/storage-location/create'>) {
  const [shown, setShown] = useState<AddressRecord>()
  const [chosen, setChosen] = useState<AddressRecord>()
  const [isPending, setIsPending] = useState(false)

  const changePlace = () => {
    setShown(undefined)
    setChosen(undefined)
  }

  if (chosen) {
    return (
      <Page>
        <Header />
        <Details
          place={chosen}
          distanceLimit={route.params?.distanceLimit}
          navigation={navigation}
          changePlace={changePlace}
        />
      </Page>
    )
  }
  return (
    <Page>
      <Header
        Right={
          <Button type="flat" disabled={isPending} onPress={() => setChosen(shown)}>
            确定
          </Button>
        }
      />
      <MapPicker onChange={({ value }) => setShown(value)} onPending={setIsPending} />
    </Page>
  )
}
