/** For counts; amounts of money are added by `money`. */
export const sumOf = <Line>(lines: readonly Line[], amountOf: (line: Line) => number) =>
  lines.reduce((sum, line) => sum + amountOf(line), 0)
