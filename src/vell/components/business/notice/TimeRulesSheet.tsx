import type { Ref } from 'react'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { ModalContentTimeRules } from './ModalContentTimeRules'

/** The merchant's time rules in a sheet from below. */
export const TimeRulesSheet = ({ ref }: { ref: Ref<ModalHandle> }) => (
  <ModalBottom ref={ref} title="履约时效规则">
    <ModalContentTimeRules />
  </ModalBottom>
)
