import { useEffect, useRef, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { Apis } from '@/services/apis'
import type { EnterpriseSubject, HeldId } from '@/services/apis/types'
import { showFailure } from '@/services/overlays'
import { contractOf, draftOf, SIGNED } from './contract'
import type { SignContract } from './contract'

export type Signing = { enterprise: EnterpriseSubject; contract: SignContract }

type Step = 'form' | 'check' | 'detail'
type State = { contract: SignContract; step: Step }

async function load(subject: EnterpriseSubject, contractId: HeldId) {
  const account = Apis.me.center().then((centre) => centre?.accountInfo)
  if (!contractId) return { contract: draftOf(subject, await account.catch(() => undefined)) }
  const [entry, owner] = await Promise.all([Apis.merchant.contract.detail({ contractId }), account])
  if (!entry) throw new Error('合同信息加载失败，请重试')
  return { contract: { ...contractOf(entry, owner), id: contractId }, status: Number(entry.status) }
}

/** Notes the contract in the company's record, so that opening the signing with it again goes on with that contract. */
const noteContract = (subject: EnterpriseSubject, contractId: HeldId) =>
  void Object.assign(subject, { contractId })

/** Leads a company's contract through its steps: writing, checking, signing. */
export function useSigning(subject: EnterpriseSubject, onSigned: () => void) {
  const [state, setState] = useState<State>()
  const [hasFailed, setHasFailed] = useState(false)
  const known = useRef<{ contractId: HeldId; firstStatus?: number }>({ contractId: subject.contractId })
  const lastLoad = useRef(0)

  /** Loads the contract. What is being written stays, unless the contract has been signed meanwhile. */
  const show = async (isQuiet = false) => {
    const turn = ++lastLoad.current
    const { contractId, firstStatus } = known.current
    setHasFailed(false)
    const loaded = await load(subject, contractId).catch((error: unknown) => {
      if (turn === lastLoad.current) {
        if (!isQuiet) showFailure(error)
        setHasFailed(true)
      }
    })
    if (!loaded || turn !== lastLoad.current) return
    const { contract, status } = loaded
    if (firstStatus === undefined) known.current.firstStatus = status
    if (firstStatus !== undefined && firstStatus !== status && status === SIGNED) {
      lastLoad.current++
      return onSigned()
    }
    const loadedStep = contractId ? 'detail' : 'form'
    setState((held) => (held && held.step !== 'detail' ? held : { contract, step: loadedStep }))
  }
  useFocus(() => void show())
  useEffect(function dropLateAnswers() {
    const loads = lastLoad
    return () => void loads.current++
  }, [])

  const goTo = (step: Step) => setState((held) => held && { ...held, step })
  useEvent('merchant:submit', (contract) => setState({ contract, step: 'check' }))
  useEvent('merchant:edit', () => goTo('form'))
  useEvent('merchant:detail', ({ contractId }) => {
    known.current.contractId = contractId
    noteContract(subject, contractId)
    setState(undefined) // until the contract has loaded, there is nothing to send
    void show()
  })

  return { state, hasFailed, retry: () => void show(), look: () => void show(true) }
}
