using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.equip.etc;

namespace brav.vrk.battle.logic.attribute;

/// <summary>Lists every bonus of every suit of which a piece is worn. The validity test drops those with too few pieces.</summary>
public sealed class UnitSuitUpdater(BattleUnit owner) : BaseAttributeUpdater(owner)
{
    private readonly List<SuitInfo> m_activeSuits = [];

    /// <summary>The child nodes, which later refreshes reuse.</summary>
    private readonly List<SuitEffectUpdater> m_suitEffectUpdaters = [];

    public override void refresh()
    {
        reset();
        clearChild();
        reCalActiveSuits();
        foreach (SuitInfo suit in m_activeSuits)
            foreach (SuitEffect effect in suit.effectList)
                addUnusedUpdater().setupData(suit.equipList, effect);
    }

    private void reCalActiveSuits()
    {
        m_activeSuits.Clear();
        foreach (Item item in m_owner.equip.items)
            if (SuitReader.getInstance().findSuit(item.id) is { } suit && !m_activeSuits.Contains(suit))
                m_activeSuits.Add(suit);
    }

    private SuitEffectUpdater addUnusedUpdater()
    {
        int index = getChildCount();
        if (index == m_suitEffectUpdaters.Count)
            m_suitEffectUpdaters.Add(new(m_owner));
        addChild(m_suitEffectUpdaters[index]);
        return m_suitEffectUpdaters[index];
    }
}

/// <summary>One bonus of a suit, valid while enough different pieces are active.</summary>
public sealed class SuitEffectUpdater(BattleUnit owner) : BaseAttributeUpdater(owner)
{
    private const int PIECES_FOR_REDUCTION = 2;

    private readonly List<uint> m_activeEquipList = [];
    private List<uint> m_equipList;
    private SuitEffect m_suitEffect;

    public void setupData(List<uint> equipList, SuitEffect suitEffect)
    {
        m_equipList = equipList;
        m_suitEffect = suitEffect;
        resetData();
        appendItemGenerateAttr(suitEffect.effectID, $"套装能力-效果生成规则ID {suitEffect.effectID}");
    }

    public override bool checkValidImp(BattleAttribute attr)
    {
        if (countPieces() < m_suitEffect.count)
            return false;

        using var _ = Pooled.take(out GetSuitEvent e);
        e.count = m_suitEffect.count;
        e.handle = m_owner.handle;
        EventModule.getInstance().dispatchEvent(e);
        return true;
    }

    private int countPieces()
    {
        EquipControl equip = m_owner.equip;
        m_activeEquipList.Clear();
        foreach (Item item in equip.items)
            if (equip.isSlotValid((EQUIP_SLOT_TYPE)item.pos)
                && m_equipList.Contains(item.id)
                && !m_activeEquipList.Contains(item.id))
                m_activeEquipList.Add(item.id);

        int pieces = m_activeEquipList.Count;
        bool needsOneLess = pieces >= PIECES_FOR_REDUCTION && equip.getEquipItemAttrValueByType(ITEM_ATTR_TYPE.IAT_SUIT_DEMAND) > 0;
        return needsOneLess ? pieces + 1 : pieces;
    }
}
