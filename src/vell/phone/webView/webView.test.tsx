import { render } from '@testing-library/react-native'
import { WebView } from '.'

const mockShown = jest.fn()
jest.mock('react-native-webview', () => ({
  WebView: ({ source }: { source: object }) => mockShown(source),
}))

it('asks for a page with Chinese in its address in a way that leaves the login as it is on iOS 16', () => {
  const address = 'https://pages.example/v2/list?name=江夏&token=%7B%22value%22%3A1%7D#/a'
  render(<WebView address={address} onMessage={jest.fn()} onLoadFailure={jest.fn()} />)
  expect(mockShown).toHaveBeenCalledWith({ uri: address.replace('江夏', '%E6%B1%9F%E5%A4%8F') })
})
