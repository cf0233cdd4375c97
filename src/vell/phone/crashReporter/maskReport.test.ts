import { maskReport } from './maskReport'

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
