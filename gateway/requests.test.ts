import { Apis } from '@/services/apis'
import '@/services/request'
import { request } from '@/services/request/endpoint'
import { userStore } from '@/services/stores/userStore'
import { gateway } from './gateway'
import { SMS_CODE } from './records/accounts'

/** The app's own requests, answered without a network. */
jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => gateway.request(String(url), init))

test("the app's requests pass the gateway's checks, whatever they carry", async () => {
  await userStore.userLogin({
    phone: '13800000001',
    captcha: SMS_CODE,
    channelType: 'STORE_FRONT_DESK_APP',
    identity: 'MERCHANT',
  })
  await expect(Apis.user.getUserInfo()).resolves.toMatchObject({ name: '周建国' })
  const odd = { page: 1, size: 5, keyword: `O'Neil & 武汉 (1+1)*!~ "%27"`, list: ['a', 'b'], none: null }
  const noticeList = request(Apis.message.noticeList.url, 'get')
  await expect(noticeList(odd)).resolves.toMatchObject({ totalElements: expect.any(Number) })
  await expect(Apis.common.getDictList({ dictType: 'FRANCHISING_OWNER_TYPE' })).resolves.toHaveLength(4)
  await expect(Apis.common.getDictList({})).rejects.toMatchObject({
    message: '缺少参数：dictType',
    code: 400,
  })
})
