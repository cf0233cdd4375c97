/** Why deals are lost or orders cancelled; a star marks what needs a word of explanation. */
const reasons = {
  价格原因: ['客户认为租金过高', '运费过高', '付款条件不能接受'],
  设备原因: ['没有客户需要的型号', '设备数量不足', '设备状况达不到要求*'],
  客户原因: ['工程延期或取消', '客户自有设备', '联系不上客户', '其他*'],
  竞争对手: ['选择了其他租赁商*', '客户有长期合作方'],
}

/** In two levels, as the app gets them. */
export const defeatReasons = Object.entries(reasons).map(([name, children], group) => {
  const id = String(14001 + group * 100)
  return {
    id,
    name,
    children: children.map((text, index) => ({
      id: String(Number(id) + index + 1),
      pid: id,
      name: text.replace('*', ''),
      forceCauseDesc: text.endsWith('*'),
    })),
  }
})

/** The reason that was chosen: one of the second level. */
export const defeatReason = (id: string) =>
  defeatReasons.flatMap(({ children }) => children).find((reason) => reason.id === id)
