/*
 * Renders `List` with fake timers and checks what ends up on the screen: row indexes, another try
 * after a failed page, repeated keys and a late layout event. Most texts are awaited, since rows
 * need not be there right after the render.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { List } from './List'
import { Text } from './Text'

const rows = ['剪叉式', '曲臂式', '直臂式']

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('rows, two side by side, come with their own places', async () => {
  render(
    <List data={rows} numColumns={2} renderItem={({ item, index }) => <Text>{`${index} ${item}`}</Text>} />,
  )
  // The third row opens the second line: 1 * 2 + 0 = 2.
  expect(await screen.findByText('2 直臂式')).toBeTruthy()
})

test('a list whose first page fails offers another try', async () => {
  const onRequest = jest.fn(async ({ setData }) => {
    // Jest records a call before running it, so the length is already 1 during the first one.
    if (onRequest.mock.calls.length === 1) throw new Error('网络异常')
    setData(rows)
  })
  render(<List query={{}} onRequest={onRequest} renderItem={({ item }) => <Text>{String(item)}</Text>} />)
  fireEvent.press(await screen.findByText('重新加载'))
  expect(await screen.findByText('曲臂式')).toBeTruthy()
})

// The second row has no id and falls back to its index 1, so all three keys are "1".
test('rows with the same key are all drawn', async () => {
  render(
    <List
      data={[{ id: 1, name: '剪叉式' }, { name: '曲臂式' }, { id: 1, name: '直臂式' }]}
      keyExtractor={({ id }, index) => String(id ?? index)}
      renderItem={({ item }) => <Text>{item.name}</Text>}
    />,
  )
  await screen.findByText('直臂式')
  expect(screen.getByText('剪叉式')).toBeTruthy()
  expect(screen.getByText('曲臂式')).toBeTruthy()
})

test('a row that is measured after it has gone does no harm', async () => {
  const draw = (data: string[]) => <List data={data} renderItem={({ item }) => <Text>{item}</Text>} />
  const { rerender } = render(draw(rows))
  let box = (await screen.findByText('直臂式')).parent
  while (box && !box.props.onLayout) box = box.parent
  // Taken before the rerender, while the row at index 2 still exists.
  const { onLayout } = box!.props as { onLayout: (event: object) => void }
  rerender(draw(['剪叉式']))
  act(() => onLayout({ nativeEvent: { layout: { x: 0, y: 0, width: 10, height: 10 } } }))
  expect(screen.getByText('剪叉式')).toBeTruthy()
})
