/*
 * Sends whoever opens this address on to the app's start.
 */
import { Redirect } from 'expo-router';

export default function DevReview() {
  return <Redirect href="/" />;
}
