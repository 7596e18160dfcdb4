/** Names the background task before any screen loads: the phone may have started the app for the task alone. */
import { defineSponsorSync } from './background-sync';

defineSponsorSync();
