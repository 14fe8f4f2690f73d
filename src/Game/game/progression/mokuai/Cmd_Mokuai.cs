/*
 * Applies the server's notices about blocks, block experience and the extractor to the current
 * character's controls. Experience and gas handlers first compare the notice with the old state
 * and report any gain to the reward popup, and only then overwrite that state. Block and
 * experience handlers raise their event last, so that listeners read the new data.
 */
using brav.vrk.account;
using brav.vrk.mokuai.e;

namespace brav.vrk.mokuai;

/// <summary>Notices of magic blocks and the extractor. They are ignored while no character is selected.</summary>
public static class Cmd_Mokuai
{
    private static Character? character => GameDataCenter.getInstance().currentCharacter;

    public static void onUpdateMokuaiNtf(P_SC_UpdateMokuai_Ntf notice)
    {
        Mokuai block = notice.item;
        if (character?.mokuaiControl is not { } blocks)
            return;
        // Only an unknown uuid goes through addMokuai, which also counts the block as a reward; a
        // known one is just replaced.
        if (blocks.findMokuai(block.uuid) == null)
            blocks.addMokuai(block);
        else
            blocks.updateMokuai(block);
        EventModule.raise<MokuaiBagChangeEvent>(e => e.uuid = block.uuid);
    }

    public static void onRemoveMokuaiNtf(P_SC_RemoveMokuai_Ntf notice)
    {
        if (character == null)
            return;
        character.mokuaiControl.removeMokuai(notice.uuid);
        EventModule.raise<MokuaiBagChangeEvent>(e => e.uuid = notice.uuid);
    }

    public static void onMokuaiExpChangeNtf(P_SC_MokuaiExpChange_Ntf notice)
    {
        if (character?.mokuaiControl is not { } blocks)
            return;
        // A balance going from 100 to 150 reports 50. A drop reports nothing, and this test keeps
        // the unsigned subtraction from wrapping.
        if (notice.exp > blocks.getMokuaiExp())
            blocks.addMokuaiExp(notice.exp - blocks.getMokuaiExp());
        blocks.setMokuaiExp(notice.exp);
        EventModule.raise<UpdateMokuaiEvent>();
    }

    public static void onUpdateExtractorDataNtf(P_SC_UpdateExtractorData_Ntf notice)
    {
        if (character?.extractorControl is not { } extractor)
            return;
        // Gas produced over time doesn't count as a reward.
        int gain = notice.data.currentCapacity - extractor.getCapacity(notice.data.lastUpdateTime);
        if (gain > 0)
            extractor.addExtractor((uint)gain);
        extractor.copyData(notice.data);
    }

    public static void onDebugCreateAck(P_SC_DebugCreate_Ack ack) => debuger.error("debug create mokuai ack:{0}", ack.code);
}
