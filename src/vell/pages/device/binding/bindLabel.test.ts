import { Apis } from '@/services/apis'
import { sendThrough } from '@/services/request/endpoint'
import { bindLabel } from './bindLabel'

const binding = { deviceInstanceId: '9', warehouseId: '1', qrcode: 'QR20001', images: [{ url: 'a.jpg' }] }

test.each([
  ['the machine carries the label', true, { qrcodeNo: 'QR20001' }, 'bound'],
  ['it has carried it all along', false, { qrcodeNo: 'QR20001' }, '请求超时'],
  ['it carries another one', true, { qrcodeNo: 'QR20002' }, '请求超时'],
  ['nobody knows', true, undefined, '请求超时'],
])('after a failed binding, when %s', async (_, wasFree, machine, expected) => {
  sendThrough(async (url) => {
    if (url === Apis.device.bindDeviceInstance.url || !machine) throw new Error('请求超时')
    return machine
  })
  const outcome = await bindLabel(binding, wasFree).then(
    () => 'bound',
    ({ message }: Error) => message,
  )
  expect(outcome).toBe(expected)
})
