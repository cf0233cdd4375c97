import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { Tooltip } from './Tooltip'

jest.mock('@/kit/overlays/anchor', () => ({
  hostFrame: { current: null },
  measureAnchor: (_anchor: unknown, _base: unknown, tell: (place: object) => void) =>
    tell({ x: 100, y: 100, width: 14, height: 14 }),
}))

test('what a figure means is read out', async () => {
  render(
    <>
      <Tooltip label="服务中说明" text="已进场、尚未退场的设备" />
      <OverlayHost />
    </>,
  )
  await act(async () => fireEvent.press(screen.getByLabelText('服务中说明')))
  expect(screen.getAllByRole('button').at(-1)).toHaveAccessibleName('已进场、尚未退场的设备')
})
