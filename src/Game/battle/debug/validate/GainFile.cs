/*
 * Turns a file or a list of messages into one stream of records, then decodes that stream into
 * packet fields. Both init methods end in load, so computed and stored gains take the same path.
 * The packets serve callers that look at single values, while equals compares only the raw stream.
 * Call init once per instance, as nothing here clears the item list.
 */
using System.Globalization;
using NetLog = brav.vrk.battle.logic.record.NetLog;

namespace brav.vrk.battle.logic.validate;

/// <summary>The gains of one hero as a record file: what a client reported, or what a validator computed.</summary>
public sealed class GainFile
{
    public const string GAIN_PREFIX = "gains-";
    public const string CHECK_PREFIX = "check-";

    private readonly StreamMessage m_data = new();

    public readonly List<P_CS_SaveItem_Ntf> itemPkt = [];
    public P_CB_BattleGainsStart_Ntf? startPkt;
    public P_CB_UnitBattleData_Ntf? unitData;
    public P_CB_UnitWeightInfo_Ntf? weightPkt;
    public P_CB_SaveEquipedSkill_Ntf? skillPkt;
    public P_CB_BattleGainsEnd_Req? endPkt;

    public TYPE type;
    public int userID;
    public int frame;

    public enum TYPE
    {
        GF_GAIN,
        GF_CHECK,
    }

    /// <summary>The bytes of a record file that holds these messages.</summary>
    public static byte[] toRecords(List<Message> messages)
    {
        using var file = new MemoryStream();
        foreach (var message in messages)
        {
            // Each record starts with 13 bytes: nine of zero, then the size in four. The zeros are
            // part of what equals compares, so a file matches only if it has them too.
            file.WriteInt64(0);
            file.WriteByte(0);
            file.WriteInt32(message.getSize());
            file.Write(message.copyData());
        }
        return file.ToArray();
    }

    /// <summary>
    /// Sets only the contents: type stays GF_GAIN, the enum's zero value, and the caller supplies
    /// userID and frame, which equals checks.
    /// </summary>
    public void init(List<Message> messages) => load(toRecords(messages));

    /// <summary>Reads "gains-USER-FRAME" or "check-gains-USER-FRAME", with any extension.</summary>
    /// <exception cref="FormatException">The file name has another form.</exception>
    public void init(string filePath)
    {
        var name = Path.GetFileNameWithoutExtension(filePath.Replace('\\', '/').Trim('"'));
        // The slice allows further parts in the middle: "check-gains-7-1200" gives user 7 and
        // frame 1200, and so does "gains-7-1200".
        if (name.Split('-') is not [_, .., var user, var leaveFrame])
            throw new FormatException($"'{name}' does not contain a user and a frame.");
        type = name.StartsWith(GAIN_PREFIX, StringComparison.Ordinal) ? TYPE.GF_GAIN : TYPE.GF_CHECK;
        userID = int.Parse(user, CultureInfo.InvariantCulture);
        frame = int.Parse(leaveFrame, CultureInfo.InvariantCulture);
        load(File.ReadAllBytes(filePath));
    }

    /// <summary>Compares a gain file with the check file of the same user and frame, byte for byte.</summary>
    public bool equals(GainFile other)
    {
        debuger.assert(type != other.type && userID == other.userID && frame == other.frame);
        // Two empty streams would count as equal without any gains having been compared.
        debuger.assert(m_data.writePos > 0 && other.m_data.writePos > 0);
        return m_data.equals(other.m_data);
    }

    private void load(byte[] records)
    {
        m_data.writeData(records);
        var record = new NetLog();
        while (record.init(m_data))
            decode(record.toMessage());
    }

    private void decode(Message message)
    {
        // An ID without a case sets no packet, but its bytes stay in m_data and still count in
        // equals.
        switch (message.ID())
        {
            case CB_BATTLEGAINSSTART_NTF:
                message.unpack(ref startPkt);
                break;
            case CS_SAVEITEM_NTF:
                itemPkt.Add(message.read<P_CS_SaveItem_Ntf>());
                break;
            case CB_UNITBATTLEDATA_NTF:
                message.unpack(ref unitData);
                break;
            case CB_UNITWEIGHTINFO_NTF:
                message.unpack(ref weightPkt);
                break;
            case CB_SAVEEQUIPEDSKILL_NTF:
                message.unpack(ref skillPkt);
                break;
            case CB_BATTLEGAINSEND_REQ:
                message.unpack(ref endPkt);
                break;
        }
    }
}
