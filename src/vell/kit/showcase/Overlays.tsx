/*
 * Gathers what opens over a screen, in two groups. What a single call can open is listed in
 * `commands`, and each entry becomes a button. What needs content or an anchor of its own is
 * rendered in the component and is opened through a ref or by its own target. Most results end in
 * a toast, which makes it visible that a callback ran.
 */
import { useRef, useState } from 'react'
import { ask, Loading, showRationale, Toast } from '@/services/overlays'
import { Button } from '../Button'
import { Card } from '../Card'
import { css } from '../css'
import { IconCheckCircleFilled } from '../icons/IconCheckCircleFilled'
import { IconHelpCircle } from '../icons/IconHelpCircle'
import { InputText } from '../InputText'
import { ContextMenu } from '../overlays/ContextMenu'
import { DateTimePicker } from '../overlays/DateTimePicker'
import { Modal } from '../overlays/Modal'
import type { ModalHandle } from '../overlays/ModalElement'
import { Popup } from '../overlays/Popup'
import { Text } from '../Text'
import { View } from '../View'
import type { ViewHandle } from '../View'

/**
 * 24 characters repeated 24 times, 576 in all, to give the message box more text than a short
 * notice would.
 */
const longText = '车辆进场后，请在二十四小时内完成验机并上传照片。'.repeat(24)

/**
 * The key is the button's label and its React key, and the order here is the order on screen. The
 * button passes its press arguments to the entry, so an entry has to be a function that can ignore
 * them.
 */
const commands: Record<string, () => unknown> = {
  提示: () => Toast.show('保存成功'),
  带图标的提示: () => Toast.show('提交成功', { icon: IconCheckCircleFilled }),
  // `hold()` runs at the press; what it returns is the function that the timer calls after two
  // seconds. Passing `Loading.hold` without the call would start the hold two seconds late and
  // never end it.
  加载: () => setTimeout(Loading.hold(), 2000),
  消息框: () => Modal.alert({ title: '温馨提示', text: '该设备已在其他订单中使用，请重新选择' }),
  长消息框: () => Modal.alert({ title: '验机须知', text: longText }),
  确认框: () =>
    Modal.confirm({
      title: '确认取消该订单？',
      text: '取消后，已预占的3台设备将被释放',
      highlightedTexts: ['3台'],
      onConfirm: () => Toast.show('已取消'),
    }),
  只有标题: () => ask({ title: '确认删除？' }),
  动作列表: () =>
    Modal.actionSheet({
      header: '选择图片来源',
      actions: [{ text: '拍照' }, { text: '从相册选择' }, { text: '删除', style: 'text-danger' }],
    }),
  // `Toast.show` is passed as it is, so it gets the picker's answer as its first argument and
  // can't rely on `this`.
  日期和时间: () =>
    Modal.pickDateTime({ format: 'YYYY-MM-DD HH:mm', minuteInterval: 30, onConfirm: Toast.show }),
  // The date is made inside the function, so the limit is the moment of the press and not the
  // moment the app was loaded.
  日期: () =>
    Modal.pickDateTime({
      title: '进场日期',
      format: 'YYYY-MM-DD',
      afterDate: new Date(),
      onConfirm: Toast.show,
    }),
  // Each option is a pair: the name to show, then the address that belongs to it.
  地图: () =>
    Modal.pickMap({
      title: '选择地图',
      options: [
        ['浏览器', 'https://127.0.0.1/'],
        ['电话', 'tel:10086'],
      ],
    }),
  // As with the loading overlay, the call shows the explanation now and gives the timer the
  // function to run two seconds later.
  权限说明: () =>
    setTimeout(showRationale({ title: '相机权限使用说明', text: '您可以拍照并上传工作记录' }), 2000),
}

/** Everything that opens over a screen. */
export function Overlays() {
  const sheet = useRef<ModalHandle>(null)
  // The bar under the first card. The top panel gets this ref as its anchor, so the ref has to
  // stay on the view that the panel belongs to.
  const bar = useRef<ViewHandle>(null)
  // Opened by the text in the bar and hidden by a press on any of its three states. The state that
  // was pressed is not kept.
  const panel = useRef<ModalHandle>(null)
  // Held here and not in the sheet's content, so the text outlives the sheet's closing. The input,
  // the greeting below it and the toast on confirming all read it; while it is empty, the greeting
  // shows the placeholder's words instead.
  const [name, setName] = useState('')
  return (
    <View>
      <Card style="row wrap gap-8">
        {Object.entries(commands).map(([label, run]) => (
          <Button key={label} type="tertiary" size="md" onPress={run}>
            {label}
          </Button>
        ))}
        <Button type="tertiary" size="md" onPress={() => sheet.current?.show()}>
          底部面板
        </Button>
      </Card>
      <View ref={bar} style="mh-12 mt-12 row bg-white rounded-8 pa-12">
        <Text style="flex-1" onPress={() => panel.current?.show()}>
          订单状态
        </Text>
      </View>
      <Modal.Top ref={panel} anchorRef={bar}>
        <View style="bg-white pa-16 gap-12">
          {['全部', '待进场', '已退场'].map((state) => (
            <Text key={state} onPress={() => panel.current?.hide()}>
              {state}
            </Text>
          ))}
        </View>
      </Modal.Top>
      <Card style="row justify-between items-center">
        <View style="row items-center">
          <Text>结算周期</Text>
          <Popup target={<IconHelpCircle width={16} height={16} style={css('text-3')} />}>
            每月最后一天结算，次月五日前付款
          </Popup>
        </View>
        <ContextMenu
          options={[{ name: '编辑', onPress: () => Toast.show('编辑') }, { name: '转让' }, { name: '删除' }]}
        >
          <Text style="text-primary pa-8">更多</Text>
        </ContextMenu>
      </Card>
      <Card>
        <DateTimePicker mode="time" format="HH:mm" />
      </Card>
      <Modal.Bottom ref={sheet} title="修改联系人" type="confirm" onConfirm={() => Toast.show(name)}>
        <View style="pa-16 gap-12">
          <InputText
            aria-label="姓名"
            value={name}
            clearable={false}
            onChangeText={setName}
            placeholder="请输入姓名"
            containerStyle="border-1 border-border rounded-8 pa-12"
          />
          <Text>您好，{name || '请输入姓名'}</Text>
        </View>
      </Modal.Bottom>
    </View>
  )
}
