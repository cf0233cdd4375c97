/*
 * Puts a titled question before a removal; `remove` is its confirm handler.
 */
import { Modal } from '@/kit/overlays/Modal'

export const confirmRemoval = (title: string, remove: () => void) =>
  void Modal.confirm({ title, confirmText: '删除', onConfirm: remove })
