import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { CreditasStackParams } from '@/navigation/routes';

export const useCreditasNavigation = () => useNavigation<NativeStackNavigationProp<CreditasStackParams>>();
