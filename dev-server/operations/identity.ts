/*
 * Plays the identity checks and the text recognition of photos. Five kinds of check share
 * `verify`, which marks the member's record as identified, and the three photo operations share
 * `read`, which answers with a prepared result once the upload is found. Nothing is read from the
 * picture itself.
 */
import { ownMember } from '@/dev-server/operations/member';
import { Refusal } from '@/dev-server/protocol';
import { businessLicence, idCard, identityCheck, vehicleLicence } from '@/dev-server/samples/identity';
import type { Handlers, Session } from '@/dev-server/session';
import type { PersonalDetails, Recognised } from '@/records/identity';

/** Believes whoever names an ID card with a day of birth that has been. */
function verify({ idNum }: Partial<PersonalDetails>, session: Session) {
  // Characters 7 to 14 hold the day of birth: 19900307 becomes 1990-03-07. A shorter text does not
  // match and is parsed as it stands.
  const birthday = idNum?.replace(/^.{6}(....)(..)(..).*/, '$1-$2-$3');
  // The comparison is negated on purpose: an unreadable date gives NaN, which is not less than now
  // and so is refused, whereas `>=` would let it pass.
  if (birthday && !(Date.parse(birthday) < Date.now())) throw new Refusal('身份信息核验不一致');
  session.members.update(ownMember(session).id, { zelbaidu_is_identify: true });
  return {};
}

/** Reads only photos that are there. */
function read(url: string, { origin, uploads }: Session, resData: Recognised) {
  // Uploads are looked up by what follows the files address, so that prefix has to go first.
  if (!uploads.file(url.replace(`${origin}/files/`, ''))) throw new Refusal('图片无法读取');
  return { resData };
}

export const identityOperations = {
  'zelbaidu_zelconf.get': () => ({ data: { pnvs_type: identityCheck } }),

  'zelbaidu_pnvs.mobile_idcard': verify,
  'zelbaidu_pnvs.mobile_name': verify,
  'zelbaidu_pnvs.idcard_three': verify,
  'zelbaidu_pnvs.bank_three': verify,
  'zelbaidu_pnvs.bank_four': verify,

  'zelbaidu_ocr.idcard': ({ url, id_card_side }, session) => read(url, session, idCard[id_card_side]),
  'zelbaidu_ocr.vehicle_license': ({ url, vehicle_license_side }, session) =>
    read(url, session, vehicleLicence[vehicle_license_side]),
  'zelbaidu_ocr.business_license': ({ url }, session) => read(url, session, businessLicence),

  'zelbaidu_ocr.businesslicense_verification_detailed': ({ verifynum }) => {
    if (!/^[0-9A-Z]{18}$/.test(verifynum)) throw new Refusal('未查询到该企业');
    return { resData: { creditno: verifynum } };
  },
} satisfies Partial<Handlers>;
