import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconMoneyCircleFilled } from '@/kit/icons/IconMoneyCircleFilled'
import { IconPaymentWechat } from '@/kit/icons/IconPaymentWechat'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { PaymentConfirm } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { readPayment } from './payMethods'
import type { PayMethod } from './payMethods'

const ways = {
  ACCOUNT: { label: '账户余额', Icon: IconMoneyCircleFilled },
  WECHAT: { label: '微信支付', Icon: IconPaymentWechat },
}
const balance = { value: 'ACCOUNT' } as const
const wechat = { value: 'WECHAT' } as const

type RowProps = { way: keyof typeof ways; note?: string; children: ReactNode }

function WayRow({ way, note, children }: RowProps) {
  const { label, Icon } = ways[way]
  return (
    <View style="row items-center gap-12 min-height-48">
      <Icon width={24} height={24} style={way === 'ACCOUNT' && css('text-warning')} />
      <View style="flex-1">
        <Text style="text-16">{label}</Text>
        {note ? <Text style="text-12 text-2">{note}</Text> : null}
      </View>
      {children}
    </View>
  )
}

type Props = {
  scene: string
  confirm: PaymentConfirm
  method: PayMethod
  onChange: (method: PayMethod) => void
}

/** The merchant's balance, WeChat, or WeChat for what the balance lacks. */
export function PaymentMethod({ scene, confirm, method, onChange }: Props) {
  const { isShort, hasBalance } = readPayment(confirm)
  const isCombined = method === 'ACCOUNT_AND_WECHAT'
  const click = (key: string, params: object) =>
    Farm.plant({ key: `vell_app_payment_${key}`, method: 'click', params })

  const choose = (value: PayMethod) => {
    // A balance that doesn't suffice can only pay its part.
    if (value === 'ACCOUNT' && isShort) {
      click('combine_ck', { scene })
      return onChange('ACCOUNT_AND_WECHAT')
    }
    click('method_ck', { combinePayment: isCombined, value })
    onChange(value)
  }
  const leaveCombined = () => {
    click('combine_cancel_ck', { scene })
    onChange('WECHAT')
  }

  if (isCombined) {
    const parts = listOf(confirm.combinationPayInfoMap?.ACCOUNT_AND_WECHAT)
    const partOf = (way: keyof typeof ways) =>
      `支付 ¥${parts.find(({ paymentMethod }) => paymentMethod === way)?.paymentAmount ?? ''}`
    return (
      <View style="gap-8">
        <View style="row items-center justify-between">
          <Text style="text-500">组合支付</Text>
          <Button type="flat" hitSlop={12} onPress={leaveCombined}>
            取消
          </Button>
        </View>
        <WayRow way="ACCOUNT" note={partOf('ACCOUNT')}>
          <ChoiceMark isChecked />
        </WayRow>
        <Text style="text-12 text-2">请再选择一个支付方式</Text>
        <WayRow way="WECHAT" note={partOf('WECHAT')}>
          <ChoiceMark isChecked />
        </WayRow>
        <Text style="text-12 text-2 text-center">支付成功后自动扣除账户余额</Text>
      </View>
    )
  }
  return (
    <View>
      <Text style="text-500">支付方式</Text>
      <Selector
        aria-label="支付方式"
        appearance="list"
        iconHidden
        options={isShort ? [wechat, balance] : [balance, wechat]}
        value={method}
        disabledValues={isShort && !hasBalance ? ['ACCOUNT'] : []}
        onChange={({ value }) => choose(value)}
      >
        {({ item: { value }, checked }) => (
          <WayRow
            way={value}
            note={value === 'ACCOUNT' ? `当前余额 ¥${confirm.availableBalanceAmount ?? '-'}` : undefined}
          >
            {value === 'ACCOUNT' && isShort && hasBalance ? (
              <View style="row items-center gap-4">
                <Text style="text-12 text-primary">余额不足，可组合支付</Text>
                <Chevron style="text-primary" />
              </View>
            ) : (
              <ChoiceMark isChecked={checked} />
            )}
          </WayRow>
        )}
      </Selector>
    </View>
  )
}
