using System.Numerics;
using brav.conf;
using Engine;

namespace game.ui.uidata.bag;

/// <summary>Points at a weapon in the bag until the hero wears something for the first time.</summary>
public sealed class TabWeapon(Node weaponWeakGuide)
{
    private BattleUnit? m_unit;

    public void setUnit(BattleUnit unit) => m_unit = unit;

    public void clickBag(Vector3 slotPosition)
    {
        setGuideActive(true);
        weaponWeakGuide.WorldPosition = slotPosition;
    }

    public void setGuideActive(bool active) => weaponWeakGuide.Active = active;

    public void update()
    {
        if (!weaponWeakGuide.Active || m_unit?.equip.items.MoveNext() != true)
            return;
        setGuideActive(false);
        Config.setGuided(GuideFlag.BAG_GUIDE_WEAPON);
    }
}
