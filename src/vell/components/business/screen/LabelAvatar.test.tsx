import { fireEvent, render, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import { LabelAvatar } from './LabelAvatar'

const initial = () => screen.queryByText('客', { includeHiddenElements: true })

test('the initial stands in for a picture that does not load', () => {
  render(<LabelAvatar label="客户" uri="https://pictures.example/gone.png" />)
  expect(initial()).toBeNull()
  fireEvent(screen.UNSAFE_getByType(Image), 'error', { error: 'gone' })
  expect(initial()).toBeTruthy()
})
