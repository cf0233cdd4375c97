/*
 * Renders the icons with the native test renderer and checks what arrives at the drawing's root
 * and at its last path. The first test runs through all exports, the others pin down how size,
 * style and colour from the user compete with an icon's own. The helpers read the shared `screen`,
 * so an icon must be rendered before they are called.
 */
import { render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { Path, Rect } from '@/kit/svg'
import { css, styleVariables, unit } from '../css'
import * as icons from './index'
import * as packageIcons from './packageIcons'

const {
  IconAdd,
  IconBatteryColorful,
  IconCheckCircleFilled,
  IconCloseCircleFilled,
  IconChevronRight,
  IconShare,
  IconTank,
} = icons
const { color2, colorFill2, colorPrimary } = styleVariables

/**
 * Puts the root's properties and its flattened style into one object, so that a case can name just
 * what it is about. `mark` is undefined where the last path inherits its stroke.
 */
function draw(icon: ReactElement) {
  render(icon)
  const { color, bbWidth, bbHeight, style } = screen.root.props
  return { color, width: bbWidth, height: bbHeight, ...StyleSheet.flatten(style), mark: lastPath().stroke }
}
/**
 * Marks are drawn after their ground, so the last path is the mark.
 */
const lastPath = () => screen.UNSAFE_getAllByType(Path).at(-1)?.props ?? {}

test('every icon draws', () => {
  // An icon added to or removed from either index needs its number changed here.
  expect([Object.keys(icons).length, Object.keys(packageIcons).length]).toEqual([196, 21])
  for (const [name, Icon] of Object.entries({ ...icons, ...packageIcons })) {
    render(<Icon width={20} height="20" style={css('text-primary mr-4')} patternColor="#FFF" />)
    const drawing = JSON.stringify(screen.toJSON())
    expect([name, /NaN|undefined/.test(drawing), /"RNSVG(Path|Rect|Circle)"/.test(drawing)]).toEqual([
      name,
      false,
      true,
    ])
  }
})

// The two mark cases lie on either side of the limit of 200 in `markInk`: #3BB348 comes to about
// 131 and gets a white mark, white comes to 255 and gets the primary colour.
test.each<[string, ReactElement, object]>([
  ['its own look', <IconCheckCircleFilled key="" />, { color: colorFill2, width: 24, mark: colorPrimary }],
  ['a width alone keeps the height', <IconAdd key="" width={10} />, { width: 10, height: 24 }],
  ['a size in the style', <IconAdd key="" style={{ width: 12, height: 12 }} />, { width: 12, height: 12 }],
  ['a size beats that of the style', <IconAdd key="" width={10} style={{ width: 12 }} />, { width: 10 }],
  ['a style colours', <IconAdd key="" style={css('text-2 ml-4')} />, { color: color2, marginLeft: unit(4) }],
  ['a style replaces the own one', <IconAdd key="" style={css('mr-4')} />, { color: undefined }],
  [
    'a colour beats the style',
    <IconAdd key="" style={css('text-2')} color="#3BB348" />,
    { color: '#3BB348' },
  ],
  ['a mark has its colour', <IconCheckCircleFilled key="" patternColor="#FFF" />, { mark: '#FFF' }],
  ['a mark shows on a dark disc', <IconCheckCircleFilled key="" color="#3BB348" />, { mark: '#FFFFFF' }],
  ['a mark shows on a pale disc', <IconCloseCircleFilled key="" color="white" />, { mark: colorPrimary }],
  ['opacity', <IconAdd key="" opacity={0.2} />, { opacity: 0.2 }],
  ['a fixed colour stays', <IconShare key="" style={css('text-danger')} />, { mark: '#181A31' }],
])('%s', (_, icon, expected) => {
  expect(draw(icon)).toMatchObject(expected)
})

// Zero counts as no width here, which holds only while the icon falls back with `||` and not with
// `??`.
test('a chevron without a line width has its own', () => {
  render(<IconChevronRight strokeWidth={0} />)
  expect(lastPath().strokeWidth).toBe(1.5)
  render(<IconChevronRight strokeWidth={2} />)
  expect(lastPath().strokeWidth).toBe(2)
})

// Parts are rounded down: at 99 per cent the tank's 42 units give 41.58, so 41, and its top lies
// at 75 - 41 = 34%. No level means full, one that is no number means empty.
test.each([
  [undefined, 24, '33%'],
  [100, 24, '33%'],
  [99, 23, '34%'],
  [50, 12, '54%'],
  [4, 0, '74%'],
  [0, 0, '75%'],
  ['N/A', 0, '75%'],
])('at %p per cent the battery and the tank are filled so far', (level, width, top) => {
  // `UNSAFE_getByType` throws unless there is exactly one match, so both icons must keep to a
  // single Rect.
  render(<IconBatteryColorful batteryLevel={level} />)
  expect(screen.UNSAFE_getByType(Rect).props.width).toBe(width)
  render(<IconTank level={level} />)
  expect(screen.UNSAFE_getByType(Rect).props.y).toBe(top)
})
