export { PortalView, usePortalPage } from './portal/PortalView';
