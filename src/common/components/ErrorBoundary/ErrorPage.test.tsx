import { render, waitFor } from '@testing-library/react-native'
import type { HotUpdate } from '@/phone/hotUpdate'
import { setProgram } from '@/phone/program'
import * as shell from '@/phone/shell'
import { deploymentKey } from '@/services/upgradeOffers'
import { ErrorPage } from './ErrorPage'

test('a hot update that fails at the start can be seen to fail, and is left for a newer one', async () => {
  const hideSplash = jest.spyOn(shell, 'hideSplash').mockImplementation(() => undefined)
  const sync = jest.fn(async () => undefined)
  const faulty = {
    label: 'v7',
    appVersion: '6.1.3',
    isMandatory: false,
    description: '',
    failedInstall: false,
  }
  setProgram<HotUpdate>('hotUpdate', { current: async () => faulty, sync })
  render(<ErrorPage error={new Error('x')} />)
  expect(hideSplash).toHaveBeenCalled()
  await waitFor(() =>
    expect(sync).toHaveBeenCalledWith({ key: deploymentKey }, expect.anything(), expect.anything()),
  )
})
