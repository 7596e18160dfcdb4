import '../theme.css';
import titleFont from '@expo-google-fonts/nunito/900Black/Nunito_900Black.ttf';
import { useFonts } from 'expo-font';
import { Stack } from 'expo-router';

export default function RootLayout() {
  const [loaded, error] = useFonts({ Nunito_900Black: titleFont });
  if (!loaded && !error) return null;
  return <Stack screenOptions={{ headerShown: false }} />;
}
