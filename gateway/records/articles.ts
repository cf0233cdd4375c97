import { picture } from '../platform/pictures'
import { Collection, ofPlatform, type Key } from '../store'

/** An article of the industry news, and the page that it stands on. */
export type Article = {
  id: Key
  title: string
  summary: string
  picture: string
  isFeatured: boolean
  parts: [heading: string, text: string][]
}

const topics: [title: string, summary: string, text: string][] = [
  [
    '高空作业平台租赁价格本月回暖',
    '武汉、长沙等地 12 米剪叉车日租环比上涨 6%，厂房项目集中开工是主因。',
    '进入旺季，工业厂房和机电安装项目集中开工，12 米以下剪叉车出租率回升到八成以上。',
  ],
  [
    '冬季施工：锂电池设备如何保住续航',
    '低温下电量掉得快，三个习惯让设备多干半天活。',
    '夜间入库充电、避免电量低于两成、开工前空载预热五分钟，可明显减少低温带来的续航损失。',
  ],
  [
    '新版高处作业安全规范要点解读',
    '操作人员持证、班前检查和应急演练的要求都有变化。',
    '规范要求每班作业前检查设备并留存记录，现场须指定一名熟悉应急下降装置的人员。',
  ],
  [
    '挖掘机进场前要确认的五件事',
    '道路限高、地基承载、地下管线，少问一句都可能白跑一趟。',
    '进场前与现场确认运输路线、卸车位置、地下管线、作业半径和加油条件，可以减少大半的返工。',
  ],
]

export const articles = new Collection<Article>(77001, ofPlatform, () =>
  Array.from({ length: 14 }, (_, index) => {
    const [title, summary, text] = topics[index % topics.length]!
    const issue = Math.floor(index / topics.length)
    return {
      title: issue ? `${title}（${issue + 1}）` : title,
      summary,
      picture: picture.machine((['scissor', 'boom', 'forklift', 'excavator'] as const)[index % 4]!),
      isFeatured: index % 5 === 0,
      parts: [
        ['概要', summary],
        ['正文', text],
      ],
    }
  }),
)
