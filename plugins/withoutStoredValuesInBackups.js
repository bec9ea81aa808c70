const {mkdirSync, writeFileSync} = require('node:fs');
const {AndroidConfig, withAndroidManifest, withDangerousMod} = require('expo/config-plugins');

const EXCLUDED = `
    <!-- What the application stores about its members: the server brings back what it knows. -->
    <exclude domain="database" path="."/>
    <!-- What libraries store: tokens, and what is true of one phone alone, such as the permissions
         that its owner has refused for good. -->
    <exclude domain="sharedpref" path="."/>`;

const RULES = {
  /** Up to Android 11. */
  backup_rules: `<full-backup-content>${EXCLUDED}
</full-backup-content>`,
  data_extraction_rules: `<data-extraction-rules>
  <cloud-backup>${EXCLUDED}
  </cloud-backup>
  <device-transfer>${EXCLUDED}
  </device-transfer>
</data-extraction-rules>`,
};

const writeRules = mod => {
  const folder = `${mod.modRequest.platformProjectRoot}/app/src/main/res/xml`;
  // With recursive, a folder that is already there raises no error, so the step can run again on
  // the same project.
  mkdirSync(folder, {recursive: true});
  for (const [name, rules] of Object.entries(RULES)) {
    writeFileSync(`${folder}/${name}.xml`, `<?xml version="1.0" encoding="utf-8"?>\n${rules}\n`);
  }
  return mod;
};

const nameRules = mod => {
  // Declares the tools namespace in the manifest, which the tools:replace attribute below needs.
  AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
  Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults).$, {
    'android:fullBackupContent': '@xml/backup_rules',
    'android:dataExtractionRules': '@xml/data_extraction_rules',
    // A library may bring rules of its own, and Gradle would not choose.
    'tools:replace': 'android:fullBackupContent,android:dataExtractionRules',
  });
  return mod;
};

/** Android copies an application's data to the cloud and to the owner's next phone. */
module.exports = config =>
  withDangerousMod(withAndroidManifest(config, nameRules), ['android', writeRules]);
