using brav.vrk.account;
using brav.vrk.mokuai.e;

namespace brav.vrk.mokuai;

/// <summary>Notices of magic blocks and the extractor.</summary>
public static class Cmd_Mokuai
{
    public static bool onUpdateMokuaiNtf(Session session, Message message)
    {
        Mokuai block = message.read<P_SC_UpdateMokuai_Ntf>().item;
        MokuaiControl blocks = needCharacter().mokuaiControl;
        if (blocks.findMokuai(block.uuid) == null)
            blocks.addMokuai(block);
        else
            blocks.updateMokuai(block);
        EventModule.raise<MokuaiBagChangeEvent>(e => e.uuid = block.uuid);
        return true;
    }

    public static bool onRemoveMokuaiNtf(Session session, Message message)
    {
        string uuid = message.read<P_SC_RemoveMokuai_Ntf>().uuid;
        needCharacter().mokuaiControl.removeMokuai(uuid);
        EventModule.raise<MokuaiBagChangeEvent>(e => e.uuid = uuid);
        return true;
    }

    public static bool onMokuaiExpChangeNtf(Session session, Message message)
    {
        uint exp = message.read<P_SC_MokuaiExpChange_Ntf>().exp;
        MokuaiControl blocks = needCharacter().mokuaiControl;
        if (exp > blocks.getMokuaiExp())
            blocks.addMokuaiExp(exp - blocks.getMokuaiExp());
        blocks.setMokuaiExp(exp);
        EventModule.raise<UpdateMokuaiEvent>();
        return true;
    }

    public static bool onUpdateExtractorDataNtf(Session session, Message message)
    {
        ExtractorData data = message.read<P_SC_UpdateExtractorData_Ntf>().data;
        ExtractorControl extractor = needCharacter().extractorControl;
        // Gas produced over time doesn't count as a reward.
        int gain = data.currentCapacity - extractor.getCapacity(data.lastUpdateTime);
        if (gain > 0)
            extractor.addExtractor((uint)gain);
        extractor.copyData(data);
        return true;
    }

    public static bool onDebugCreateAck(Session session, Message message)
    {
        debuger.error("debug create mokuai ack:{0}", message.read<P_SC_DebugCreate_Ack>().code);
        return true;
    }

    private static Character needCharacter()
    {
        Character? character = GameDataCenter.getInstance().currentCharacter;
        debuger.assert(character != null, "a magic block notice arrived without a character");
        return character;
    }
}
