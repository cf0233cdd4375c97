import { Linking } from 'react-native'
import { getInitialLink, leaveInitialLink } from './initialLink'

test('a restart from within does not follow the link of the start again, a new start does', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('ovplinth://order/detail?id=1')
  expect(await getInitialLink()).toBe('ovplinth://order/detail?id=1')
  await leaveInitialLink()
  expect(await getInitialLink()).toBeNull()
  expect(await getInitialLink()).toBe('ovplinth://order/detail?id=1')
})
