/** Links a learner by the code of a family member, and shows who is linked and whether their progress has arrived. */
import { Stack, useLocalSearchParams, useRouter } from 'expo-router';
import type { LucideIcon } from 'lucide-react-native';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import Check from 'lucide-react-native/icons/check';
import Hourglass from 'lucide-react-native/icons/hourglass';
import KeyRound from 'lucide-react-native/icons/key-round';
import Plus from 'lucide-react-native/icons/plus';
import UserRound from 'lucide-react-native/icons/user-round';
import { useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { BigTitle } from '@/app/ui/big-title';
import { Icon } from '@/app/ui/icon';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';
import { Card } from '@/app/ui/ui-kit';
import { nameInSentence } from '@/learning/learner/learner-name';
import { onBackKey } from '@/platform/back-key';
import { CodeBoxes, isWholeCode } from './code-boxes';
import { FamilyPage, Fault } from './family-page';
import { type FamilyLinkStatus, friendlyDay, linkedFamilyNames, messageOf } from './family-status';
import { useFamilyStatus } from './use-family-status';

/** How long the learner sees that it has worked: longer when there is a name to read. */
const ACCEPTED_MS = 1_200;
const ADDED_MS = 2_200;

/**
 * Shows one of three pages: the first link during onboarding, the family already linked, or the
 * boxes for a code. `connect` moves between them through `claiming`, `accepted` and `adding`, and
 * the effect below ends the moment of success by resetting these. All hooks come before the first
 * return.
 */
export function FamilyScreen() {
  const { mode } = useLocalSearchParams<{ mode?: string }>();
  const { state, connectSponsor } = useDemo();
  const status = useFamilyStatus();
  const [code, setCode] = useState('');
  const [error, setError] = useState<string>();
  const [claiming, setClaiming] = useState(false);
  // Keeps the code page open although somebody is already linked. Both "Añadir otro familiar" and
  // the renewal of a lost link set it.
  const [adding, setAdding] = useState(false);
  const [accepted, setAccepted] = useState(false);
  // Set only when a further relative has joined; it then chooses the greeting and the longer
  // pause.
  const [addedName, setAddedName] = useState<string>();

  const { sponsor } = state;
  // Turns true as soon as the link is in the state, even if the claim has not quite ended.
  const isFirstRun = mode === 'code' && sponsor !== undefined && !adding;

  useEffect(() => {
    // The first link stays until the learner presses its button, so no timer runs for it.
    if (!accepted || isFirstRun) return;
    const timer = setTimeout(
      () => {
        // All four go back together. With `accepted` and `adding` false and a sponsor in the
        // state, the next render shows the linked family, and the boxes are empty for the next
        // code.
        setAccepted(false);
        setAddedName(undefined);
        setCode('');
        setAdding(false);
      },
      addedName === undefined ? ACCEPTED_MS : ADDED_MS,
    );
    // Also runs when the screen closes, so a pending reset does not reach a page that has gone.
    return () => clearTimeout(timer);
  }, [accepted, addedName, isFirstRun]);

  const connect = async () => {
    setClaiming(true);
    setError(undefined);
    // A code typed in the state "reconnect" restores a link, so it is not greeted as a further
    // relative. With no sponsor at all it is the first one.
    const isAnother = sponsor !== undefined && status !== 'reconnect';
    try {
      const name = await connectSponsor(code);
      if (isAnother) setAddedName(name);
      // `adding` may end here because `accepted` takes over in the same update: it keeps the code
      // page in sight until the timer has run.
      setAdding(false);
      setAccepted(true);
    } catch (failure) {
      // The typed code stays in its boxes, so the learner can correct a digit instead of starting
      // over.
      setError(messageOf(failure, 'No pudimos conectar. Intenta de nuevo.'));
    }
    // Comes last on both paths. Until then the boxes and the button are disabled, and the linked
    // family is held back.
    setClaiming(false);
  };

  // `isFirstRun` includes the check for a sponsor, and since both are constants TypeScript knows
  // here that `sponsor` is defined.
  if (isFirstRun) return <FirstLink name={sponsor.connection.sponsorDisplayName} />;
  // The link is there a moment before the claim has ended.
  if (sponsor && !adding && !accepted && !claiming) {
    return (
      <LinkedFamily
        lastSyncedAt={sponsor.lastSyncedAt}
        names={linkedFamilyNames(sponsor)}
        onAdd={() => setAdding(true)}
        status={status}
      />
    );
  }
  // Both are needed: after a first or a renewed link `accepted` is true without a name, and the
  // usual title and text stay.
  const greetsAnother = accepted && addedName !== undefined;
  return (
    <FamilyPage
      accepted={accepted}
      connecting={claiming && !accepted}
      footer={
        <OnboardingFooterButton
          disabled={!isWholeCode(code) || claiming || accepted}
          label={accepted ? '¡Conectado!' : claiming ? 'Conectando…' : 'Conectar'}
          onPress={connect}
        />
      }
      text={greetsAnother ? undefined : 'Escribe el código que te dio tu familia.'}
      title={greetsAnother ? `¡${nameInSentence(addedName)} también te acompaña!` : '¿Tienes un código?'}
    >
      <CodeBoxes
        disabled={claiming || accepted}
        onChange={(typed) => {
          setCode(typed);
          // A message about the old code goes with the first change to it.
          setError(undefined);
        }}
        value={code}
      />
      {error && <Fault>{error}</Fault>}
    </FamilyPage>
  );
}

/** The last page of a first start: it only leads on. */
function FirstLink({ name }: { name: string }) {
  const router = useRouter();
  const { setState } = useDemo();
  // Returning true is React Native's way to say that the back key has been dealt with. Together
  // with the disabled gesture and the page without a title, hence without a back button, this
  // leaves the footer button as the way on.
  useEffect(() => onBackKey(() => true), []);
  const finish = () => {
    // `onboarded` is set here, not when the link is made, so the start only counts as finished
    // once the learner presses the button.
    setState((latest) => ({ ...latest, onboarded: true, activeGrade: latest.profile.schoolGrade }));
    router.dismissTo('/my-path');
  };
  return (
    <>
      <Stack.Screen options={{ gestureEnabled: false }} />
      <FamilyPage accepted footer={<OnboardingFooterButton label="¡Empezar a aprender!" onPress={finish} wide />}>
        <Card>
          <Text className="text-center text-xl font-bold text-balance text-success" role="heading">
            ¡Tu familiar ya está conectado!
          </Text>
          <Text className="text-center text-body text-balance text-secondary">
            {`${nameInSentence(name)} puede acompañar tus avances.`}
          </Text>
        </Card>
      </FamilyPage>
    </>
  );
}

type LinkedFamilyProps = {
  names: readonly string[];
  status: FamilyLinkStatus;
  lastSyncedAt: string | undefined;
  /**
   * Leads to the code page both for a further relative and for a link that needs a new code.
   */
  onAdd: () => void;
};

/**
 * Several names are listed in a card, a single one is set as a large title, and an empty list
 * leaves that title blank.
 */
function LinkedFamily({ names, status, lastSyncedAt, onAdd }: LinkedFamilyProps) {
  const { syncSponsor } = useDemo();
  const [sending, setSending] = useState(false);
  // `sending` covers only an upload started by this button; the one the app makes by itself shows
  // up in `status`.
  const sendNow = async () => {
    setSending(true);
    await syncSponsor();
    setSending(false);
  };
  // One footer for each status, and none where there is nothing to do. While the learner's own
  // upload runs, the "pending" one is used whatever the status says, so the button does not vanish
  // under the finger when the status moves to "sending".
  const footers = {
    pending: (
      <OnboardingFooterButton
        disabled={sending}
        label={sending ? 'Enviando…' : 'Intentar ahora'}
        onPress={sendNow}
        showArrow={false}
      />
    ),
    reconnect: <OnboardingFooterButton label="Escribir código" onPress={onAdd} />,
    sending: undefined,
    sent: undefined,
  };
  return (
    <FamilyPage
      accepted={status !== 'reconnect'}
      footer={footers[sending ? 'pending' : status]}
      title={status === 'reconnect' ? 'Conecta de nuevo' : '¡Ya tienes compañía!'}
    >
      {names.length > 1 ? (
        <Card>
          {names.map((name, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two relatives may have one name
            <View className="flex-row items-center gap-3" key={index}>
              <View className="size-[36px] items-center justify-center rounded-full bg-brand-soft">
                <Icon color="brand" icon={UserRound} size={20} strokeWidth={2.4} />
              </View>
              <Text className="flex-1 text-lg font-bold text-ink">{name}</Text>
            </View>
          ))}
        </Card>
      ) : (
        <BigTitle lineHeight={32} size={26}>
          {names[0] ?? ''}
        </BigTitle>
      )}
      <FamilyStatusPill lastSyncedAt={lastSyncedAt} status={status} />
      {status !== 'reconnect' && (
        <Pressable
          className="min-h-[48px] flex-row items-center justify-center gap-2 self-center rounded-full px-5 active:bg-brand-soft"
          onPress={onAdd}
          role="button"
        >
          <Icon color="brand" icon={Plus} size={20} strokeWidth={2.8} />
          <Text className="text-lg font-bold text-brand">Añadir otro familiar</Text>
        </Pressable>
      )}
    </FamilyPage>
  );
}

/**
 * `satisfies` demands a look for every status: a new one in `FamilyLinkStatus` is a type error
 * until it has its row here.
 */
const pillLooks = {
  sent: { text: 'Todo enviado', icon: Check, colour: '#137A4B', ground: '#EAF6F0' },
  sending: { text: 'Enviando…', icon: ArrowUp, colour: '#195DB5', ground: '#EAF2FC' },
  pending: { text: 'Se enviará con internet', icon: Hourglass, colour: '#9A5B00', ground: '#FFF3D6' },
  reconnect: { text: 'Pide un código nuevo', icon: KeyRound, colour: '#B42318', ground: '#FCEFED' },
} as const satisfies Record<FamilyLinkStatus, { text: string; icon: LucideIcon; colour: string; ground: string }>;

function FamilyStatusPill({ status, lastSyncedAt }: Pick<LinkedFamilyProps, 'status' | 'lastSyncedAt'>) {
  // Renamed with a capital letter, because JSX takes a lower-case name for a built-in element.
  const { text, icon: Drawing, colour, ground } = pillLooks[status];
  const words = status === 'sent' && lastSyncedAt ? `${text} · ${friendlyDay(lastSyncedAt)}` : text;
  return (
    <View
      aria-live="polite"
      className="min-h-[40px] flex-row items-center gap-2 self-center rounded-full px-4"
      collapsable={false}
      style={{ backgroundColor: ground }}
    >
      <Drawing aria-hidden color={colour} size={19} strokeWidth={2.8} />
      <Text className="text-base font-bold" style={{ color: colour }}>
        {words}
      </Text>
    </View>
  );
}
