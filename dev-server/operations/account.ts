/*
 * Answers requests about the account of whoever asks: whether a number is registered, the summary,
 * the devices and the member's own details. Handlers that take a record's id look it up through
 * of(member), so an id from a request is searched for among that member's records. Devices leave
 * through deviceRecord, which keeps the stored installation and member ids back.
 */
import { ownMember } from '@/dev-server/operations/member';
import { unreadCount } from '@/dev-server/operations/message';
import { modulesOn } from '@/dev-server/operations/settings';
import { timeText } from '@/dev-server/record-store';
import type { StoredDevice } from '@/dev-server/samples/account';
import { personOf } from '@/dev-server/samples/people';
import type { Handlers, Session } from '@/dev-server/session';
import type { LoginDevice } from '@/records/account';
import type { ServerRecord } from '@/records/reply';

function deviceRecord({ id, uuid, data }: ServerRecord<StoredDevice>): LoginDevice {
  const { mobile_platform, mobile_model, system_info, last_launch } = data;
  return { id, uuid, mobile_platform, mobile_model, system_info, last_launch };
}

/** The device that asks, as one of those of whoever is signed in on it. */
export function thisDevice({ devices, member, installationId }: Session): LoginDevice {
  // A guest's device is filed under null, so one phone has a record for the guest and another for
  // each member seen on it.
  const own = devices.where({ installation_id: installationId, siteuser_id: member?.id ?? null });
  // The default is evaluated only when the list is empty, so create runs on a first visit and not
  // on later ones.
  const [record = own.create(newPhone)] = own.all();
  return deviceRecord(own.update(record.id, { last_launch: timeText() }));
}

const newPhone = {
  mobile_platform: 'zovur',
  mobile_model: 'Pixel 8',
  system_info: { deviceName: '我的手机' },
} as StoredDevice;

export const accountOperations = {
  'member_web.get_siteuser_id': (_, { member }) => member && member.id,

  'member_web.is_mobile_regist': ({ mobile }, { accounts }) => ({ is_regist: accounts.isRegistered(mobile) }),

  'member_web.apply_logout': ({ formData }, { member, closingRequests }) => {
    closingRequests.of(member).create(formData);
    return {};
  },

  'zelaccount_marvic.summary': (_, session) => ({
    ...personOf(session.member)?.account,
    message_unread_count: unreadCount(session),
    state_count_response: { aggs: session.orders.of(session.member).counts('state') },
    brellixs: modulesOn(),
  }),

  'zelaccount_installation_web.list': (query, session) => {
    // Enters the asking device first, or a first visit would get a list without it.
    thisDevice(session);
    return session.devices.of(session.member).page(query, deviceRecord);
  },

  'zelaccount_installation_web.logout_installation': ({ id }, { devices, member, accounts }) => {
    // The record is read before it is removed, because its installation_id is still needed to end
    // the sessions there.
    const own = devices.of(member);
    const device = own.get(id);
    own.remove(id);
    accounts.signOutOn(device.data.installation_id);
    return { object: deviceRecord(device) };
  },

  'zeluser_member_web.update_member_info': ({ sex, birthday }, session) => {
    const { id } = ownMember(session);
    session.members.of(session.member).update(id, { sex, birthday });
    return {};
  },

  'auto_group_member.update': ({ id, formData }, { member, members }) => {
    const own = members.of(member);
    // The person is another record, which this leaves as it is.
    const { siteuser_id__toone } = own.get(id).data;
    // The stored person comes after the form data, so a siteuser_id__toone sent in the form cannot
    // replace it.
    own.update(id, { ...formData, siteuser_id__toone });
    return {};
  },

  'feedback_item.get_list': (query, { feedbackTopics }) => feedbackTopics.page(query),
} satisfies Partial<Handlers>;
