/** Where the keyboard takes its room from the page, what is being typed into would go under. */
addEventListener('resize', () => {
  const field = document.activeElement
  if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'center', inline: 'nearest' })
})
