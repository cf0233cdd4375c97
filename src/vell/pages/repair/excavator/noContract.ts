/** In the place of a project, for a machine that stands in the yard. */
export const NO_CONTRACT = '库内设备维修，无需关联合同'
