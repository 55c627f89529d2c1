const { withAppBuildGradle } = require('expo/config-plugins');

// The template would sign releases with a key that everybody has.
const signing = `
android {
    signingConfigs {
        release {
            storeFile rootDir.toPath().resolveSibling(System.getenv('ANDROID_KEYSTORE') ?: 'ANDROID_KEYSTORE').toFile()
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }
    }
    buildTypes {
        release {
            signingConfig signingConfigs.release
        }
    }
}
`;

/** Releases are signed with the key that the environment of their build names. */
module.exports = (config) =>
  withAppBuildGradle(config, (project) => {
    project.modResults.contents += signing;
    return project;
  });
