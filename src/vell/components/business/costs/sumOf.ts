export const sumOf = <Line>(lines: readonly Line[], amountOf: (line: Line) => number) =>
  lines.reduce((sum, line) => sum + amountOf(line), 0)
