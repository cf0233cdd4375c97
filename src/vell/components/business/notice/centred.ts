/** How far a strip of tabs is scrolled while the tab at `index` stands in its middle. */
export const centred = (index: number, tabWidth: number, gap: number, stripWidth: number) =>
  index * (tabWidth + gap) - (stripWidth - tabWidth) / 2
