import { DEVICE_ATTACHMENT_TYPE } from '@/services/constants'
import { PAGE, writePages, type Line } from '../../platform/papers'
import type { Machine } from '../../records/machines'
import { models } from '../../records/models'

type DocumentType = keyof typeof DEVICE_ATTACHMENT_TYPE

const titles: Record<DocumentType, string[]> = {
  QA_CERTIFICATE: ['产品合格证'],
  QA_REPORT: ['年度检验报告', '出厂检验报告'],
  POLICY: ['设备综合险保单'],
  PRODUCT_MANUAL: ['使用说明书'],
}

const texts: Record<DocumentType, string[]> = {
  QA_CERTIFICATE: ['本产品经检验符合国家标准和企业标准，准予出厂。'],
  QA_REPORT: ['结构件、焊缝：合格', '制动、限位、急停：合格', '液压系统：无渗漏', '检验结论：合格，可以使用'],
  POLICY: ['保险责任：设备本身的损坏，以及对第三者造成的伤害和损失。', '保险期限：一年'],
  PRODUCT_MANUAL: [
    '一、操作人员持证上岗，作业前检查急停按钮和限位装置。',
    '二、在平整、坚实的地面上作业，不得超载。',
    '三、风力超过六级时停止高空作业。',
    '四、每日作业后充电或加油，并停放在指定地点。',
  ],
}

/** The documents that a machine has. Some are not insured. */
export const attachmentsOf = ({ id }: Machine) =>
  Object.values(DEVICE_ATTACHMENT_TYPE).flatMap(({ value: type }) =>
    type === 'POLICY' && Number(id) % 5 === 0
      ? []
      : titles[type].map((name, index) => ({ id: `${id}-${type}-${index}`, type, name })),
  )

/** One of them as a PDF document, with the maker's seal. */
export function writeMachinePaper(
  machine: Machine,
  { type, name }: { type: DocumentType; name: string },
): string {
  const { brand, machineType, spuName, params } = models.get(machine.modelId)
  const lines = [
    `产品名称：${spuName}`,
    `规格型号：${brand} ${machineType}`,
    `出厂编号：${machine.factoryNo}`,
    ...params.map((param) => `${param.name}：${param.value}${param.unit}`),
    ...texts[type],
  ]
  const page: Line[] = [
    { text: name, size: 22, left: (PAGE.width - name.length * 22) / 2, top: 100 },
    // The seal lies beside this line.
    { text: '制造单位（盖章）：', size: 13, left: 64, top: 180 },
    ...lines.map((text, index) => ({ text, size: 13, left: 64, top: 350 + index * 34 })),
  ]
  return writePages([page], brand)
}
