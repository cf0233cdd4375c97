import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { askingAgain } from '@/kit/parts/askAgain'
import { underLoading } from '@/services/underLoading'

/** Stands in the place of a record's buttons while nobody knows whether they still hold. */
export const ReloadFooter = ({ reload }: { reload: () => Promise<unknown> }) => (
  <Footer>
    <Button size="xxl" type="secondary" onPress={askingAgain(() => underLoading(reload))}>
      重新加载
    </Button>
  </Footer>
)
