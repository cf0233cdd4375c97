/*
 * Checks that the kit's components bear data that breaks their types. One table draws list
 * components with holes, null and a record, another gives unknown names for types and sizes, and a
 * single test puts records where text belongs. `odd` only quiets the type checker, so the values
 * reach the components unchanged. A component that throws while it is drawn fails its test.
 */
import { render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Badge } from './Badge'
import { Banner } from './Banner'
import { Button } from './Button'
import { ButtonGroup } from './ButtonGroup'
import { Cascader } from './Cascader'
import { CategoryPickerCommon } from './CategoryPickerCommon'
import { CheckList } from './CheckList'
import { CrossTable } from './CrossTable'
import { Empty } from './Empty'
import { Form } from './form/Form'
import { Input } from './Input'
import { LabelValueList } from './LabelValueList'
import { List } from './List'
import { Radio } from './Radio'
import { Selector } from './Selector'
import { Table } from './Table'
import { Text } from './Text'
import { Timeline } from './Timeline'
import { Uploader } from './Uploader'

// What servers send in place of what their description promises: holes in lists, records for lists, new names.
const odd = <Type,>(value: unknown) => value as Type
/**
 * The same text stands under each key, so it can be found whichever of them a component reads.
 */
const row = { label: '好的', value: 1, name: '好的', children: '好的' }
const holed = odd<(typeof row)[]>([null, row, undefined])
/**
 * Has an entry under 0 but neither a length nor array methods, so calling `map` on it would throw.
 */
const record = odd<(typeof row)[]>({ 0: row })

/**
 * Functions rather than finished elements, so each test can draw its component with three kinds of
 * data. `CrossTable` takes rows of cells: there the data stands in as one row, beside a row with a
 * hole and a titled cell.
 */
const lists: [string, (data: typeof holed | null) => ReactElement][] = [
  ['Selector', (data) => <Selector options={data} />],
  ['Radio.Group', (data) => <Radio.Group options={data} />],
  ['CheckList', (data) => <CheckList data={data} selectedData={data} />],
  ['Cascader', (data) => <Cascader data={data} />],
  ['CategoryPickerCommon', (data) => <CategoryPickerCommon data={data} value={data} />],
  ['Table', (data) => <Table data={data} columns={[{ title: '名称', render: 'label' }]} />],
  [
    'CrossTable',
    (data) => (
      <CrossTable rowHeaders={[]} data={odd<{ title: string }[][]>([data, [null, { title: '好的' }]])} />
    ),
  ],
  ['Timeline', (data) => <Timeline data={data} renderContent={({ item }) => <Text>{item.label}</Text>} />],
  [
    'List',
    (data) => <List scrollEnabled={false} data={data} renderItem={({ item }) => <Text>{item.label}</Text>} />,
  ],
  ['LabelValueList', (data) => <LabelValueList data={data} />],
  ['ButtonGroup', (data) => <ButtonGroup data={data} />],
  ['Uploader', (data) => <Uploader value={data} maxFiles={9} />],
  ['Uploader.Image', (data) => <Uploader.Image value={data} maxFiles={9} />],
  ['Uploader.ID', (data) => <Uploader.ID value={odd(data)} />],
  ['Input.Group', (data) => <Input.Group fields={data} value={odd(data)} />],
  ['Input.StickTags', (data) => <Input.StickTags options={data} value={odd(data)} />],
  ['Form', (data) => <Form fields={odd(data)} initialValues={odd(data)} />],
]

test.each(lists)('%s draws what a list with holes holds, and survives null and a record', (_, draw) => {
  render(draw(holed))
  const isText =
    screen.queryAllByText(/好的/).length > 0 || screen.queryAllByLabelText(/好的|图片|身份证/).length > 0
  // Must come before the next renders, since `screen` looks at the latest one. A label counts as
  // well as a text, for components that show a picture.
  expect(isText).toBe(true)
  // Nothing is looked up here: it is enough that drawing doesn't throw.
  for (const none of [null, record]) render(draw(none))
})

test('a record in the place of a text is passed over', () => {
  render(
    <>
      <Text>{odd<string>({ zh: '坏的' })}</Text>
      <Text>
        {odd<string>({})}好的{[odd<string>([{}])]}
      </Text>
    </>,
  )
  // A string matches the whole text, so a trace of a record, such as "[object Object]" beside the
  // words, would fail here. React itself throws on a plain object as a child.
  screen.getByText('好的')
})

test.each<[string, ReactElement]>([
  [
    'Badge',
    <Badge key="" color="rainbow" size={odd('huge')} type={odd('new')}>
      好的
    </Badge>,
  ],
  [
    'Button',
    <Button key="" type={odd('new')} size={odd('huge')}>
      好的
    </Button>,
  ],
  [
    'Banner',
    <Banner key="" type={odd('new')}>
      好的
    </Banner>,
  ],
  [
    'Empty',
    <Empty key="" type={odd('new')}>
      好的
    </Empty>,
  ],
])('%s takes the usual look for a name that it does not know', (_, element) => {
  // The unknown name must neither throw nor hide the content; the look itself isn't compared.
  render(element)
  expect(screen.getByText('好的')).toBeVisible()
})
