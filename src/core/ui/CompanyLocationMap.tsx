import { StyleSheet, View } from 'react-native';

import { settings } from '../settings';
import OfficeMap from './OfficeMap';
import { radius, useColors } from './theme';

const [latitude = 0, longitude = 0] = settings.officePosition.split(',').map(Number);

/** Where the fuel company's office is. */
export function CompanyLocationMap() {
  const { brand, soft } = useColors();
  return (
    <View style={[styles.map, { backgroundColor: soft }]}>
      <OfficeMap place={[latitude, longitude]} tiles={settings.mapTiles} title="Kelm gas & oil" text="public co.ltd" color={brand} background={soft} dom={{ scrollEnabled: false }} />
    </View>
  );
}

const styles = StyleSheet.create({ map: { height: 250, borderRadius: radius.card, overflow: 'hidden' } });
