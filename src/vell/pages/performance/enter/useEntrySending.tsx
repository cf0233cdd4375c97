import { useOpenCheck } from '@/components/business/hooks/useOpenCheck'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { StockCheck } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { showFailure } from '@/services/overlays'
import type { EntryRequest } from './entry'

const { createValid, create } = Apis.performance.enter

/** The store lacks machines. The user may send the entry all the same. */
class Shortage extends Error {
  constructor(
    readonly entry: EntryRequest,
    readonly stock: StockCheck,
  ) {
    super()
  }
}

type Options = {
  /** Shows what is wrong with the form, and rejects then. */
  validate: () => unknown
  read: () => EntryRequest
  /** True when the merchant's rules forbid the time; the user has been told then. */
  isForbidden: (entry: EntryRequest) => Promise<boolean>
  onDone: () => void
}

/** Creates an entry once the time and the stock allow it, or the user wants it although machines are lacking. */
export function useEntrySending({ validate, read, isForbidden, onDone }: Options) {
  const isStillFocused = useIsStillFocused()
  const checkOpen = useOpenCheck()
  const { submit } = useSubmit(
    async (agreed: EntryRequest | undefined) => {
      const entry = agreed ?? read()
      if (!agreed) {
        if (await isForbidden(entry)) throw new Error()
        checkOpen()
        const stock = await createValid(entry)
        if (stock?.result === false) throw new Shortage(entry, stock)
        checkOpen()
      }
      await create(entry)
    },
    {
      validate: (agreed) => (agreed ? undefined : validate()),
      success: '提交成功',
      onDone,
      onFail(error) {
        if (!(error instanceof Shortage)) return showFailure(error)
        if (!isStillFocused()) return
        const { entry, stock } = error
        const lines = listOf(stock.deviceInfoList)
        void Modal.confirm({
          title: '库存不足',
          text: [
            ...lines.map(
              ({ customerSellItemName, quantity }) => `${customerSellItemName ?? ''}仅剩 ${quantity ?? 0} 台`,
            ),
            '是否继续提交进场单？若要提交请提前线下沟通好哦',
          ].join('\n'),
          highlightedTexts: lines.map(({ quantity }) => ` ${quantity ?? 0} `),
          cancelText: '返回修改',
          confirmText: '继续提交',
          onConfirm: () => void submit(entry),
        })
      },
    },
  )
  return () => submit(undefined)
}
