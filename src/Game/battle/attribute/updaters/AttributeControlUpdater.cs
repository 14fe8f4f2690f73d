using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace brav.vrk.battle.logic.attribute;

/// <summary>
/// The root of a unit's updater tree. The contributions of the whole tree are applied to the unit together, and
/// reverted together.
/// </summary>
public sealed class AttributeControlUpdater(BattleUnit owner) : BaseAttributeUpdater(owner)
{
    private const string CONVERSIONS = "GlobalConfig基础转换";
    private const int CONVERSION_PRIORITY = 100;

    /// <summary>The root's position in the tree. It is never invalid, so saves use it for a tree that has been closed.</summary>
    private const int ROOT = 0;

    /// <summary>Read by index, because its enumerator allocates.</summary>
    private readonly SortedList<int, List<AttributeUpdaterData>> m_activeDataMap = [];
    private readonly BaseAttributeUpdater m_conversions = new(owner);
    private bool m_isActive;

    /// <summary>Adds the conversions from level and main attributes that every unit has.</summary>
    public override void open()
    {
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        addChild(m_conversions);
        appendTurn(HERO_LEVEL, 1, MAX_HP, config.hero_levelup_addhp);
        appendTurn(HERO_LEVEL, 1, MAX_MP, config.hero_levelup_addmp);
        appendTurn(STRENGTH, config.hero_strangth_addtionaldamage, PHYSICAL_MIN_DMG, 1);
        appendTurn(STRENGTH, config.hero_strangth_addtionaldamage, PHYSICAL_MAX_DMG, 1);
        appendTurn(STRENGTH, config.hero_strangth_blockvalue, RESIST_VALUE, 1);
        appendTurn(STRENGTH, 1, MAX_HP, config.hero_strangth_hp, VALUE_TYPE.VT_FIX_THOUSAND);
        appendTurn(LEGERITY, 1, DODGE_VALUE, config.hero_agility_dodge);
        appendTurn(LEGERITY, 1, CRIT_VALUE, config.hero_agility_crit, VALUE_TYPE.VT_FIX_THOUSAND);
        appendTurn(INTELLECT, 1, MAX_MP, config.hero_intelligence_mana);
        appendTurn(INTELLECT, config.hero_intelligence_magicpower, MAGIC_DMG, 1);
        appendTurn(INTELLECT, config.hero_intelligence_magicpower_ex, MAGIC_DMG, 1);
        appendTurn(INTELLECT, config.hero_intelligence_additionalrecover_mana, EXTRA_MP, 1);
        appendTurn(INTELLECT, config.hero_all_resist, DARK_RESIST, 1);
        appendTurn(INTELLECT, config.hero_all_resist, LIGHT_RESIST, 1);
        appendTurn(INTELLECT, config.hero_all_resist, FLAME_RESIST, 1);
        appendTurn(INTELLECT, config.hero_all_resist, FREEZE_RESIST, 1);
        appendTurn(INTELLECT, config.hero_all_resist, FLASH_RESIST, 1);
        appendTurn(PHYSIQUE, 1, MAX_HP, config.hero_vigour_hp, VALUE_TYPE.VT_FIX_THOUSAND);
        appendTurn(PHYSIQUE, 1, EXTRA_HP, config.hero_vigour_additionalrecover_hp, VALUE_TYPE.VT_FIX_THOUSAND);
        appendTurn(PHYSIQUE, 1, ARMOR, config.hero_vigour_armor);
        base.open();
    }

    public override void close()
    {
        base.close();
        m_isActive = false;
        clearActiveData();
    }

    /// <summary>Collects the tree's contributions and applies them to the unit.</summary>
    /// <param name="attr">The base attributes that are being built.</param>
    public void applyUpdaterData(BattleAttribute attr, bool isFromBuff)
    {
        if (m_isActive)
            return;
        clearActiveData();
        active(m_activeDataMap);
        for (var i = 0; i < m_activeDataMap.Count; i++)
            foreach (AttributeUpdaterData data in m_activeDataMap.GetValueAtIndex(i))
                data.active(attr, m_owner, isFromBuff);
        m_isActive = true;
    }

    /// <summary>Reverts the applied contributions.</summary>
    public void revertUpdaterData(bool isFromBuff)
    {
        if (!m_isActive)
            return;
        for (var i = 0; i < m_activeDataMap.Count; i++)
            foreach (AttributeUpdaterData data in m_activeDataMap.GetValueAtIndex(i))
                data.revert(m_owner, isFromBuff);
        clearActiveData();
        m_isActive = false;
    }

    /// <summary>Appends the positions in the tree of the nodes that are invalid.</summary>
    public void findInvalid(List<int> positions)
    {
        if (getChildCount() == 0)
        {
            positions.Add(ROOT);
            return;
        }

        using var _ = Pooled.takeList(out List<BaseAttributeUpdater> nodes);
        collectNodes(nodes);
        for (var i = 0; i < nodes.Count; i++)
            if (!nodes[i].isValid())
                positions.Add(i);
    }

    /// <summary>Whether the saved tree was closed, as that of a hero who has left the battle.</summary>
    public static bool wasClosed(List<int>? savedPositions) => savedPositions is [ROOT];

    /// <summary>Invalidates the nodes that <see cref="findInvalid"/> has listed. Returns true if none was still valid.</summary>
    public bool restoreInvalid(List<int> positions)
    {
        using var _ = Pooled.takeList(out List<BaseAttributeUpdater> nodes);
        collectNodes(nodes);
        var isUnchanged = true;
        foreach (int position in positions)
        {
            if (nodes.ElementAtOrDefault(position) is not { } node || !node.isValid())
                continue;
            node.setValid(false);
            isUnchanged = false;
        }
        return isUnchanged;
    }

    /// <summary>Logs the applied contributions in their order.</summary>
    public void showInfo()
    {
        for (var i = 0; i < m_activeDataMap.Count; i++)
            foreach (AttributeUpdaterData data in m_activeDataMap.GetValueAtIndex(i))
                debuger.log(data.ToString());
    }

    /// <summary>Adds an uncapped conversion: every fromValue of one attribute gives toValue of another.</summary>
    private void appendTurn(
        BATTLE_ATTRIBUTE_TYPE fromType, int fromValue, BATTLE_ATTRIBUTE_TYPE toType, int toValue,
        VALUE_TYPE toValueType = VALUE_TYPE.VT_FIX)
    {
        const byte FIX = (byte)VALUE_TYPE.VT_FIX;
        ItemAttr conversion = ItemAttr.take(ITEM_ATTR_TYPE.IAT_ATTR_TURN);
        conversion.addPart((byte)fromType, FIX, fromValue);
        conversion.addPart((byte)toType, (byte)toValueType, toValue);
        conversion.addPart(0, FIX, 0);
        conversion.addPart(0, FIX, CONVERSION_PRIORITY);
        m_conversions.addAndRelease(conversion, CONVERSIONS);
    }

    /// <summary>Keeps the lists for reuse.</summary>
    private void clearActiveData()
    {
        for (var i = 0; i < m_activeDataMap.Count; i++)
            m_activeDataMap.GetValueAtIndex(i).Clear();
    }
}
