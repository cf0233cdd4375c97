import type { ProjectRecord } from '@/services/apis/types'
import { layoutMarkers, radiusFor } from './layoutMarkers'

const at = (lat: unknown, lng: unknown, markStatus?: number): ProjectRecord => ({
  projectName: `${lat}${markStatus ? ' key' : ''}`,
  areaAddress: { lat: lat as number, lng: lng as number },
  markStatus,
})

it.each<[string, ProjectRecord[], [name: string, more: number][]]>([
  [
    'neighbours stand apart, however near',
    [at(30.5, 114.3), at(30.500001, 114.3)],
    [
      ['30.5', 0],
      ['30.500001', 0],
    ],
  ],
  [
    'one place has one marker, also when one record has texts',
    [at(30.5, 114.3), at('30.5', '114.3')],
    [['30.5', 1]],
  ],
  ['the key project is shown when it comes last', [at(30.5, 114.3), at(30.5, 114.3, 1)], [['30.5 key', 1]]],
  ['and when it comes first', [at(30.5, 114.3, 1), at(30.5, 114.3, 0), at(30.5, 114.3)], [['30.5 key', 2]]],
  [
    'who is nowhere has no marker',
    [at(null, null), at('', ''), { areaAddress: null }, at(30.5, 114.3)],
    [['30.5', 0]],
  ],
])('%s', (_, projects, expected) => {
  const { points } = layoutMarkers(projects)
  expect(points.map(({ project, samePosition }) => [project.projectName, samePosition])).toEqual(expected)
})

test('the selected place takes all its projects out of the others', () => {
  const [one, other, third] = [at(30.5, 114.3), at('30.50', 114.3), at(30.6, 114.3)]
  const layout = layoutMarkers([one, third, other], { latitude: 30.5, longitude: 114.3 })
  expect(layout.selected).toEqual([one, other])
  expect(layout.others).toEqual([third])
  expect(layout.points.map(({ isSelected }) => isSelected)).toEqual([true, false])
})

it.each([
  [0, 10_000],
  [10, 15_000],
  [500, 100_000],
])('with %i kilometres in sight it searches %i metres around', (diagonal, radius) => {
  expect(radiusFor(diagonal)).toBe(radius)
})
