import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ThankYouScreen } from '@/core/frame/ThankYouScreen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { colors, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { useTint } from '@/core/widgets/tint';

/** Confirms a purchase order. */
export function Thanq({ navigation, route }: ScreenProps<'Thanq'>) {
  return (
    <ThankYouScreen
      picture={<Handshake />}
      headline="Thanks for shopping with us!!"
      number={{ caption: 'Your order no is:', text: route.params?.OrderNo ?? '' }}
      main={{ title: 'Continue Shopping', onPress: () => navigation.popToTop() }}
    />
  );
}

function Handshake() {
  const { width, height } = useWindowDimensions();
  const size = Math.min(width, height / 2) * 0.7;
  const { color, ink } = useTint();
  return (
    <View style={[styles.halo, { width: size, height: size, borderRadius: size / 2 }]}>
      <View style={[styles.disc, { borderRadius: size / 2, backgroundColor: color }]}>
        <Icon name="handshake" family="MaterialIcons" size={size / 2} color={ink} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  halo: { marginBottom: space(4), padding: space(6), backgroundColor: colors.line },
  disc: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
