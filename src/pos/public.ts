export { GetGlobalPOSVariables } from './variables';
