/** The keyboard may make the page shorter: this scrolls the focused field back into sight. */
addEventListener('resize', () => {
  const field = document.activeElement
  if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'center', inline: 'nearest' })
})
