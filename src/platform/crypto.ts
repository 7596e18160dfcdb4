/** The phone's script engine has no `crypto`. The system makes its random ids, which learners and sessions are known by. */
import { uuid } from 'expo-modules-core';

globalThis.crypto ??= { randomUUID: uuid.v4 } as Crypto;
