// Fills a page with what the gateway knows, and carries out what its buttons answer.
const { ask, listen, send } = window.bridge
const params = await window.bridge.params
const place = document.querySelector('#page')

async function call(body) {
  const request = fetch(location.pathname, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ params, ...body }),
  })
  const reply = await request
    .then((response) => response.json())
    .catch(() => {
      throw new Error('网络拥堵，请检查网络连接')
    })
  if (reply.error) throw new Error(reply.error)
  return reply
}

async function cacheDevice({ key, spuId, device }) {
  const list = (await ask('getCacheData', { key })) ?? []
  const entry = list.find((row) => row.spuId === spuId)
  const known = entry?.deviceInstances ?? []
  const others = known.filter(({ deviceInstanceId }) => deviceInstanceId !== device.deviceInstanceId)
  const changed = { spuId, deviceInstances: [...others, device] }
  send('setCacheData', {
    key,
    data: entry ? list.map((row) => (row === entry ? changed : row)) : [...list, changed],
  })
}

async function follow(steps) {
  for (const { type, data, then } of steps) {
    if (type === 'open') location.href = data
    else if (type === 'cacheDevice') await cacheDevice(data)
    else if (!then) {
      // What was done here may have waited in a list beneath.
      if (type === 'back') send('eventEmit', { key: 'REFRESH_HOME' })
      send(type, data)
    } else {
      const answer = await ask(type, data)
      if (!answer) throw new Error('没有收到结果，请核对后再试')
      if (!answer.success) throw new Error(answer.message?.message ?? (answer.message || '未完成'))
      await follow(then)
    }
  }
}

const photos = []
let photoList

function addPhotos(button) {
  photoList = button.previousElementSibling
  send('uploadFile', { accept: 'image', maxFiles: 9 })
}

// They count whenever they come: the phone may have rung, or the network been gone for an hour.
listen(({ type, data }) => {
  if (type !== 'uploadFile' || !photoList) return
  for (const { url, presignedUrl, name } of data ?? []) {
    photos.push(url)
    const picture = new Image()
    picture.src = presignedUrl
    picture.alt = name
    photoList.append(picture)
  }
})

const fees = []
const feeKey = 'INSPECTION_ADD_FEE'
let feeForm

/** The app's own form takes the fee and sends it back. */
function addFee(button) {
  feeForm = { list: button.previousElementSibling, ...JSON.parse(button.dataset.fee) }
  send('eventListener', { key: feeKey })
  send('push', { routeType: 'NATIVE', uri: '/inspection/fee-form', from: 'H5', ...feeForm.machine })
}

listen(({ type, data }) => {
  if (type !== `eventListener_${feeKey}` || !feeForm) return
  const { list, types } = feeForm
  const row = document.createElement('li')
  const remove = document.createElement('button')
  row.textContent = `${types[data.additionType] ?? ''} ${data.amount}元 ${data.remark}`
  remove.textContent = '删除'
  remove.type = 'button'
  remove.className = 'plain'
  remove.onclick = () => {
    fees.splice(fees.indexOf(data), 1)
    row.remove()
  }
  fees.push(data)
  row.append(remove)
  list.append(row)
})

function tell(text) {
  const output = place.querySelector('output')
  if (output) output.textContent = text
}

/** The last press has failed, or only its answer got lost: the next one may be the same again. */
let isUnanswered = false

async function submit(form, action) {
  const buttons = form.querySelectorAll('button')
  const values = { ...Object.fromEntries(new FormData(form)), photos, fees }
  tell('')
  buttons.forEach((button) => (button.disabled = true))
  try {
    await follow((await call({ action, values, seen: shown })).steps)
    isUnanswered = false
  } catch (error) {
    isUnanswered = true
    tell(error.message)
    // Only the answer may have got lost, or a colleague was quicker.
    await draw().catch(console.warn)
    tell(error.message)
  }
  buttons.forEach((button) => (button.disabled = false))
}

place.addEventListener('click', ({ target, detail }) => {
  if (target.matches('[data-upload]')) addPhotos(target)
  if (target.matches('[data-fee]')) addFee(target)
  const link = target.closest('[data-push]')
  // The second half of a double tap opens nothing more.
  if (link && detail < 2) send('push', JSON.parse(link.dataset.push))
})
place.addEventListener('submit', (event) => {
  event.preventDefault()
  void submit(event.target, event.submitter.value)
})

let shown

const isEntered = ({ value, defaultValue, checked, defaultChecked }) =>
  value !== defaultValue || checked !== defaultChecked

/** What the user has entered stays as the page is drawn anew, and all that he has sent while its answer is missing. */
function keep(field) {
  const now = place.querySelector(`[data-field="${field.dataset.field}"]`)
  const inputs = [...field.querySelectorAll('input, textarea')]
  // Photos and fees are no inputs.
  const isKept = !inputs.length || isUnanswered || inputs.some(isEntered)
  if (!now || !isKept) return
  if (inputs[0]?.type !== 'radio') return now.replaceWith(field)
  const chosen = inputs.find(({ checked }) => checked)?.value
  // Where what was chosen is gone, the next press must not take another one.
  for (const option of now.querySelectorAll('input')) option.checked = option.value === chosen
}

async function draw() {
  const { view, steps } = await call({ isUnanswered })
  if (view === shown) return steps
  const fields = place.querySelectorAll('[data-field]')
  place.innerHTML = view
  fields.forEach(keep)
  shown = view
  return steps
}

// The user may have changed this page's data on another screen; without a network the page stays as it is.
listen(({ type }) => {
  if (type === 'onFocus' && shown) void draw().catch(console.warn)
})

try {
  await follow(await draw())
} catch (error) {
  place.innerHTML = '<section><p></p><button>重新加载</button></section>'
  place.querySelector('p').textContent = error.message
  place.querySelector('button').onclick = () => location.reload()
}
