using System.Numerics;
using Engine;

namespace game.ui.uidata.battle;

/// <summary>
/// Ignores a press of the interaction button, or a tap in the same place, on the exit behind something that the hero has
/// just picked up or opened. It was meant for the rest of the loot, which may lie out of reach and would stay behind.
/// </summary>
internal sealed class ExitGuard
{
    private const double SECONDS = 1;

    /// <summary>Long enough to reach the next piece.</summary>
    private const double SECONDS_BESIDE_LOOT = 1.5;

    private const float SAME_PLACE = 60;
    private const int LOOT_DISTANCE_SQ = 36;

    private Vector2? m_place;
    private double m_usedAt = double.NegativeInfinity;

    /// <summary>Notes that a unit is about to be used, or returns false if that wasn't meant.</summary>
    /// <param name="place">Where the screen was tapped; null for the interaction button.</param>
    public bool tryUse(BattleUnit hero, BattleUnit unit, Vector2? place)
    {
        if (!unit.isExit())
        {
            (m_place, m_usedAt) = (place, World.Now);
            return true;
        }
        return !isSamePlace(place) || World.Now >= m_usedAt + (hasLootNear(hero) ? SECONDS_BESIDE_LOOT : SECONDS);
    }

    private static bool hasLootNear(BattleUnit hero)
    {
        foreach (var unit in hero.getBattle().unitPool)
            if (unit.isItem() && unit.location.isInMap && HUDCommonUtils.isWithin(unit, hero, LOOT_DISTANCE_SQ)
                && BattlePickUIComponent.checkPick(hero, unit.asItem().item))
                return true;
        return false;
    }

    private bool isSamePlace(Vector2? place) =>
        place is not { } tapped || (m_place is { } last && Vector2.Distance(tapped, last) < SAME_PLACE);
}
