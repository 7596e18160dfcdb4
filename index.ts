/** The app's first lines: the learner database opens while the screens are still loading. */
import '@/store/open-early';
import '@/family/sync-early';
import 'expo-router/entry';
