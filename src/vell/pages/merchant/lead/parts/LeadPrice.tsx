import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { shownPrice, type LeadPrices } from './price'

/** The best price that the merchant gets, above the prices that it replaces. */
export function LeadPrice(prices: LeadPrices) {
  const { label, amount, older } = shownPrice(prices)
  return (
    <View style="items-end">
      <Text style="text-primary text-12">
        {label ? `${label} ` : ''}¥<Text style="text-20 text-600 text-din line-height-24">{amount}</Text>
      </Text>
      {older.length ? (
        <View style="row gap-4">
          {older.map((price, index) => (
            <Text key={index} style={css('text-12 text-2', price.isStruck && 'line-through')}>
              ¥{price.amount}
            </Text>
          ))}
        </View>
      ) : null}
    </View>
  )
}
