import { sendThrough } from '@/services/request/endpoint'
import { takeFreeLead } from './takeFreeLead'

const lost = () => Promise.reject(new Error('网络拥堵，请检查网络连接'))

test('a free lead whose answer was lost can be called, one that another merchant has can not', async () => {
  const lead = { leadId: '7', standardPrice: 0 }
  sendThrough(async () => ({ ...lead, leadsPurchaseStatus: 3 }))
  await expect(takeFreeLead(lead, lost)).rejects.toThrow('网络拥堵')
  sendThrough(lost)
  await expect(takeFreeLead(lead, lost)).rejects.toThrow('网络拥堵')

  sendThrough(async () => ({ ...lead, orderInfo: { orderStatus: 10 } }))
  await expect(takeFreeLead(lead, lost)).resolves.toBe(true)
  const buy = jest.fn()
  await expect(takeFreeLead(lead, buy)).resolves.toBe(false)
  expect(buy).not.toHaveBeenCalled()
})
