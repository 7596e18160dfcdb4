/** The app's first lines: the learner database opens while the screens are still loading. */
import '@/store/open-early';
import 'expo-router/entry';
