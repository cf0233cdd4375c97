import { render, screen } from '@testing-library/react-native'
import { Figure } from './Figure'
import type { FigureProps } from './Figure'

test.each<[string, FigureProps, string]>([
  // A mark without width: it gives the line its height.
  ['that is on its way is nothing to read', { phase: 'loading', missing: '0.00' }, '\u2060'],
  ['that could not be loaded is no zero', { phase: 'failed', missing: '0.00' }, '-'],
  ['that is loaded again stays', { phase: 'loading', value: 12.5 }, '12.5元'],
  ['of nothing is a zero', { value: 0 }, '0元'],
  ['that the record leaves empty', { value: null, missing: '0.00' }, '0.00元'],
  ['that nobody knows', { value: '' }, '-'],
])('a sum %s', (_name, props, text) => {
  render(<Figure testID="sum" unit="元" {...props} />)
  expect(screen.getByTestId('sum')).toHaveTextContent(text)
})
