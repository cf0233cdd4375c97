import { act, render, screen } from '@testing-library/react-native'
import { Apis } from '@/services/apis'
import type { RepairWorkOrder } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { StatusHeader } from './StatusHeader'

const order = (status: string, statusDesc: string): RepairWorkOrder => ({
  status,
  statusDesc,
  solution: { solutionWorkflowId: '12' },
})

test('an approval that answers after its order has moved on says nothing any more', async () => {
  let answer = (_: { nodeInstances: object[] }) => {}
  const ask = jest
    .spyOn(Apis.repair, 'approvalDetail')
    .mockImplementation(() => new Promise((resolve) => (answer = resolve)))
  const { rerender } = render(<StatusHeader detailData={order('AUDITING', '审核中')} />)
  rerender(<StatusHeader detailData={order('REPAIRING', '维修中')} />)
  await act(async () =>
    answer({ nodeInstances: [{ nodeType: 'USER_TASK', status: 'BEING', operatorName: '周建国' }] }),
  )
  expect(ask).toHaveBeenCalledTimes(1)
  expect(screen.getByText('维修中')).toBeTruthy()
  expect(screen.queryByText(/周建国/)).toBeNull()
})

test('once one of several people has approved, the next one is named', async () => {
  const approvers = ['周建国', '李娜']
  jest.spyOn(Apis.repair, 'approvalDetail').mockImplementation(async () => ({
    nodeInstances: [{ nodeType: 'USER_TASK', status: 'BEING', operatorName: approvers.shift() }],
  }))
  render(<StatusHeader detailData={order('AUDITING', '审核中')} />)
  await screen.findByText('等待 周建国 审核')
  act(() => void eventEmitter.emit('change:records')) // the page where he approves has closed
  await screen.findByText('等待 李娜 审核')
})
