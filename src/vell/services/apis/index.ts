import { business } from './business'
import { clue } from './clue'
import { common } from './common'
import { contract } from './contract'
import { coupon } from './coupon'
import { customer } from './customer'
import { dashboard } from './dashboard'
import { delivery } from './delivery'
import { device } from './device'
import { deviceTransfer } from './deviceTransfer'
import { dispatch } from './dispatch'
import { distribution } from './distribution'
import { enter } from './enter'
import { enterprise } from './enterprise'
import { excavator } from './excavator'
import { inspection } from './inspection'
import { lead } from './lead'
import { leagueOrder } from './leagueOrder'
import { me } from './me'
import { merchant } from './merchant'
import { message } from './message'
import { order } from './order'
import { performance } from './performance'
import { project } from './project'
import { projectBilling } from './projectBilling'
import { qrCode } from './qrCode'
import { rank } from './rank'
import { reorganizedOrder } from './reorganizedOrder'
import { repair } from './repair'
import { storageLocation } from './storageLocation'
import { transport } from './transport'
import { user } from './user'
import { warehouse } from './warehouse'

const areas = {
  business,
  clue,
  coupon,
  merchant,
  common,
  customer,
  dashboard,
  delivery,
  device,
  deviceTransfer,
  dispatch,
  distribution,
  enter,
  enterprise,
  inspection,
  lead,
  me,
  message,
  order,
  project,
  qrCode,
  rank,
  repair,
  transport,
  user,
  warehouse,
  leagueOrder,
  performance,
  reorganizedOrder,
  projectBilling,
  storageLocation,
  contract,
  excavator,
}

/**
 * Every endpoint of the server, one function each: `Apis.customer.get({ id })`.
 * The shell adds the channel that the Android build was made for.
 */
export const Apis: typeof areas & { APP_CHANNEL_ANDROID?: string } = areas
