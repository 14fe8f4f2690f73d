using System.Numerics;
using Engine;

namespace game.ui.uidata.battle;

/// <summary>
/// Ignores a press of the interaction button, or a tap in the same place, on the exit behind something that the hero has
/// just picked up or opened. It was meant for the rest of the loot, which may lie out of reach and would stay behind.
/// </summary>
internal sealed class ExitGuard
{
    private const double SECONDS = 0.7;

    /// <summary>A player who presses several times presses at least this often.</summary>
    private const double SECONDS_BETWEEN_PRESSES = 0.3;

    /// <summary>Who still presses after this time wants the exit, and may not want the loot that lies near.</summary>
    private const double SECONDS_AT_MOST = 3;

    /// <summary>How long the used unit may take to disappear. If the bag is full, it never does.</summary>
    private const double SECONDS_TO_DISAPPEAR = 1;

    private const float SAME_PLACE = 60;
    private const int LOOT_DISTANCE_SQ = 36;

    private Vector2? m_place;
    private double m_usedAt = double.NegativeInfinity;
    private double m_end;
    private double m_latestEnd;

    /// <summary>Call in every frame in which something other than an exit would be used next.</summary>
    public void extend()
    {
        if (World.Now < m_usedAt + SECONDS_TO_DISAPPEAR)
            (m_end, m_latestEnd) = (World.Now + SECONDS, World.Now + SECONDS_AT_MOST);
    }

    /// <summary>Notes that a unit is about to be used, or returns false if that wasn't meant.</summary>
    /// <param name="place">Where the screen was tapped; null for the interaction button.</param>
    public bool tryUse(BattleUnit hero, BattleUnit unit, Vector2? place)
    {
        if (!unit.isExit())
        {
            (m_place, m_usedAt) = (place, World.Now);
            extend(); // The unit may be gone before the next call.
            return true;
        }
        if (World.Now >= m_end || !isSamePlace(place))
            return true;
        var pause = hasLootNear(hero) ? SECONDS : SECONDS_BETWEEN_PRESSES;
        m_end = Math.Clamp(World.Now + pause, m_end, m_latestEnd);
        return false;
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
