using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>The name of an item on the ground; touching it picks the item up.</summary>
public sealed class ItemHUD(Node go, BattleUIdata battleUI) : NameHUD<ItemHUD>(go, battleUI)
{
    private const float LINE_HEIGHT = 44;
    private const float MARGIN = 28;

    public override ItemHUD clone() => new(copyWidgets(), getBattleUI());

    public void setData(BattleUnit unit)
    {
        if (unit.handle == m_handle)
            return;
        var item = unit.body.itemInfo.item;
        showName(unit, ItemUIUtils.getItemName(item, true), ItemUIUtils.getItemNameColor(item));
    }

    /// <summary>Moves up until it covers none of the other names.</summary>
    public void avoid(ReadOnlySpan<ItemHUD> others)
    {
        for (var i = 0; i < others.Length; i++)
        {
            var apart = m_go.LocalPosition - others[i].m_go.LocalPosition;
            if (Math.Abs(apart.Y) >= LINE_HEIGHT - 1
                || Math.Abs(apart.X) >= (m_label.Width + others[i].m_label.Width) / 2 + MARGIN)
                continue;
            m_go.LocalPosition += new Vector3(0, LINE_HEIGHT - apart.Y, 0);
            i = -1; // the new place may cover one that was checked already
        }
    }

    protected override void onClick(BattleUnit hero) => HudActions.pickItems(hero.getBattle(), [m_handle], isCheckQuality: false);
}

public sealed class ItemHUDPool(ItemHUD template, int size) : HUDPool<ItemHUD>(template, size)
{
    public override bool handle(BattleUnit unit, BattleUnit hero, [NotNullWhen(true)] out IHudNotice? hudNotice)
    {
        var isOffered = hero.location.isInMap && unit.location.isInMap
            && unit.body.itemInfo.item.getInfo().autoPickUp == 0 && HUDCommonUtils.isInPickRange(unit, hero);
        var hud = isOffered ? placeOver(unit) : null;
        hud?.setData(unit);
        hud?.avoid(dealt[..^1]);
        hudNotice = hud;
        return hudNotice != null;
    }
}
