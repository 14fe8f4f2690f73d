using brav.vrk.account;

namespace brav.vrk.mokuai;

/// <summary>The saved layouts of the board, and which of them is in use.</summary>
public sealed class MopanPresetPlanControl(Character owner)
{
    public const byte NO_PLAN = byte.MaxValue;

    private readonly Dictionary<byte, MopanPresetPlan> m_plans = [];
    private byte m_index = NO_PLAN;

    public void reset()
    {
        m_plans.Clear();
        m_index = NO_PLAN;
    }

    public MopanPresetPlan? getPlanByIndex(byte index) => m_plans.GetValueOrDefault(index);

    public int getPlanCount() => m_plans.Count;

    public byte getCurrentPlanIndex() => m_index;

    /// <summary><see cref="NO_PLAN"/> selects the first plan.</summary>
    public void selectPlan(byte index) => m_index = index == NO_PLAN ? (byte)0 : index;

    /// <summary>Stores a copy in place of the plan with the same index.</summary>
    public void setupPlan(MopanPresetPlan plan) => m_plans[plan.index] = ProtoTypeClone(plan);

    /// <summary>Whether the board differs from the plan in use. False for any unit but the character's own hero.</summary>
    public bool hasChanged(BattleUnit? unit)
    {
        if (unit?.isHero() != true || unit.asHero().charDetailData.characterID != owner.charData.characterID || m_index == NO_PLAN)
            return false;
        // The server may leave out plans that were never saved.
        List<MopanPresetPlanData> entries = getPlanByIndex(m_index)?.datas ?? [];
        var board = unit.asHero().mopan.getCells();
        return board.Count != entries.Count || entries.Exists(entry => board.GetValueOrDefault(entry.uuid)?.pos != entry.pos);
    }
}
