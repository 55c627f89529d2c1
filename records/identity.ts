import type { Reply } from '@/records/reply';

/** Ways to prove who one is; the tenant chooses one of them. */
export type IdentityCheck = 'mobile_idcard' | 'mobile_name' | 'idcard_three' | 'bank_three' | 'bank_four';

/** What a check compares. */
export interface PersonalDetails {
  name: string;
  /** Of the ID card. */
  idNum: string;
  /** Of a bank card. */
  cardNo: string;
  mobile: string;
}

/** What the server has read in a photo, or knows of a company, by field. */
export type Recognised = Partial<Record<string, string | null>>;
type RecognitionReply = Reply & { resData?: Recognised };

export type PhotoSide = 'front' | 'back';

type IdentityChecks = {
  [Check in IdentityCheck as `zelbaidu_pnvs.${Check}`]: (kwargs: Partial<PersonalDetails>) => Reply;
};

declare module '@/records/operations' {
  interface Operations extends IdentityChecks {
    'zelbaidu_zelconf.get': () => Reply & { data?: { pnvs_type: IdentityCheck } };

    /** Photos are named by their full addresses. */
    'zelbaidu_ocr.idcard': (kwargs: { url: string; id_card_side: PhotoSide }) => RecognitionReply;
    'zelbaidu_ocr.vehicle_license': (kwargs: {
      url: string;
      vehicle_license_side: PhotoSide;
    }) => RecognitionReply;
    'zelbaidu_ocr.business_license': (kwargs: { url: string }) => RecognitionReply;

    /** Verifies the company that has this credit code. */
    'zelbaidu_ocr.businesslicense_verification_detailed': (kwargs: { verifynum: string }) => RecognitionReply;
  }
}
