using System.Diagnostics.CodeAnalysis;
using Engine;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>The name of an item on the ground; touching it picks the item up.</summary>
public sealed class ItemHUD(Node go, BattleUIdata battleUI) : NameHUD<ItemHUD>(go, battleUI)
{
    public override ItemHUD clone() => new(copyWidgets(), getBattleUI());

    public void setData(BattleUnit unit)
    {
        if (unit.handle == m_handle)
            return;
        var item = unit.asItem().item;
        showName(unit, ItemUIUtils.getItemName(item, true), ItemUIUtils.getItemNameColor(item));
    }

    protected override void onClick(BattleUnit hero) => HudActions.pickItems(hero.getBattle(), [m_handle], isCheckQuality: false);
}

public sealed class ItemHUDPool(ItemHUD template, int size, NamePlaces names) : HUDPool<ItemHUD>(template, size)
{
    public override bool handle(BattleUnit unit, BattleUnit hero, [NotNullWhen(true)] out IHudNotice? hudNotice)
    {
        var isOffered = hero.location.isInMap && unit.location.isInMap
            && unit.asItem().item.getInfo().autoPickUp == 0 && HUDCommonUtils.isInPickRange(unit, hero);
        var hud = isOffered ? placeOver(unit) : null;
        hud?.setData(unit);
        hud?.settle(names);
        hudNotice = hud;
        return hudNotice != null;
    }
}
