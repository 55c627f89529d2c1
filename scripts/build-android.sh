#!/bin/sh
# Builds the package of a release: dist/app-release.apk
set -eu
: "${EXPO_PUBLIC_ROOT_URL:?names the server that the release talks to}"
: "${ANDROID_HOME:?names the folder of the Android SDK}"
: "${ANDROID_KEY_PASSWORD:?opens the key that signs the release}"
# Shows that key, or says at once why it cannot be had.
keytool -list -keystore "$ANDROID_KEYSTORE" -storepass:env ANDROID_KEYSTORE_PASSWORD -alias "$ANDROID_KEY_ALIAS"

npm run android:project
(cd android && ./gradlew assembleRelease)
mkdir -p dist
cp android/app/build/outputs/apk/release/app-release.apk dist/
