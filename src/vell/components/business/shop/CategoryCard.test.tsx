import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { CategoryCard } from './CategoryCard'

test('the photos open on a screen of their own, over that of the categories', async () => {
  const form = { name: '/merchant/manage/form', params: { field: 'storeBusinessScopeInfos' } }
  const stack: object[] = [form]
  provideNavigation({
    push: (name: string, params?: object) => void stack.push({ name, params }),
    navigate: (name: string, params?: object) => void stack.splice(0, 1, { name, params }),
  } as Partial<AppNavigation> as AppNavigation)
  render(<CategoryCard name="挖掘机" entry={{}} onModelsPress={jest.fn()} />)
  await act(async () => fireEvent.press(screen.getByText('图片管理')))
  expect(stack).toEqual([form, { ...form, params: { field: 'secondCategoryInfoList' } }])
})
