import { render, renderHook, screen } from '@testing-library/react-native'
import { StatusBar, useStatusBar } from './StatusBar'

test("the last wish for an iPhone's clock counts, and once it has gone the one before it", () => {
  const { result } = renderHook(useStatusBar)
  const bars = (page?: object) => (
    <>
      <StatusBar barStyle="light-content" />
      {page && <StatusBar {...page} />}
    </>
  )
  render(bars())
  expect(result.current).toMatchObject({ statusBarStyle: 'light', statusBarHidden: false })
  screen.rerender(bars({ hidden: true, showHideTransition: 'slide' }))
  const hidden = { statusBarStyle: 'light', statusBarHidden: true, statusBarAnimation: 'slide' }
  expect(result.current).toMatchObject(hidden)
  screen.rerender(bars({ barStyle: 'dark-content' }))
  expect(result.current).toMatchObject({ statusBarStyle: 'dark', statusBarHidden: false })
  screen.rerender(bars())
  expect(result.current).toMatchObject({ statusBarStyle: 'light' })
})
