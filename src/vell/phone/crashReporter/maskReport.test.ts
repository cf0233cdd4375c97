import { maskReport, maskStep } from './maskReport'

it('stars what a report repeats of calls and messages, and leaves the rest as it is', () => {
  const live = { client: new Map() }
  const report = {
    event_id: 'secret-1',
    sdkProcessingMetadata: live,
    exception: {
      values: [{ value: 'secret', stacktrace: { frames: [{ filename: 'secret.js', lineno: 7 }] } }],
    },
    breadcrumbs: [{ category: 'xhr', data: { url: '/x?secret', status_code: 200 } }],
  }
  const masked = maskReport(report, (text) => text.replace('secret', '***'))
  expect(masked).toEqual({
    event_id: 'secret-1',
    sdkProcessingMetadata: live,
    exception: { values: [{ value: '***', stacktrace: { frames: [{ filename: '***.js', lineno: 7 }] } }] },
    breadcrumbs: [{ category: 'xhr', data: { url: '/x?***', status_code: 200 } }],
  })
  expect(masked.sdkProcessingMetadata).toBe(live)
})

it('stars what was done and logged, and leaves out what was logged itself', () => {
  const endless: Record<string, unknown> = {}
  endless.self = [endless, endless]
  const step = { message: 'secret', data: { url: '/x?secret', arguments: [endless] } }
  expect(maskStep(step, (text) => text.replace('secret', '***'))).toEqual({
    message: '***',
    data: { url: '/x?***' },
  })
})
