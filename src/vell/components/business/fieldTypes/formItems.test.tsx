/*
 * Mounts real forms with the business types and checks what the form holds after presses, typing
 * and answers from other screens. Requests are answered from `replies`, and navigation is only
 * recorded in `opened`, with `top` as the name of the current route; these three are shared and
 * reset before each test. The usual path is to mount with `show`, press a field so that it asks,
 * emit the answer as an event and compare `form.getValues()`. The last block takes its cases from
 * the keys of `formItems`, so a new type is tested with malformed values as soon as it is added
 * there.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Form } from '@/kit/form/Form'
import { sentFields } from '@/kit/form/sent'
import type { FormField, FormHandle } from '@/kit/form/types'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { eventEmitter } from '@/services/events'
import type { EventName } from '@/services/events'
import { sendThrough } from '@/services/request/endpoint'
import { store } from '@/services/store'
import { formItems } from './formItems'

/** What the server answers to a path's last word; a path that is not there fails. */
const replies: Record<string, unknown> = {}
// A reply may also be a promise: the caller then waits until the test settles it, which is how the
// licence test holds a reading back.
sendThrough(async (url) => {
  const name = url.split('/').at(-1) ?? ''
  // Asks for the key and not for a truthy reply, so that null or undefined can be given as an
  // answer too.
  if (!(name in replies)) throw new Error('网络异常')
  return replies[name]
})

const opened = jest.fn()
let top = '/form'
/**
 * Push and navigate share this recorder, so these tests do not tell one from the other.
 */
const open = (...target: unknown[]) => opened(...target)
provideNavigation({
  push: open,
  navigate: open,
  // Reads `top` at each call, so a test can change the current route after the form is drawn.
  getState: () => ({ index: 0, routes: [{ name: top }] }),
} as Partial<AppNavigation> as AppNavigation)

/**
 * Uses real time inside `act`. Even a wait of 0 lets a timer turn pass, and with it the promises
 * that are already settled.
 */
const wait = (time = 0) => act(() => new Promise<void>((done) => setTimeout(done, time)))
const emit = (event: EventName, answer?: unknown) => act(async () => eventEmitter.emit(event, answer))
const press = (label: string | RegExp) => act(async () => fireEvent.press(screen.getByLabelText(label)))
const pressText = (text: string) => act(async () => fireEvent.press(screen.getByText(text)))

/**
 * Mounts the overlay host beside the form, because sheets opened by a field are drawn there and
 * not inside the field.
 */
async function show(fields: FormField[], initialValues: object = {}) {
  const form: { current: FormHandle | null } = { current: null }
  render(
    <>
      <Form ref={form} fields={fields} initialValues={initialValues} />
      <OverlayHost />
    </>,
  )
  // The fields come through dynamic imports; without this pause the first query would look for a
  // field that is not drawn yet.
  await wait(50)
  return form.current!
}

beforeEach(() => {
  opened.mockClear()
  top = '/form'
  // Emptied key by key, since the request handler above keeps reading this same object.
  for (const name of Object.keys(replies)) delete replies[name]
})

test('fields of one event take only their own answers, and can be emptied', async () => {
  const form = await show(
    [
      { name: 'one', type: 'project', label: '工程', required: true },
      { name: 'some', type: 'multiProject', label: '相关工程' },
    ],
    { some: null },
  )
  // Only the required field is named: the list holds null and passes.
  await act(() => expect(form.validate()).rejects.toThrow('工程：必填'))
  await press('工程：请选择')
  await emit('pick:project', { id: 8, projectName: '二期厂房' })
  await pressText('添加工程')
  // The list has asked last, so the array goes to it, although both fields wait for the same
  // event. The first field keeps its 8.
  await emit('pick:project', [{ id: 9, projectName: '会展中心' }, { id: 10 }])
  // The single field keeps just the id, the list whole records, even one without a name.
  expect(form.getValues()).toEqual({ one: 8, some: [{ id: 9, projectName: '会展中心' }, { id: 10 }] })
  await press('移除会展中心')
  await press('清空工程')
  expect(form.getValues()).toEqual({ one: null, some: [{ id: 10 }] })
})

test('an address corrected by hand keeps the letters in their order and the supplement apart', async () => {
  // The full address is city, address and supplement in a row: taking 武汉市 and 珞喻路 from its front
  // leaves 3号楼 for the second box.
  const value = {
    lat: 30.5,
    lng: 114.4,
    cityName: '武汉市',
    address: '珞喻路',
    fullAddress: '武汉市珞喻路3号楼',
  }
  const form = await show([{ name: 'place', type: 'customerAddress', label: '地址', readOnly: false }], {
    place: value,
  })
  // Several elements carry this label, and the last is the text box. It is looked up anew each
  // time, as its value changes with each letter.
  const box = () => screen.getAllByLabelText('地址').at(-1)!
  // Each letter is added to what the box shows at that moment, so a box that lagged behind the
  // form would lose or misplace one.
  for (const letter of '东段') {
    await act(async () => fireEvent.changeText(box(), `${box().props.value}${letter}`))
  }
  expect(box().props.value).toBe('武汉市珞喻路东段')
  expect(screen.getByLabelText('补充地址').props.value).toBe('3号楼')
  // Only the joined text changes; `address` and the coordinates stay as they were.
  expect(form.getValues().place).toEqual({ ...value, fullAddress: '武汉市珞喻路东段3号楼' })

  // A required address must not pass without a text.
  await act(async () => fireEvent.changeText(screen.getByLabelText('补充地址'), ''))
  await act(async () => fireEvent.changeText(box(), ''))
  // With both boxes empty the whole value becomes null, coordinates and city included.
  expect(form.getValues().place).toBeNull()
})

test('two lists of machines on one form never take each other’s answers', async () => {
  // Neither unreadable extra data nor a null mapping may keep a row from being drawn.
  const lines = [
    { num: 1, extInfo: '{broken' },
    { num: 2, spuMapping: { mappings: [null] } },
  ]
  const form = await show(
    [
      { name: 'a', type: 'device' },
      { name: 'b', type: 'device', disabled: true, editable: true },
    ],
    { a: lines, b: lines },
  )
  // The second list is disabled but editable: its rows open, yet it offers no button for adding.
  expect(screen.getAllByText('添加设备')).toHaveLength(1)
  // Both lists show a row with two machines; the second match is the one in list b.
  await act(async () => fireEvent.press(screen.getAllByRole('button', { name: '×2台' })[1]!))
  const [route, { eventType, index, defaultValue }] = opened.mock.calls[0]
  expect({ route, index, defaultValue }).toEqual({
    route: '/device/form@excavator',
    index: 1,
    defaultValue: lines[1],
  })
  // Index 1 is replaced first, then index 0 is removed by its count of 0, which leaves just the
  // line with 5. The other way round, index 1 would no longer exist.
  await emit(eventType, { index: 1, value: { num: 5 } })
  await emit(eventType, { index: 0, value: { num: 0 } })
  expect(form.getValues()).toEqual({ a: lines, b: [{ num: 5 }] })

  // With the picking screen already on top, another press must not open it again, so the count
  // stays at the one call from before.
  top = '/device/picker@excavator'
  await act(async () => fireEvent.press(screen.getByText('添加设备')))
  expect(opened).toHaveBeenCalledTimes(1)
})

test('no machine gets lost when two lines with equal terms go into the cart', async () => {
  const line = { spuId: 1, num: 2 }
  await show([{ name: 'devices', type: 'device' }], { devices: [line, { ...line }] })
  await act(async () => fireEvent.press(screen.getByText('添加设备')))
  // The cart is an object with one entry per kind of line, so equal lines have to be added up, 2 +
  // 2 = 4, or one would overwrite the other. The key itself is left open here.
  expect(Object.values(opened.mock.calls[0][1].defaultValue)).toEqual([{ spuId: 1, num: 4 }])
})

test('a customer’s signing subjects are never offered for another customer', async () => {
  replies['get-customer-sign-subject'] = {
    enterpriseSubjectList: [{ id: 1, name: '宏达公司' }],
    personalSubjectList: [null, { id: 2, name: '周涛' }],
  }
  const subject = { name: 'subject', label: '主体', labelKey: 'name', valueKey: 'id' }
  // The value is the text '2' while the record has the number 2; the field still has to find the
  // name 周涛.
  const form = await show([{ ...subject, type: 'signSubject', customerId: 7 }], { subject: '2' })
  await press('主体：周涛')
  await act(async () => fireEvent.press(screen.getAllByRole('radio')[0]!))
  await pressText('确定')
  await press('清空主体')
  await press('主体：请选择')
  // After clearing, neither option is marked: the choice confirmed before does not live on in the
  // sheet.
  expect(screen.getAllByRole('radio', { checked: false })).toHaveLength(2)

  // From here on the request fails, so a radio that still showed could only come from the former
  // customer.
  delete replies['get-customer-sign-subject']
  act(() => form.setConfigs({ subject: { customerId: 8 } }))
  await wait(50)
  expect(screen.queryAllByRole('radio')).toHaveLength(0)
})

test('a licence that is read while the list changes reaches its own company', async () => {
  // Replaced at once by the promise below, whose executor runs synchronously; the empty function
  // only gives the variable a start value.
  let read: (reading: object) => void = () => undefined
  replies['get-enterprise-business-licence-info'] = new Promise((done) => (read = done))
  const company = { id: 1, name: '宏达', unifiedSocialCreditCode: 'x1' }
  const form = await show([{ name: 'companies', type: 'enterprise' }], { companies: [company, null] })
  // Found by its props, so that `onChange` can be called directly with a finished upload, without
  // a photo picker.
  const uploader = screen.UNSAFE_getAllByProps({ 'aria-label': '宏达营业执照' })[0]!
  act(() => void uploader.props.onChange({ value: [{ presignedUrl: 'https://files/licence' }] }))
  await pressText('添加所属企业')
  // The list grows while the reading is still open, so the result must be placed by company and
  // not by a remembered copy of the list.
  await emit('change:enterprise', { id: 2, name: '中南' })
  // The id '1' is the company with id 1 again, so no third entry appears.
  await emit('change:enterprise', { id: '1', name: '宏达' })
  // The code differs from the stored one in case only and still counts as the same company.
  await act(async () => read({ ocrRecognizeResult: true, creditCode: 'X1' }))
  await wait(20)
  expect(form.getValues()).toEqual({
    companies: [
      { ...company, customerPictureFile: { presignedUrl: 'https://files/licence' } },
      { id: 2, name: '中南' },
    ],
  })
})

test('an identity card is taken from its screen; without its number the name stays', async () => {
  const form = await show([{ name: 'card', type: 'idCard', customerName: '周涛', verified: true }])
  await act(async () => fireEvent.press(screen.getByText('添加身份证信息')))
  expect(opened).toHaveBeenCalledWith(
    '/customer/identity/form',
    expect.objectContaining({ customerName: '周涛', verified: true }),
  )
  await emit('change:identity', { idCardNo: '420102', customerName: '周涛', photos: {} })
  await press('移除420102')
  expect(form.getValues()).toEqual({ card: { customerName: '周涛' } })
})

describe('the shop’s main photo', () => {
  const photo = (name: string, checkStatus?: number) => ({ url: `https://files/${name}`, checkStatus })
  const approved = [photo('old')]
  const replaces = '上传店铺主图'
  const opens = '查看店铺主图'

  // The columns are the photos in force, the check status, the label of the button, the notice and
  // the mark. An undefined list differs from an empty one: as long as it is unknown, a rejected
  // photo gets its notice but no mark.
  test.each<[string, unknown, number | undefined, string, RegExp | null, string | null]>([
    ['nothing in force, under review', [], 1, opens, null, '审核中'],
    ['one in force, under review', approved, 1, opens, /原主图仍然生效。查看原主图/, '审核中'],
    ['approved', approved, 2, replaces, null, null],
    ['one in force, rejected', approved, 3, replaces, /审核未通过，\s*原因：模糊。/, null],
    ['nothing in force, rejected', [null], 3, replaces, /原因：模糊。请重新上传/, '未通过'],
    ['not known yet, rejected', undefined, 3, replaces, /原因：模糊。请重新上传/, null],
    ['fresh', approved, undefined, replaces, null, null],
  ])('%s', async (_, storeEffectiveMainPics, checkStatus, label, notice, mark) => {
    // Set before the form is drawn, so that the first drawing already knows the photos in force.
    store.setState({ merchant: { storeEffectiveMainPics } as never })
    await show([{ name: 'photo', type: 'zelMainImage' }], {
      photo: [{ ...photo('new', checkStatus), checkRemark: '模糊' }],
    })
    screen.getByLabelText(label)
    if (notice) screen.getByText(notice)
    else expect(screen.queryByText(/原主图|未通过|重新上传/)).toBeNull()
    // Both marks are looked for in each case, so the wrong one cannot show unnoticed beside the
    // right one.
    for (const text of ['审核中', '未通过'])
      expect(screen.queryAllByText(text)).toHaveLength(text === mark ? 1 : 0)
  })
})

test('models that another page writes into a category come back into the form', async () => {
  const entry = { secondCategoryId: 11, modelRangeFlag: true, modelRangeList: null, categoryPhotos: [] }
  const data = [{ id: 1, name: '高空设备', subNode: [{ id: '11', name: '剪叉车' }] }]
  const form = await show([{ name: 'scopes', type: 'zelCategoryPicker', data }], {
    scopes: [{ firstCategoryId: '1', secondCategoryInfoList: [entry] }],
  })
  await act(async () => fireEvent.press(screen.getByText('型号管理')))
  const [, { secondCategory, onResult }] = opened.mock.calls[0]
  // The name comes from the offered tree, where the id is the text '11', while the entry holds the
  // number 11.
  expect(secondCategory).toMatchObject({ name: '剪叉车' })
  // Writes straight into the object handed over, as the other page does; the form learns of it
  // only through `onResult`.
  secondCategory.modelRangeList = [{ id: 5, name: 'JCPT1008HD' }]
  await act(async () => onResult())
  screen.getByText('型号：JCPT1008HD')
  screen.getByText('更多')
  expect(form.getValues()).toMatchObject({
    scopes: [{ secondCategoryInfoList: [{ modelRangeFlag: true, modelRangeList: [{ id: 5 }] }] }],
  })
})

describe.each(Object.keys(formItems))('%s', (type) => {
  // Serves as value, data and options alike: missing entries, objects without fields, and null
  // where a list is expected.
  const gaps = [null, {}, { id: 1, secondCategoryInfoList: [null, {}], skuList: null }]
  // Each value sits in an array of its own, because a row is spread into arguments; otherwise
  // `gaps` would arrive as three.
  test.each([[null], ['text'], [7], [{}], [gaps], [{ photos: null, mappings: [null] }]])(
    'bears %j',
    async (value) => {
      const form = await show(sentFields([{ name: 'odd', type, label: '项目', data: gaps, options: gaps }]), {
        odd: value,
      })
      expect(screen.queryByText('加载失败，点击重试')).toBeNull()
      // Drawing alone must not rewrite the value, not even to tidy it up.
      expect(form.getValues()).toEqual({ odd: value })
    },
  )
})
