using Engine.Graphics;

namespace game.ui.uidata.battle;

/// <summary>The colour of a hero's mana bar.</summary>
public sealed class MPColorManager
{
    private readonly Color MP_Color_ACTIVE = GlobalConfigReader.getInstance().hero_mp_active;
    private readonly Color MP_Color_INACTIVE = GlobalConfigReader.getInstance().hero_mp_inactive;

    public Color getColor(BattleUnit hero)
    {
        debuger.assert(hero.isHero(), "invalid unit");
        var cannotUseMana = hero.ability.findAbilityByType(ABILITY_TYPE.AT_BRUTE_GOD, autoReduce: false, null) != null;
        return cannotUseMana ? MP_Color_INACTIVE : MP_Color_ACTIVE;
    }
}
