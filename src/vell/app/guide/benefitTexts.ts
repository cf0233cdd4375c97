import { CallsPicture, LeadsPicture, ShopPicture, ToolsPicture } from '../pictures/benefits'

/** What a merchant gets on the platform. */
export const benefits = [
  {
    title: '线索大厅',
    text: '这里汇集了客户最新发布的设备租赁需求，涵盖设备类型、租用台量、地点以及时长等关键信息。您可即刻拨打电话与客户沟通，促成合作。',
    Picture: LeadsPicture,
    ground: 'bg-brand-5',
  },
  {
    title: '我的线索',
    text: '客户来电以及您主动外呼的通话记录均可在 “我的线索” 中查询，方便您随时跟进自己的线索动态。',
    Picture: CallsPicture,
    ground: 'bg-success-6',
  },
  {
    title: '店铺分享',
    text: '完善店铺信息后，您可一键将店铺分享至社交平台，让更多客户看到，为您新增一条获客途径。',
    Picture: ShopPicture,
    ground: 'bg-warning-6',
  },
  {
    title: '经营助手',
    text: '我们提供二手机售卖、失信人查询等丰富多样的经营工具以及行业资讯，能够满足各类经营场景的需求，助力您实现稳健经营。',
    Picture: ToolsPicture,
    ground: 'bg-tip-6',
  },
]
