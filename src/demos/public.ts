export { DriverEarning } from './earnings/DriverEarning';
