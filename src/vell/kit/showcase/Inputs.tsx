/*
 * Shows the input widgets in two ways. Most are described as data in `fields` and drawn by the
 * form, which starts from `values`; the rest are its children, and their values live in this
 * component's own state. Field names are the link between `fields` and `values`, so renaming one
 * means renaming it in both. Submitting shows a toast and sends nothing.
 */
import { useState } from 'react'
import { Toast } from '@/services/overlays'
import { Card } from '../Card'
import { Cascader } from '../Cascader'
import { CategoryPickerCommon } from '../CategoryPickerCommon'
import { CheckList } from '../CheckList'
import { Form } from '../form/Form'
import type { FormField } from '../form/types'
import { NumberInput } from '../NumberInput'
import { Radio } from '../Radio'
import { Selector } from '../Selector'
import { Text } from '../Text'

/**
 * Index 0 is falsy, so the first customer alone gets the label; the others get an empty one.
 */
const customers = ['上海宏远建设有限公司', '上海宏图机械租赁有限公司', '苏州宏大建筑工程有限公司'].map(
  (name, index) => ({ name, label: index ? '' : '最近联系' }),
)
/**
 * Stands in for a server's search and answers both customer fields. '上海' finds two of the three,
 * '宏' finds all, and so does an empty text, since every string includes it. It is async because
 * `request` is given a function that answers with a promise.
 */
const findCustomers = async (text: string) => customers.filter(({ name }) => name.includes(text))

/**
 * Shared by two form fields, the three selectors below and, cut to its first two entries, the
 * radio. Changing a value here means changing `values`, `disabledValues` and the start of `chosen`
 * too.
 */
const models = [
  { label: '剪叉式', value: 1 },
  { label: '曲臂式', value: 2 },
  { label: '直臂式', value: 3 },
  { label: '挖掘机', value: 4 },
]

/**
 * Entries of type 'group' carry a title and no name: they head the fields that follow, so order
 * matters. 'inputGroup' nests fields of its own, and 'inputStickTags' lists its parts as
 * `options`. `length` and `width` are named inside `size`, not beside it.
 */
const fields: FormField[] = [
  { type: 'group', title: '客户' },
  { name: 'customer', type: 'inputSearch', label: '客户名称', required: true, request: findCustomers },
  { name: 'contact', type: 'inputAutocomplete', label: '联系人单位', request: findCustomers },
  { name: 'phone', label: '联系电话', keyboardType: 'phone-pad', maxLength: 11, required: true },
  { name: 'code', label: '客户编号', layout: 'horizontal', disabled: true, required: true },
  { name: 'remark', label: '备注', multiline: true, countable: true, maxLength: 100 },
  { type: 'group', title: '设备' },
  {
    name: 'count',
    type: 'inputNumber',
    label: '台量',
    min: 1,
    max: 10,
    layout: 'horizontal',
    required: true,
  },
  { name: 'model', type: 'selector', label: '设备类型', options: models, appearance: 'button', columns: 3 },
  { name: 'extras', type: 'selector', label: '附加服务', options: models, multiple: true },
  { name: 'side', type: 'radio', label: '运费承担', options: models.slice(0, 2) },
  { name: 'isUrgent', type: 'toggle', label: '加急', layout: 'horizontal' },
  {
    name: 'size',
    type: 'inputGroup',
    label: '场地尺寸',
    fields: [
      { name: 'length', label: '长（米）：', keyboardType: 'decimal-pad' },
      { name: 'width', label: '宽（米）：', keyboardType: 'decimal-pad' },
    ],
  },
  {
    name: 'visit',
    type: 'inputStickTags',
    label: '拜访记录',
    options: [
      { name: 'result', label: '拜访结果：', placeholder: '客户有哪些需求' },
      { name: 'next', label: '下一步：', defaultValue: '下周一再次上门，带上最新的报价和设备清单' },
    ],
  },
  { type: 'group', title: '照片和文件' },
  { name: 'photos', type: 'uploaderImage', label: '现场照片', maxFiles: 9, required: true },
  { name: 'card', type: 'uploaderID', label: '身份证', required: true },
  { name: 'plate', type: 'uploaderFormImage', label: '铭牌照片', layout: 'horizontal', required: true },
  { name: 'contract', type: 'uploader', label: '合同附件', maxFiles: 2, required: true },
]
/**
 * Builds a picture that needs no network: a square of one colour, written into the address itself.
 * The encoding is needed because a colour such as '#A9A2EA' starts with '#', which would otherwise
 * end the address there and leave the drawing cut off.
 */
const photo = (name: string, color: string) => ({
  name,
  presignedUrl: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 72 72"><rect width="72" height="72" fill="${color}"/></svg>`,
  )}`,
})
const photos = [photo('正面.jpg', '#A9A2EA'), photo('侧面.jpg', '#A8DCC3')]
/**
 * Seven of the sixteen named fields have no entry and start without a value, among them the
 * required `customer` and `plate`. The others must fit their field: `count` 3 lies within 1 to 10,
 * `extras` is a list because that selector takes several, and `side` 2 is the second of the
 * radio's two options. `idCardFront` is a list as well; slice(1) leaves it the second photo.
 */
const values = {
  photos,
  card: { idCardFront: photos.slice(1) },
  contract: [photo('上海宏远建设有限公司设备租赁框架合同（2026 年度盖章版）.pdf', '')],
  phone: '13800000001',
  code: 'KH-20261223',
  count: 3,
  model: 1,
  extras: [1, 3],
  side: 2,
}

/**
 * A tree of two levels for the three pickers at the end. The values differ across both levels, not
 * just among siblings. The category picker gets the first entry's own `children` as its value, so
 * 11 and 12 start out chosen.
 */
const parts = [
  {
    label: '动力系统',
    value: 1,
    children: [
      { label: '发动机', value: 11 },
      { label: '蓄电池', value: 12 },
    ],
  },
  { label: '行走系统', value: 2, children: [{ label: '轮胎', value: 21 }] },
]

export function Inputs() {
  const [isAgreed, setIsAgreed] = useState(false)
  // Typed unknown to take whatever the change event carries, hence the cast where it is handed
  // back to the input.
  const [count, setCount] = useState<unknown>(2)
  // The check list gets its own last answer back as `selectedData`; an empty list means nothing
  // has been picked yet.
  const [path, setPath] = useState<object[]>([])
  // All three selectors read and write this one list, so a choice made in one shows in the others.
  // The card version alone gets a function that draws its options; the other two get undefined.
  const [chosen, setChosen] = useState<number[]>([1])
  return (
    <Form fields={fields} initialValues={values} onSubmit={() => Toast.show('已提交')}>
      <Card style="gap-16">
        <NumberInput value={count as number} max={5} onChange={(event) => setCount(event.value)}>
          剪叉式 10 米
        </NumberInput>
        <Radio value={isAgreed} label="我已阅读并同意服务协议" onChange={() => setIsAgreed(!isAgreed)} />
        {(['list', 'card', 'badge'] as const).map((appearance) => (
          <Selector
            key={appearance}
            multiple
            appearance={appearance}
            options={models}
            disabledValues={[3]}
            color="purple"
            size="lg"
            value={chosen}
            onChange={(event) => setChosen(event.value)}
          >
            {appearance === 'card'
              ? ({ label, checked }) => <Text style={checked ? 'pa-12 text-primary' : 'pa-12'}>{label}</Text>
              : undefined}
          </Selector>
        ))}
      </Card>
      <Card style="gap-16">
        <CheckList data={parts} selectedData={path} onChange={setPath} />
        <Cascader data={parts} style="height-200" />
        <CategoryPickerCommon multiple data={parts} value={parts[0]?.children} style="height-160" />
      </Card>
    </Form>
  )
}
