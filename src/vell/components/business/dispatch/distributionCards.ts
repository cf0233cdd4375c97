export { DistributionEnterCardExcavator } from './DistributionEnterCardExcavator'
export { DistributionExitCardExcavator } from './DistributionExitCardExcavator'
