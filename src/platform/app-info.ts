/** Which app this is, and on which system, for reports about it. */
import Constants from 'expo-constants';
import { Platform } from 'react-native';

export const appVersion = (): string => Constants.expoConfig?.version || 'unknown';

/** On Android the number of its programming interface. */
export const osVersion = (): string => String(Platform.Version);
