using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.common;

/// <summary>The large bar, which also shows the boss's gem compass abilities.</summary>
internal sealed class MainHpComponent(Node go) : BaseHpComponent(go)
{
    private const int ABILITYCNT = 5;

    private readonly AbilityInfo[] m_abilityInfos = go.numbered("Ability/Grid/Info", ABILITYCNT, slot => new AbilityInfo(slot));

    protected override void setDataImp(BattleUnit boss)
    {
        var count = 0;
        foreach (var handle in boss.buff.buffs)
        {
            var abilityID = boss.getBattle().skillPool.findActiveObject(handle) is { } buff ? getAbilityID(buff.getBuffID()) : 0;
            if (abilityID != 0 && count < ABILITYCNT)
                m_abilityInfos[count++].setData(abilityID);
        }
        for (var i = 0; i < ABILITYCNT; i++)
            m_abilityInfos[i].setActive(i < count);
    }

    private static uint getAbilityID(uint buffID) =>
        TaoismCompassOuterReader.getInstance().getValueByBuffID(buffID)?.id
        ?? TaoismCompassInnerReader.getInstance().getValueByBuffID(buffID)?.id
        ?? 0;

    /// <summary>An ability, shown as its gems.</summary>
    private sealed class AbilityInfo(Node go)
    {
        private readonly Table m_table = go.Need<Table>("Gems");
        private readonly GemRow m_gems = new(go.Need("Gems"));
        private uint m_abilityID;

        public void setActive(bool active) => go.Active = active;

        public void setData(uint abilityID)
        {
            if (abilityID == m_abilityID)
                return;
            m_abilityID = abilityID;
            setActive(true);
            m_gems.setGems(abilityID);
            m_table.Reposition();
        }
    }
}
