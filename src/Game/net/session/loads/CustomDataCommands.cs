/*
 * Moves the account's custom values between the server and customStringList. A load takes the
 * count from the first answer, then collects notices until the values are in. A save first fetches
 * the missing uuids and then sends changes and deletions between a start and a stop message. The
 * state of an entry tracks its progress: a changed one is DT_SAVING while it is under way, and the
 * final answer makes it DT_NORMAL or drops it if it was deleted.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using static brav.vrk.account.Account;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Replaces the account's custom values with those of the server.</summary>
public sealed class LoadCustomDataCommand : CountedLoadCommand
{
    public override void start()
    {
        session.doLoadCustomData();
        onAnswer<P_SC_LoadCustomData_Ack>(onCount);
    }

    protected override void onLoaded() => account?.onCustomDataLoaded();

    private void onCount(P_SC_LoadCustomData_Ack ack)
    {
        if (ack.code != 0)
        {
            fail("load customData failed");
            return;
        }
        // Only an accepted load clears the list, so a refusal leaves the old values. It has to
        // happen before the notices, which append.
        account?.resetCustomData();
        onAnswer<P_SC_LoadCustomData_Ntf>(onValues);
        expect(ack.count);
    }

    private void onValues(P_SC_LoadCustomData_Ntf notice)
    {
        account?.customStringList.AddRange(notice.customStringList);
        // Counts values, not notices: a count of 5 may arrive as 3 and 2.
        received(notice.customStringList.Count);
    }
}

/// <summary>Saves the custom values that have changed. JSON objects with an empty "uuid" get one from the server first.</summary>
public sealed class SaveCustomDataCommand : SessionCommand
{
    private const string UUID = "uuid";

    private readonly List<string> m_uuids = [];
    private List<CustomString> m_newItems = [];

    /// <summary>
    /// Without an account this is a new empty list, so the loops over it do nothing.
    /// </summary>
    private static List<CustomString> values => account?.customStringList ?? [];

    public override void start()
    {
        onAnswer<P_SC_GetUuid_Ack>(onUuid);
        onAnswer<P_SC_SaveDataEnd_Ack>(onSaved);

        // FindAll makes a separate list, so onUuid can loop over it while setCustomValue changes
        // the account's own.
        m_newItems = values.FindAll(entry => entry.state == DATA_STATE.DT_DUTY && needsUuid(entry.value));
        for (var i = 0; i < m_newItems.Count; i++)
            session.doGetUuid();
        if (m_newItems.Count == 0)
            save();
    }

    /// <summary>
    /// True for {"uuid":""}, but false for an object without the property, for an array and for
    /// text that isn't JSON.
    /// </summary>
    private static bool needsUuid(string value)
    {
        try
        {
            return JsonText.parse(value) is JsonObject json && json[UUID]?.ToString() == "";
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static void save()
    {
        session.doStartSaveData();
        // A value that is still DT_SAVING belongs to a save that failed or was cut off.
        foreach (var entry in values.Where(entry => entry.state is DATA_STATE.DT_DUTY or DATA_STATE.DT_SAVING))
        {
            // onSaved settles only DT_SAVING, so an entry that turns DT_DUTY again before the
            // answer is left for the next save.
            entry.state = DATA_STATE.DT_SAVING;
            session.doSaveNormalValue(entry.key, entry.value);
        }

        var deleted = values.Where(entry => entry.state == DATA_STATE.DT_DELETED).Select(entry => entry.key);
        // At most 255 keys go into one message: 600 keys are sent as 255, 255 and 90.
        foreach (var keys in deleted.Chunk(byte.MaxValue))
            session.doDeleteCustomData([.. keys]);
        session.doStopSaveData();
    }

    private void onUuid(P_SC_GetUuid_Ack ack)
    {
        if (ack.code != 0)
        {
            refuse("delete customData failed");
            return;
        }

        m_uuids.Add(ack.uuid);
        // Nothing is saved until the last uuid is here. They are then paired with the entries by
        // position.
        if (m_uuids.Count != m_newItems.Count)
            return;
        foreach (var (entry, uuid) in m_newItems.Zip(m_uuids))
        {
            var json = JsonText.parse(entry.value)!;
            json[UUID] = uuid;
            account?.setCustomValue(entry.key, json.ToJsonString(), delayUpdateDB: true);
        }
        save();
    }

    private void onSaved(P_SC_SaveDataEnd_Ack ack)
    {
        if (BattleModule.getInstance().getBattle() is { writeLogFlag: true })
            character?.addLog("save customData ack:{0}", ack.code);
        // The states stay as they are after a refusal, so the next save sends the DT_SAVING values
        // and the deleted keys again.
        if (ack.code != 0)
        {
            refuse("save customData failed");
            return;
        }

        values.RemoveAll(entry => entry.state == DATA_STATE.DT_DELETED);
        foreach (var entry in values.Where(entry => entry.state == DATA_STATE.DT_SAVING))
            entry.state = DATA_STATE.DT_NORMAL;
        finish(true);
    }
}
