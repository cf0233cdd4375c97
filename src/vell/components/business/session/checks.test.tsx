import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { provideNavigation, type AppNavigation } from '@/services/context'
import { store } from '@/services/store'
import { Authenticator } from './Authenticator'
import { useAuth } from './useAuth'
import { useCustomer } from '../customer/useCustomer'
import { useProject } from '../project/useProject'

const push = jest.fn()
provideNavigation({ push } as unknown as AppNavigation)

const allow = (...codes: string[]) =>
  act(() => store.setState({ authorityList: codes.map((permissionCode) => ({ permissionCode })) }))

test('guarded content comes and goes with the very right', () => {
  render(
    <Authenticator code="ORDER_CANCEL">
      <Text>取消订单</Text>
    </Authenticator>,
  )
  allow('order_cancel', 'ORDER_CANCEL_ALL')
  expect(screen.queryByText('取消订单')).toBeNull()
  allow('ORDER_CANCEL')
  expect(screen.getByText('取消订单')).toBeTruthy()
  allow()
  expect(screen.queryByText('取消订单')).toBeNull()
})

test('a permission counts at any depth of the tree', () => {
  const { result } = renderHook(useAuth)
  expect(result.current.checkPermission('FILTER_BD')).toBe(false)
  const leaf = { permissionCode: 'FILTER_BD', children: null }
  act(() =>
    store.setState({ permissions: [{ permissionCode: 'CRM', children: [{ children: [leaf] }] }, leaf] }),
  )
  expect(result.current.checkPermission('FILTER_BD')).toBe(true)
  expect(result.current.checkPermission('FILTER')).toBe(false)
})

test('an incomplete record stops the action, and its form opens only to who may edit it', async () => {
  const { result } = renderHook(() => ({ ...useCustomer(), ...useProject() }))
  render(<OverlayHost />)
  const check = (run: (checks: typeof result.current) => boolean) => {
    let isComplete: boolean | undefined
    act(() => void (isComplete = run(result.current)))
    return isComplete
  }
  const answer = () => act(async () => fireEvent.press(screen.getByText('去补充')))

  expect(check(({ customerValidate }) => customerValidate({ idCardNo: '4201' }, ''))).toBe(true)
  expect(
    check(({ addressValidate }) => addressValidate({ areaAddress: { lat: '30.5', lng: 114 } }, '')),
  ).toBe(true)
  expect(screen.queryByText('去补充')).toBeNull()

  expect(check(({ addressValidate }) => addressValidate({ areaAddress: { lat: 0, lng: 114 } }, ''))).toBe(
    false,
  )
  await answer()
  expect(screen.getByText('无编辑工程权限，请先维护权限')).toBeTruthy()

  allow('CUSTOMER_EDIT')
  const customer = { id: 7, idCardNo: '' }
  expect(check(({ customerValidate }) => customerValidate(customer, '无法发起线上签约'))).toBe(false)
  expect(screen.getByText('无法发起线上签约')).toBeTruthy()
  await answer()
  expect(push).toHaveBeenCalledWith('/customer/form', customer)
})
