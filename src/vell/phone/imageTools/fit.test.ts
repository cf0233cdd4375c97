import { longestSide } from './fit'

const pixelsLeft = (width: number, height: number) =>
  width * height * Math.min(1, longestSide({ width, height }) / Math.max(width, height)) ** 2

test('a contract in one long picture stays readable, and no photo takes more memory than phones have', () => {
  expect(pixelsLeft(1080, 10_700)).toBeGreaterThan(1_600_000) // as much text as half a megabyte holds
  const photos = [pixelsLeft(12_000, 9000), pixelsLeft(2080, 4624), pixelsLeft(16_000, 4000)]
  expect(Math.max(...photos)).toBeLessThan(6_000_000)
})
