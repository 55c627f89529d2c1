/** Keys of the device store. The debug console lists both tables. */
export const MMKV_KEYS_APP = {
  isAgreeAgreement: 'app.isAgreeAgreement',
  enableSaveLog: 'app.enableSaveLog',
  lang: 'app.lang',
  rootUrl: 'app.rootUrl',
  rejectGetLocation: 'app.rejectGetLocation',
  rejectAmapGetLocation: 'app.rejectAmapGetLocation',
  aliyunDeviceID: 'app.aliyunDeviceID',
} as const;

/** Deleted together whenever a login is forgotten. */
export const MMKV_KEYS_LOGIN = {
  installation: 'login.installation',
  nimbraState: 'login.nimbraState',
} as const;
