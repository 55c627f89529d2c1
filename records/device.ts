/** What the server knows this installation of the app by. */
export interface Installation {
  company_id: number;
  installation_id: string;
  /** Present while a site user is signed in. */
  siteuser_token?: string | null;
  [more: string]: unknown;
}

export interface Company {
  id: number;
  name: string;
  nickname: string;
  domain: string;
  mobile_url: string;
  url: string;
  settings: { oss_default_provider: string | null; [more: string]: unknown };
  agent_id?: number | null;
  agent?: { name?: string } | null;
  [more: string]: unknown;
}

/** The tenant, its page project and the signed-in site user, as the server last described them. */
export interface NimbraState {
  company: Company;
  page: { id: number; name: string; image: string | null; [more: string]: unknown };
  /** Without members when nobody is signed in. */
  siteuser: { id?: number; [more: string]: unknown };
  [more: string]: unknown;
}

/** The device as its platform describes it; null where the platform reports nothing. */
export interface SystemInfo {
  isDevice: boolean | null;
  brand: string | null;
  manufacturer: string | null;
  modelName: string | null;
  modelId: string | null;
  designName: string | null;
  productName: string | null;
  deviceYearClass: number | null;
  totalMemory: number | null;
  supportedCpuArchitectures: string[] | null;
  osName: string | null;
  osVersion: string | null;
  osBuildId: string | null;
  osInternalBuildId: string | null;
  osBuildFingerprint: string | null;
  platformApiLevel: number | null;
  deviceName: string | null;
}
