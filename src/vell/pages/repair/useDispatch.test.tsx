import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Button } from '@/kit/Button'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { Apis } from '@/services/apis'
import { useDispatch } from './useDispatch'

function Order() {
  const { openDispatch, sheet } = useDispatch('1', {}, async () => undefined)
  return (
    <>
      <Button onPress={openDispatch}>派工</Button>
      {sheet}
      <OverlayHost />
    </>
  )
}

test('colleagues who could not be loaded with the order are asked for again where one is to be chosen', async () => {
  jest
    .spyOn(Apis.repair, 'getDispatchUserAndMerchantList')
    .mockRejectedValueOnce(new Error('网络异常'))
    .mockResolvedValue({ userInfos: [{ id: '7', name: '陈志强' }] })
  render(<Order />)
  await act(async () => fireEvent.press(screen.getByText('派工')))
  fireEvent.press(await screen.findByText('重新加载'))
  expect(await screen.findByText('陈志强')).toBeTruthy()
})
