/**
 * What the phone's project needs and app.json cannot say: what a new phone takes over from the old one, that no phone
 * recolours or mirrors the app, how it starts, what must not end it, and how it is built.
 */
const { mkdirSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withPlugins,
} = require('expo/config-plugins');

/**
 * Secrets stay: only the phone that has made them can read them. So do the planned reminders, which name the children: the
 * app plans them anew.
 */
const settings = `
  <include domain="sharedpref" path="."/>
  <exclude domain="sharedpref" path="SecureStore"/>
  <exclude domain="sharedpref" path="expo.modules.notifications.SharedPreferencesNotificationsStore.xml"/>`;

/** Children go from phone to phone, and never into a cloud. */
const children = (flags = '') => `
  <include domain="file" path="SQLite/vamopimu-student.db"${flags}/>
  <include domain="file" path="SQLite/vamopimu-student.db-wal"${flags}/>`;

/** Android before 9 cannot tell a phone from a cloud. From 12 on, the transfer rules hold. */
const rules = {
  'xml/backup_rules.xml': `<full-backup-content>${settings}
</full-backup-content>`,
  'xml-v28/backup_rules.xml': `<full-backup-content>${settings}${children(' requireFlags="deviceToDeviceTransfer"')}
</full-backup-content>`,
  'xml/transfer_rules.xml': `<data-extraction-rules>
  <cloud-backup>${settings}
  </cloud-backup>
  <device-transfer>${settings}${children()}
  </device-transfer>
</data-extraction-rules>`,
};

const withRules = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      for (const [name, text] of Object.entries(rules)) {
        const file = join(project.modRequest.platformProjectRoot, 'app/src/main/res', name);
        mkdirSync(dirname(file), { recursive: true });
        writeFileSync(file, text);
      }
      return project;
    },
  ]);

const withManifest = (config) =>
  withAndroidManifest(config, (project) => {
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults).$, {
      'android:fullBackupContent': '@xml/backup_rules',
      'android:dataExtractionRules': '@xml/transfer_rules',
      'android:supportsRtl': 'false',
    });
    // The app goes on when a keyboard connects: its arrow keys are a new way to navigate.
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults).$;
    const changes = activity['android:configChanges'];
    if (!changes.includes('navigation')) activity['android:configChanges'] = `${changes}|navigation`;
    return project;
  });

/**
 * No phone makes the colours dark by itself. And texts break where React Native has measured that they do: since
 * Android 15, a phone breaks them earlier, and the last word falls out of sight.
 */
const refusals = ['android:forceDarkAllowed', 'android:useBoundsForWidth'];

const withTheme = (config) =>
  withAndroidStyles(config, (project) => {
    for (const name of refusals) {
      AndroidConfig.Styles.assignStylesValue(project.modResults, {
        add: true,
        parent: AndroidConfig.Styles.getAppThemeGroup(),
        name,
        value: 'false',
      });
    }
    return project;
  });

/** Puts code below a line of a file in the project's template, once. Without that line it fails. */
const withCode = (withFile, anchor, tag, newSrc) => (config) =>
  withFile(config, (project) => {
    const { contents: src } = project.modResults;
    const { contents } = CodeGenerator.mergeContents({ src, anchor, offset: 1, tag, comment: '//', newSrc });
    project.modResults.contents = contents;
    return project;
  });

/**
 * Since Android 12, the system takes its splash screen away by itself once the first page is drawn, unless someone listens.
 * Expo does, but no longer when a child has left while the app started: the splash screen then stayed for good.
 */
const withSplashScreen = withCode(
  withMainActivity,
  /^ +super\.onCreate\(null\)$/,
  'vamopimu-splashscreen',
  '    if (Build.VERSION.SDK_INT >= 31) splashScreen.clearOnExitAnimationListener()',
);

/**
 * Android's WorkManager, which wakes the app for its reports, starts before all else in it. On a full phone it fails on
 * threads of its own: the child plays on without it.
 */
const withFullPhone = withCode(
  withMainApplication,
  /^class MainApplication : .*\{$/,
  'vamopimu-full-phone',
  `  init {
    val handler = Thread.getDefaultUncaughtExceptionHandler()
    Thread.setDefaultUncaughtExceptionHandler { thread, error ->
      if (!thread.name.startsWith("WM.task-")) handler?.uncaughtException(thread, error)
    }
  }`,
);

/**
 * Android's scrolling pages fail when a hand leaves them while a finger moves something. Only that one movement is lost: the
 * next touch begins anew.
 */
const withWholeHand = withCode(
  withMainActivity,
  /^class MainActivity : .*\{$/,
  'vamopimu-whole-hand',
  `  override fun dispatchTouchEvent(event: android.view.MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (error: IllegalArgumentException) {
      true
    }
`,
);

/** Below this line, React Native is there, and nothing of the app has begun. */
const belowReactNative = (tag, newSrc) => withCode(withMainApplication, /^ +loadReactNative\(this\)$/, tag, newSrc);

/**
 * The phone's own font, by a name that `src/theme.css` gives to every text. Expo Go does not know it, and shows what is half
 * bold as regular.
 */
const withLetters = belowReactNative(
  'vamopimu-letters',
  `    com.facebook.react.common.assets.ReactFontManager.getInstance()
      .addCustomFont("letters", android.graphics.Typeface.DEFAULT)`,
);

/**
 * React Native has mended some of its faults only for those who ask. Without the first answer, a tap on a text field may end the
 * app: Android looks for the next field among views that are just leaving. The others mend how it finds views that change.
 */
const withMends = belowReactNative(
  'vamopimu-mends',
  `    com.facebook.react.internal.featureflags.ReactNativeFeatureFlags.dangerouslyForceOverride(
      object : com.facebook.react.internal.featureflags.ReactNativeNewArchitectureFeatureFlagsDefaults() {
        override fun enableCustomFocusSearchOnClippedElementsAndroid() = false
        override fun fixDifferentiatorParentTagForUnflattenCase() = true
        override fun fixFindShadowNodeByTagRaceCondition() = true
      }
    )`,
);

/** Compressed and for phones alone, the app is much smaller. `expo run:android` still builds for an emulator, too. */
const gradleSettings = {
  reactNativeArchitectures: 'armeabi-v7a,arm64-v8a',
  'expo.useLegacyPackaging': 'true',
  'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
};

const withGradleSettings = (config) =>
  withGradleProperties(config, (project) => {
    for (const [name, value] of Object.entries(gradleSettings)) {
      AndroidConfig.BuildProperties.updateAndroidBuildProperty(project.modResults, name, value);
    }
    return project;
  });

/** Gradle sees neither the colours nor the family service's address, and would keep scripts made with others. */
const withNewScripts = withCode(
  withAppBuildGradle,
  /^apply plugin: "com\.facebook\.react"$/,
  'vamopimu-new-scripts',
  'tasks.withType(com.facebook.react.tasks.BundleHermesCTask).configureEach { outputs.upToDateWhen { false } }',
);

/** Version 1.2.3 gets the number 10203: Android puts no app in the place of a newer one, whose data it could not read. */
function withVersionNumber(config) {
  const parts = /^(\d\d?)\.(\d\d?)\.(\d\d?)$/.exec(config.version);
  if (!parts) throw new Error(`The version in app.json must be like 1.2.3, with no part above 99: ${config.version}`);
  const versionCode = parts.slice(1).reduce((number, part) => 100 * number + Number(part), 0);
  return { ...config, android: { ...config.android, versionCode } };
}

module.exports = (config) =>
  withPlugins(config, [
    withRules,
    withManifest,
    withTheme,
    withSplashScreen,
    withFullPhone,
    withWholeHand,
    withLetters,
    withMends,
    withGradleSettings,
    withNewScripts,
    withVersionNumber,
  ]);
