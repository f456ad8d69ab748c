import { StyleSheet, View } from 'react-native';
import { MainHomeHeader, type MainHomeHeaderProps } from '@/core/homes/MainHomeHeader';
import { colors } from '@/core/theme';

type B2BDashboardHeaderProps = Pick<MainHomeHeaderProps, 'navigation' | 'notificationCount' | 'logoUrl'> & {
  cartCount?: number;
};

/** A dashboard header with the distributor's notifications. It shows neither the logo nor the cart count. */
export const B2BDashboardHeader = ({ navigation, notificationCount }: B2BDashboardHeaderProps) => (
  <MainHomeHeader
    navigation={navigation}
    notificationCount={notificationCount}
    bellOpens="B2BNotifications"
    left={<View style={styles.block} />}
  />
);

const styles = StyleSheet.create({ block: { width: '33.33%', height: '100%', backgroundColor: colors.danger } });
