#!/bin/sh
# Builds the package of a release: dist/app-release.apk
set -eu
: "${EXPO_PUBLIC_ROOT_URL:?names the server that the release talks to}"

npm run android:project
(cd android && ./gradlew assembleRelease)
mkdir -p dist
cp android/app/build/outputs/apk/release/app-release.apk dist/
