import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { CreateForm } from './CreateForm'
import type { CreateFormHandle } from './CreateForm'

const signer = { id: 1, authorizerName: '王军', signatoryFlag: true }
const other = { id: 2, authorizerName: '李芳' }
const order = { customerId: 3 }

test('what comes late fills only what the user has left empty, and brings nobody back', async () => {
  const form = createRef<CreateFormHandle>()
  const { rerender } = render(
    <CreateForm ref={form} detailData={order} orderDetailAuthorizers={[signer, other]} />,
  )
  expect(screen.queryByLabelText('移除王军')).toBeNull()
  await act(async () => void fireEvent.press(screen.getByLabelText('移除李芳')))
  await act(async () => void fireEvent.changeText(screen.getAllByPlaceholderText('请输入')[0]!, '周建国'))

  rerender(<CreateForm ref={form} detailData={order} orderDetailAuthorizers={[signer, other, { id: 3 }]} />)
  await act(async () =>
    form.current?.setFormData({ contactPersonName: '赵立新', contactPersonPhone: '13800000001' }),
  )
  expect(await act(async () => form.current?.getFormData())).toEqual({
    authorizerList: [signer],
    contactPersonName: '周建国',
    contactPersonPhone: '13800000001',
  })
})
