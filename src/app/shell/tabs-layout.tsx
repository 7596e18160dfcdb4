/** The three tabs of a learner who has finished onboarding. */
import gamesPicture from '@assets/navigation/tab-games.webp';
import pathPicture from '@assets/welcome/path.webp';
import { Redirect, Tabs } from 'expo-router';
import type { ReactNode } from 'react';
import { Image, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AvatarImage, getAvatarOption } from '../state/avatars';
import { useLiveData } from '../state/state-provider';
import { ReminderScheduler } from './reminder-scheduler';

/**
 * The tab bar hands one of these two tints to `tabBarLabel` as `color`. The icons take no tint and
 * show focus through their frame instead.
 */
const FOCUSED_TINT = '#195DB5';
const TINT = '#718397';

export function TabsLayout() {
  const onboarded = useLiveData(({ state }) => state.onboarded);
  const profile = useLiveData(({ state }) => state.profile);
  // The inset is added to the bar's height and also kept free below the labels. With an inset of
  // 34 the bar is 82 + 34 = 116 high with 34 of padding; with none it is 82 high and keeps 6.
  const { bottom } = useSafeAreaInsets();
  // This return has to stay below the hooks, which React needs in the same order on each draw.
  // Until onboarding is done the reminder scheduler is not mounted either.
  if (!onboarded) return <Redirect href="/onboarding" />;
  return (
    <>
      <ReminderScheduler />
      <Tabs
        screenOptions={({ navigation, route }) => ({
          headerShown: false,
          sceneStyle: isOpenTab(navigation.getState(), route) ? undefined : outOfReach,
          tabBarActiveTintColor: FOCUSED_TINT,
          tabBarInactiveTintColor: TINT,
          tabBarIconStyle: { width: 68, height: 42 },
          tabBarLabelPosition: 'below-icon',
          // The bar's height does not grow with the system's text size, so the label may grow by
          // 1.3 at most. Padding and icon leave 82 - 4 - 6 - 42 = 30 for it, and a line of 16 then
          // takes about 21 plus the margin of 2.
          tabBarLabel: ({ children, color }) => (
            <Text
              className="mt-[2px] text-[12px] leading-[16px] font-extrabold"
              maxFontSizeMultiplier={1.3}
              style={{ color }}
            >
              {children}
            </Text>
          ),
          tabBarStyle: { height: 82 + bottom, paddingTop: 4, paddingBottom: Math.max(bottom, 6) },
        })}
      >
        <Tabs.Screen
          name="my-path"
          options={{
            title: 'Mi camino',
            tabBarIcon: ({ focused }) => <ActionTabIcon action="path" focused={focused} />,
          }}
        />
        <Tabs.Screen name="notebook" options={{ href: null }} />
        <Tabs.Screen name="learn" options={{ href: null }} />
        <Tabs.Screen
          name="games"
          options={{ title: 'Juegos', tabBarIcon: ({ focused }) => <ActionTabIcon action="games" focused={focused} /> }}
        />
        <Tabs.Screen
          name="me"
          options={{
            title: 'Yo',
            tabBarAccessibilityLabel: `Perfil de ${profile.name || 'estudiante'}`,
            tabBarIcon: ({ focused }) => (
              <ProfileTabIcon focused={focused} source={getAvatarOption(profile.avatar).source} />
            ),
          }}
        />
      </Tabs>
    </>
  );
}

/** A browser leaves the tabs behind the open one within reach of the keyboard. The phone does not know this style, nor need it. */
const outOfReach = { visibility: 'hidden' } as ViewStyle;

type TabsState = { index: number; routes: readonly { key: string }[] };

function isOpenTab({ index, routes }: TabsState, { key }: { key: string }): boolean {
  // Keys are compared because they tell routes apart within the navigator. An index outside the
  // list gives undefined, which equals no key, so the route counts as closed.
  return routes[index]?.key === key;
}

/**
 * Both sizes have to stay below the frame's height of 42. The keys are also the values that
 * `ActionTabIcon` accepts as `action`.
 */
const actionPictures = {
  path: { source: pathPicture, size: 38 },
  games: { source: gamesPicture, size: 34 },
} as const;

function ActionTabIcon({ action, focused }: { action: keyof typeof actionPictures; focused: boolean }) {
  const { source, size } = actionPictures[action];
  return (
    <TabIconFrame focused={focused}>
      <Image fadeDuration={0} resizeMode="contain" source={source} style={{ width: size, height: size }} />
    </TabIconFrame>
  );
}

/**
 * The border is 2 wide in either state and merely turns transparent, so the picture does not move
 * when focus changes. It leaves 34 - 2 × 2 = 30, the avatar's size.
 */
function ProfileTabIcon({ source, focused }: { source: number; focused: boolean }) {
  return (
    <TabIconFrame focused={focused}>
      <View
        className={`size-[34px] items-center justify-center rounded-full border-2 ${focused ? 'border-brand' : 'border-transparent'}`}
      >
        <AvatarImage size={30} source={source} />
      </View>
    </TabIconFrame>
  );
}

/** The tab's own label speaks for it. */
function TabIconFrame({ focused, children }: { focused: boolean; children: ReactNode }) {
  // The size repeats `tabBarIconStyle` above, so change both together.
  return (
    <View
      aria-hidden
      className={`h-[42px] w-[68px] items-center justify-center rounded-full ${focused ? 'bg-brand-tint' : ''}`}
    >
      {children}
    </View>
  );
}
