export { PortalView, usePortalPage } from './portal/PortalView';
export { signInPage, storeWebSession, webLoginMessage, webSessionOf, withoutQuery } from './portal/webSession';
