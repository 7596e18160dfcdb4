import { Stack } from 'expo-router';
import '../theme.css';

export default function EmptyLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
