/** A drawing that screen readers take as one thing: they say its label, and all that it is made of stays silent. */
import { createContext, type ReactNode, useContext } from 'react';
import { Text, type TextProps, View, type ViewProps } from 'react-native';
import { saidAs } from '@/platform/screen-reader';
import { spokenMath } from './spoken-math';

const Silence = createContext(false);

/** For what stands inside a control that says it all itself. */
export function Silent({ children }: { children: ReactNode }) {
  return <Silence value={true}>{children}</Silence>;
}

/** Without a label it is a plain view, whose pieces speak for themselves. */
export function SpokenPicture({ label, ...view }: ViewProps & { label: string | undefined }) {
  const silent = useContext(Silence);
  if (silent || label === undefined) return <View {...view} />;
  return (
    <Silent>
      <View {...view} accessibilityLabel={spokenMath(label)} accessible role="img" />
    </Silent>
  );
}

/** For a text that stands by itself: its label, where a voice would not say what is meant. */
export function spokenProps(text: string, meant = text) {
  const label = spokenMath(meant);
  return label === text.replace(/[\n\u00a0]/g, ' ') ? undefined : saidAs(label);
}

/** A text whose mathematics is said in words. */
export function SpokenText({ children, ...text }: TextProps & { children: string }) {
  return (
    <Text {...text} {...spokenProps(children)}>
      {children}
    </Text>
  );
}
