import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CustomerRecord } from '@/services/apis/types'

type Props = {
  customers: CustomerRecord[]
  onRemove: (customer: CustomerRecord) => void
  onConfirm: () => void
}

/** What is chosen so far, under the list. */
export const ChosenBar = ({ customers, onRemove, onConfirm }: Props) => (
  <Footer>
    {customers.length ? (
      <View style="row items-start">
        <Text style="text-14 text-2 line-height-24">已选：</Text>
        <ScrollArea style="flex-1 max-height-88" contentContainerStyle="row wrap gap-8">
          {customers.map((customer, index) => (
            <Badge
              key={customer.id ?? index}
              size="lg"
              color="purple"
              deletable
              onDelete={() => onRemove(customer)}
            >
              {customer.name || '-'}
            </Badge>
          ))}
        </ScrollArea>
      </View>
    ) : null}
    <View style="row">
      <Button size="xxl" onPress={onConfirm}>
        确认
      </Button>
    </View>
  </Footer>
)
