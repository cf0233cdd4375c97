import { eventEmitter } from './events'

test('listeners hear their own name in the order in which they were added', () => {
  const heard: unknown[] = []
  const first = eventEmitter.addListener('H5_list', (value) => heard.push(['first', value]))
  eventEmitter.addListener('H5_list', (value) => heard.push(['second', value]))
  eventEmitter.addListener('H5_list:order', () => heard.push('other'))
  eventEmitter.emit('H5_list', 1)
  const { remove } = first
  remove()
  remove()
  eventEmitter.emit('H5_list', 2)
  expect(heard).toEqual([
    ['first', 1],
    ['second', 1],
    ['second', 2],
  ])
})
