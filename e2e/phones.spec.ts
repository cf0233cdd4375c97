// Plays the scripts that the Android and the iOS app carry: what only phones do, and what their engine refuses. Other
// journeys try the rest in a browser.
import { expect } from '@playwright/test'
import { SMS_CODE, test, type Kind, type Who } from './app'
import type { Platform } from './phones/native'
import { Phone } from './phones/Phone'
import { paramsFor, paramsForShop } from './records'
import { screensOf, shopScreens } from './walk/screens'

const platforms: Platform[] = ['android', 'ios']
const screensAtOnce = 30

/** Opens screen after screen, and presses the tabs of each. */
async function openAll(
  platform: Platform,
  kind: Kind,
  screens: string[],
  paramsOf: (screen: string) => object | undefined,
) {
  const faults = new Set<string>()
  let phone = await Phone.of(kind, platform)
  for (const screen of screens) {
    const params = paramsOf(screen)
    if (!params) continue
    const isCalm = await phone.open(screen, params)
    if (!isCalm) faults.add(`${screen}: loads for ever`)
    for (let at = 0; at < phone.tabs().length; at++) await phone.touch(phone.tabs()[at]!)
    const text = phone.text()
    const odd = /页面出错了|undefined|NaN|Invalid Date|\[object/.exec(text) ? [text] : []
    for (const fault of [...phone.faults.splice(0), ...odd]) faults.add(`${screen}: ${fault}`)
    if (text.includes('页面出错了')) {
      phone.stop()
      phone = await Phone.of(kind, platform)
    }
  }
  phone.stop()
  expect([...faults]).toEqual([])
}

for (const platform of platforms) {
  const groups = [
    ...Object.entries(screensOf).map(([kind, screens]) => ({
      kind: kind as keyof typeof screensOf,
      screens,
      paramsFor,
    })),
    { kind: 'merchant' as const, screens: shopScreens, paramsFor: paramsForShop },
  ]
  for (const { kind, screens, paramsFor } of groups) {
    for (let first = 0; first < screens.length; first += screensAtOnce) {
      const some = screens.slice(first, first + screensAtOnce)
      test(`${platform}: the ${kind}'s screens ${some[0]} to ${some.at(-1)} open, and their tabs`, async () =>
        openAll(platform, kind, some, await paramsFor(kind as never)))
    }
  }
}

/** Plays a job on both phones, each of which may be somebody's already. */
function play(job: string, who: Who | undefined, steps: (phone: Phone) => Promise<unknown>) {
  for (const platform of platforms) {
    test(`${platform}: ${job}`, async () => {
      const phone = who ? await Phone.of(who, platform) : new Phone(platform)
      await steps(phone)
      phone.stop()
      expect(phone.faults).toEqual([])
    })
  }
}

play('a new user agrees and logs in, key by key', undefined, async (phone) => {
  await phone.press('同意并继续')
  await phone.press('请输入手机号')
  await phone.type('1380000<00001')
  expect(await phone.read('请输入手机号')).toBe('138 0000 0001')
  await phone.press('下一步')
  await phone.find('验证码发送成功')
  await phone.type(SMS_CODE)
  await phone.find('业务管理')
})
