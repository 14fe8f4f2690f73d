using brav.vrk.mokuai;

namespace brav.vrk.battle.logic.attribute;

/// <summary>The root of what a hero's talents contribute, with one node for each configured tree.</summary>
public sealed class UnitTalentControlUpdater(BattleUnit owner) : BaseAttributeUpdater(owner)
{
    private readonly TalentTreeUpdater[] m_talentTreeUpdaters =
        [.. TalentTreeInfoReader.getInstance().getAllTrees().Select(tree => new TalentTreeUpdater(owner, tree))];

    public override void open()
    {
        openChildren(m_talentTreeUpdaters);
        base.open();
    }

    /// <summary>Marks every tree dirty, with its talents.</summary>
    public void setupAllTree()
    {
        foreach (TalentTreeUpdater tree in m_talentTreeUpdaters)
            tree.setDuty();
    }
}

public sealed class UnitHandBookControlUpdater(BattleUnit owner) : BaseAttributeUpdater(owner)
{
    public override void refresh()
    {
        resetData();
        foreach (uint attrID in m_owner.asHero().handbook.unlockAttrList)
            appendItemGenerateAttr(attrID, "图鉴属性");
    }
}

/// <summary>The root of what the magic-block board contributes, with one node for each cell, row by row.</summary>
public sealed class MopanControlUpdater : BaseAttributeUpdater
{
    private readonly MokuaiUpdater[] m_mokuaiUpdater = new MokuaiUpdater[MopanControl.MOPAN_SIZE_SQ];

    public MopanControlUpdater(BattleUnit owner) : base(owner)
    {
        for (var index = 0; index < m_mokuaiUpdater.Length; index++)
            m_mokuaiUpdater[index] = new(owner, MopanPos.fromIndex(index));
    }

    public override void open()
    {
        openChildren(m_mokuaiUpdater);
        base.open();
    }

    public MokuaiUpdater getMokuaiUpdaterByIndex(int index) => m_mokuaiUpdater[index];

    public void setupMopanCell(int index) => getMokuaiUpdaterByIndex(index).setDuty();
}
