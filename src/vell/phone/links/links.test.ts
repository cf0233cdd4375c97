import { Linking } from 'react-native'
import { open } from '.'
import { isSafeLink, overHttps, strictAddress } from './rules'

it.each([
  ['https://store.example/a', true],
  ['ovplinth://app/order/detail?orderId=1', true],
  ['tel:10086', true],
  ['javascript:alert(1)', false],
  [' JavaScript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  ['\u0001javascript:alert(1)', false],
  ['data:text/html,<script>alert(1)</script>', false],
  ['file:///data/app.db', false],
  ['/order/detail', false],
  ['', false],
])('%j may be opened: %s', (url, expected) => expect(isSafeLink(url)).toBe(expected))

it('hands iPhones no link that iOS 16 would write anew', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  await open('iosamap://viewMap?poiname=一号 R%26D')
  expect(openURL).toHaveBeenCalledWith('iosamap://viewMap?poiname=%E4%B8%80%E5%8F%B7%20R%26D')
})

it.each([
  ['http://files.store.example/a.png?x=http://b', 'https://files.store.example/a.png?x=http://b'],
  ['http://store.example:80/a', 'https://store.example/a'],
  ['http://store.example:8080/a', 'https://store.example:8080/a'],
  ['http://127.0.0.1:4310/a', 'http://127.0.0.1:4310/a'],
  ['http://localhost:4310/a', 'http://localhost:4310/a'],
  ['http://10.0.0.7/a', 'http://10.0.0.7/a'],
  ['file:///data/a.png', 'file:///data/a.png'],
])('loads %s from %s', (address, safe) => expect(overHttps(address)).toBe(safe))

it.each([
  [
    'https://files.example/进场 单[1].pdf?name=a|b',
    'https://files.example/%E8%BF%9B%E5%9C%BA%20%E5%8D%95%5B1%5D.pdf?name=a%7Cb',
  ],
  ['https://files.example/%E5%90%88%20.pdf?sign=a%2Fb', 'https://files.example/%E5%90%88%20.pdf?sign=a%2Fb'],
  ['https://files.example/100%.pdf', 'https://files.example/100%25.pdf'],
])('asks for %s as %s', (address, strict) => expect(strictAddress(address)).toBe(strict))
