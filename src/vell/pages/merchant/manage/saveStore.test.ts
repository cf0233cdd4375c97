import { sendThrough } from '@/services/request/endpoint'
import { saveStore } from './saveStore'

test('two parts that are saved at once both stay, and so does what a colleague has saved', async () => {
  let shop: Record<string, unknown> = { storeId: 1, storeName: '立信机械' }
  sendThrough(async (url, _method, _options, data) => {
    await Promise.resolve()
    if (String(url).endsWith('store-detail')) return shop
    shop = { ...shop, ...(data as object), storeId: 1 }
  })
  const opened = { storeName: '立信高空设备', storeIntroduction: undefined, storeInChargePersonPhone: '1' }
  shop.storeInChargePersonPhone = '2'
  const saves = [
    saveStore('storeName', opened),
    saveStore('storeIntroduction', { storeIntroduction: '十年老店' }),
  ]
  expect(await Promise.all(saves)).toEqual([true, true])
  expect(shop).toMatchObject({
    storeName: '立信高空设备',
    storeIntroduction: '十年老店',
    storeInChargePersonPhone: '2',
  })
})
