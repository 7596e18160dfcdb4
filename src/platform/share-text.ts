/** Hands a text to another app, which the learner chooses. It fails when the phone cannot show the choice. */
import { Share } from 'react-native';

export async function shareText(title: string, message: string): Promise<void> {
  await Share.share({ title, message }, { dialogTitle: title });
}
