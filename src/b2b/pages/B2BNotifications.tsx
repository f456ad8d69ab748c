import { Notifications } from '@/bpm/home/public';

export const B2BNotifications = () => <Notifications opensOrders={false} />;
