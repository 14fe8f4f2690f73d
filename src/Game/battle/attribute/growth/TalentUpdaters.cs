namespace brav.vrk.battle.logic.attribute;

/// <summary>One talent tree. Its yellow talents always count; its aura and other talents only while it is active.</summary>
public sealed class TalentTreeUpdater : BaseAttributeUpdater
{
    private const int AURA_INDEX = 1;

    private readonly List<TalentDataUpdater> m_localTalentUpdaters = [];
    private readonly List<TalentDataUpdater> m_globalTalentUpdaters = [];
    private readonly BaseAttributeUpdater m_auraBuffUpdater;
    private readonly TalentTreeInfo m_treeInfo;

    public TalentTreeUpdater(BattleUnit owner, TalentTreeInfo treeInfo) : base(owner)
    {
        m_treeInfo = treeInfo;
        m_auraBuffUpdater = new(owner);
        foreach (TalentDetail detail in treeInfo.talents)
        {
            if (TalentInfoReader.getInstance().getItem(detail.talentID) is not { } talent)
                continue;
            List<TalentDataUpdater> updaters = (TALENT_TYPE)talent.type == TALENT_TYPE.TT_YELLOW
                ? m_globalTalentUpdaters
                : m_localTalentUpdaters;
            foreach (LevelInfo level in talent.levelList)
                updaters.Add(new(owner, treeInfo, talent, level));
        }
    }

    public uint getTreeID() => m_treeInfo.id;

    public override void refresh()
    {
        reset();
        clearChild();
        openChildren([.. m_globalTalentUpdaters]);
        if (m_owner.asHero().talent.getActiveTreeID() != getTreeID())
            return;

        addChild(m_auraBuffUpdater);
        if (m_treeInfo.buffList?.Count > AURA_INDEX)
            m_auraBuffUpdater.appendBuff(
                (int)m_treeInfo.buffList[AURA_INDEX], buffLevel: 1, $"光环-{m_treeInfo.name.getText()}", layerCount: 1);
        openChildren([.. m_localTalentUpdaters]);
    }
}

/// <summary>
/// One level of a talent. Its attributes count at exactly this level; its affix bonus counts at every higher level too.
/// </summary>
public sealed class TalentDataUpdater(BattleUnit owner, TalentTreeInfo tree, TalentInfo talent, LevelInfo level)
    : BaseAttributeUpdater(owner)
{
    private readonly TalentAttrUpdater m_talentAttrUpdater = new(owner, tree, talent, level);
    private readonly TalentAffixUpdater m_talentAffixUpdater = new(owner, level.affixConditions);

    public override void refresh()
    {
        reset();
        clearChild();
        byte learned = m_owner.asHero().talent.getTalentLevel(tree.id, talent.id);
        if (learned >= level.level && m_talentAffixUpdater.enable())
            openChildren(m_talentAffixUpdater);
        if (learned == level.level)
            openChildren(m_talentAttrUpdater);
    }
}

public sealed class TalentAttrUpdater(BattleUnit owner, TalentTreeInfo tree, TalentInfo talent, LevelInfo level)
    : BaseAttributeUpdater(owner)
{
    public override void refresh()
    {
        resetData();
        var reason = $"天赋树: {tree.name.getText()}[ID: {tree.id}], 天赋:{talent.name.getText()}[ID: {talent.id}], 等级: {level.level}";
        foreach (uint attrID in level.attributes)
            if (!appendItemGenerateAttr(attrID, reason))
                return;
    }
}

/// <summary>A talent's bonus that needs certain affixes, worn or in the bags.</summary>
public sealed class TalentAffixUpdater(BattleUnit owner, AffixConditions? condition) : BaseAttributeUpdater(owner)
{
    private const int NO_CONDITION = -1;

    public bool enable() => condition is { affixConditionType: not NO_CONDITION, affixs.Count: > 0 };

    public override void refresh()
    {
        resetData();
        if (enable() && ItemGenerateAttrReader.getInstance().getItem(condition!.affixs[0].affixAttrID) is { } bonus)
            appendItemGenerateAttr(bonus.id, $"天赋词缀属性-{bonus.name}");
    }

    public override bool checkValidImp(BattleAttribute attr) =>
        enable() && checkFitAffix(condition!.affixConditionType, condition.affixs);

    public bool checkFitAffix(int conditionType, List<TalentAffixInfo> infoList) => (AFFIX_CONDITION_TYPE)conditionType switch
    {
        AFFIX_CONDITION_TYPE.ACT_ANY => countAffixes(infoList[0].affixLevel) >= infoList[0].affixCount,
        AFFIX_CONDITION_TYPE.ACT_OR => infoList.Exists(info => info.affixID != 0 && hasAffix(info)),
        AFFIX_CONDITION_TYPE.ACT_AND => infoList.TrueForAll(info => info.affixID == 0 || hasAffix(info)),
        _ => false,
    };

    private int countAffixes(int level) =>
        m_owner.equip.getMeefAffixCount(level) + m_owner.asHero().bag.getMeetAffixCount(level);

    private bool hasAffix(TalentAffixInfo info) =>
        m_owner.equip.checkMeetAffixCondition(info.affixID, info.affixLevel)
        || m_owner.asHero().bag.checkMeetAffixCondition(info.affixID, info.affixLevel);
}
