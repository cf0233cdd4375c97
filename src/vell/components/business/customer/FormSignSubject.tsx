/*
 * Keeps two states apart: the confirmed `value` from the form, shown in the field, and a draft
 * `choice`, ticked in the sheet. Pressing a subject changes only the draft, and the confirm button
 * reports it through `onChange`. The subjects come from the server for the given customer, with
 * `options` in their stead while there are none. To add a subject, the user leaves for the
 * customer form; the refresh event then reloads the list and brings the sheet back.
 */
import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Field } from '@/kit/Field'
import { useEvent } from '@/kit/hooks/useEvent'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Modal } from '@/kit/overlays/Modal'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { PanelFooter } from '@/kit/PanelFooter'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Id, SignSubject } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { PickerField } from '../fields/PickerField'
import type { FormItemProps } from '../fields/FormItem'

type Subject = SignSubject & Record<string, unknown>

type Props = FormItemProps<Id | Id[]> & {
  customerId?: Id | null
  /** Offered while the customer's own subjects are not loaded, or when he has none. */
  options?: Subject[] | null
  labelKey?: string
  valueKey?: string
  /** Above 1 several can be chosen, at least `min`. */
  max?: number
  min?: number
  clearable?: boolean
  /** Takes the place of the sheet. */
  onPress?: () => void
}

/**
 * Milliseconds between the end of the reload and the return of the sheet.
 */
const reopenTime = 300

/**
 * Puts both kinds into one list, companies before persons, and the sheet keeps this order.
 */
async function loadSubjects(customer: { id?: Id | null }): Promise<Subject[]> {
  const reply = await Apis.customer.getCustomerSignSubject(customer)
  return [...listOf(reply?.enterpriseSubjectList), ...listOf(reply?.personalSubjectList)]
}

/** Who signs for the customer: chosen in a sheet, from which new ones can be added. */
export function FormSignSubject({
  fieldProps,
  value,
  onChange,
  disabled,
  placeholder,
  customerId,
  options,
  labelKey = 'label',
  valueKey = 'value',
  max = 1,
  min = 0,
  clearable = true,
  onPress,
  'aria-label': label,
}: Props) {
  const sheet = useRef<ModalHandle>(null)
  const isStillFocused = useIsStillFocused()
  const isMultiple = max > 1
  // Without a customer there is nobody to ask about, so the request is left manual.
  const { data, phase, refresh } = useRequest(loadSubjects, {
    query: { id: customerId },
    manual: !customerId,
    isBeside: true,
  })
  const subjects = data?.length ? data : listOf(options)
  const keyOf = (subject: Subject) => subject[valueKey] as Id
  // Brings one id and a list of ids to the same form: 7 gives [7], [7, 8] stays as it is, null
  // gives [].
  const keys = [value ?? []].flat()
  // `of` remembers the value that the draft was made from. The test below compares by reference,
  // so with several subjects a new array counts as a new value, even with the same ids in it, and
  // resets the draft.
  const [{ of, choice }, setDraft] = useState({ of: value, choice: keys })
  // A choice that was not confirmed is kept until the value itself changes.
  if (of !== value) setDraft({ of: value, choice: keys })
  // Stays in step with `keys`: an id that no subject carries gives an empty text.
  const texts = keys.map((key) => subjects.find((subject) => isSameId(keyOf(subject), key))?.[labelKey] ?? '')

  // The sheet waits for the reload, so that it does not open on the old list. Focus is checked
  // when the timer fires and not before, as the user may have moved on meanwhile.
  useEvent('refresh:business-form-sign-subject', async () => {
    if (!customerId) return
    await refresh()
    setTimeout(() => isStillFocused() && sheet.current?.show(), reopenTime)
  })

  const choose = (key: Id) => {
    // Taking the key out also tells whether it was in. With [1, 2] chosen, pressing 2 leaves [1],
    // which is shorter, so [1] is the new choice; pressing 3 leaves both, so 3 is appended. If
    // only one is allowed, the pressed key replaces the choice, and pressing it again keeps it.
    const others = choice.filter((chosen) => !isSameId(chosen, key))
    const isAdded = others.length === choice.length
    setDraft({ of: value, choice: isMultiple ? (isAdded ? [...choice, key] : others) : [key] })
  }
  const confirm = () => {
    sheet.current?.hide()
    // The form gets a list only if several are allowed, else the bare id.
    onChange?.({ value: isMultiple ? choice : choice[0] })
  }
  // The draft is not reported here; it stays in state while the customer form is open.
  const editCustomer = () => {
    sheet.current?.hide()
    void navigate('/customer/form', { id: customerId, isUpdateSignSubject: true })
  }
  // An empty list counts as set too, which is why `isNameless` also looks at the number of keys.
  const isSet = value != null && value !== ''
  // Somebody is chosen, but his name is not loaded: "请选择" would say that nobody is.
  const isNameless = isSet && keys.length > 0 && !subjects.length && phase !== 'idle'

  return (
    <Field {...fieldProps}>
      <>
        <PickerField
          text={texts.join('、')}
          placeholder={isNameless ? (phase === 'loading' ? '加载中' : '加载失败') : placeholder}
          disabled={disabled}
          textStyle={css(fieldProps?.layout === 'horizontal' && 'text-14')}
          aria-label={label}
          onPress={onPress ?? (() => sheet.current?.show())}
          onClear={clearable && !disabled && isSet ? () => onChange?.({ value: null }) : undefined}
        />
        <Modal.Bottom ref={sheet} title="选择客户签约主体" gestureDisabled childrenStyle={{ flexGrow: 1 }}>
          {subjects.length ? null : <EmptyStatus phase={phase} retry={refresh} />}
          <ScrollArea style="flex-none max-height-200" contentContainerStyle="ph-16">
            {subjects.map((subject, index) => {
              const isChosen = choice.some((key) => isSameId(key, keyOf(subject)))
              return (
                <Touchable
                  key={keyOf(subject) ?? index}
                  role={isMultiple ? 'checkbox' : 'radio'}
                  aria-checked={isChosen}
                  style="row items-center gap-12 min-height-52 pv-8 border-bottom-0.5 border-line-1"
                  onPress={() => choose(keyOf(subject))}
                >
                  <Text style="flex-1 text-16">{String(subject[labelKey] ?? '')}</Text>
                  <ChoiceMark isChecked={isChosen} />
                </Touchable>
              )
            })}
          </ScrollArea>
          <View style="row wrap items-center ph-16 pv-12">
            <Text style="text-12 text-2">没找到客户签约主体？您还可以</Text>
            <Button type="flat" textStyle="text-12" hitSlop={12} onPress={editCustomer}>
              新增或编辑客户签约主体
            </Button>
          </View>
          <PanelFooter>
            <Button size="xxl" disabled={choice.length < (isMultiple ? min : 1)} onPress={confirm}>
              确定
            </Button>
          </PanelFooter>
        </Modal.Bottom>
      </>
    </Field>
  )
}
