using Engine;
using Engine.Widgets;
using game.ui.uidata.etc;
using static game.ui.uidata.bag.BagUIData;

namespace game.ui.uidata.bag;

/// <summary>The smith's operations, in the order of their rows in the unlock table.</summary>
public enum EquipTab
{
    ReplaceEquip_e,
    ReplaceEquip_s,
    ForgeEquip,
    IntensifyEquip,
    InheritEquip,
    ImproveAttr,
}

/// <summary>The tabs that switch between the smith's operations.</summary>
internal sealed class EquipTabBar(Node go, Action<DetailType> onClick)
{
    /// <summary>Indexed by <see cref="EquipTab"/>.</summary>
    private static readonly DetailType[] s_details =
    [
        DetailType.EquipReplaceAttr, DetailType.EquipReplaceSkill, DetailType.ForgeEquip,
        DetailType.IntensifyEquip, DetailType.InheritEquip, DetailType.ImproveAttr,
    ];

    /// <summary>What unlocks each tab.</summary>
    [RowOf<BlackSmithUnlockInfo>] private static readonly uint[] s_unlocks = [1, 2, 3, 4, 5, 6];

    private readonly Grid m_grid = go.Need<Grid>();
    private readonly Toggle[] m_toggles =
    [
        .. Enum.GetValues<EquipTab>().Select(tab => go.OnClick($"TabB_{tab}", () => onClick(s_details[(int)tab])).Need<Toggle>()),
    ];

    /// <summary>Returns null for a detail that has no tab here.</summary>
    public static EquipTab? tabOf(DetailType detail) =>
        Array.IndexOf(s_details, detail) is >= 0 and var index ? (EquipTab)index : null;

    public void setActive(bool active) => go.Active = active;

    public void select(EquipTab tab) => m_toggles[(int)tab].Value = true;

    public void showUnlocked(BattleUnit hero)
    {
        for (var i = 0; i < m_toggles.Length; i++)
        {
            var unlock = BlackSmithUnlockInfoReader.getInstance().getItem(s_unlocks[i]);
            debuger.assert(unlock != null, "cannot find condition");
            m_toggles[i].Node.Active = hero.conditionControl.checkCondition(unlock.conditions);
        }
        m_grid.Reposition();
    }
}
