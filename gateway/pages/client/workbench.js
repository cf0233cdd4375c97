// Sends any message and shows what comes back.
const log = document.querySelector('#log')

function note(direction, { type, data }) {
  const row = document.createElement('li')
  const name = document.createElement('b')
  const content = document.createElement('pre')
  name.textContent = `${direction} ${type}`
  content.textContent = data === undefined ? '（无内容）' : JSON.stringify(data, null, 2)
  row.append(name, content)
  log.prepend(row)
  log.dataset.empty = 'false'
}

window.bridge.listen((message) => note('收到', message))

document.addEventListener('submit', (event) => {
  const { type } = event.target.dataset
  if (!type) return
  event.preventDefault()
  const text = event.target.elements.data.value.trim()
  try {
    const data = text ? JSON.parse(text) : undefined
    note('发出', { type, data })
    window.bridge.send(type, data)
  } catch {
    event.target.elements.data.setCustomValidity('内容不是 JSON')
    event.target.reportValidity()
  }
})

document.addEventListener('input', ({ target }) => target.setCustomValidity?.(''))
