/*
 * Deals the HUDs out to the units for one frame. beginPass empties the pools, the groups and the
 * boss list, visit then sends one unit at a time to the pool or single HUD for its type, and
 * hideUnusedHuds switches off what was left over, so they have to run in that order. When a HUD
 * accepts a unit, the unit's handle and that HUD go into the group of a HandleLevel. The button
 * works on the highest group that is not empty, so being added to a group is what makes a unit a
 * candidate.
 */
using game.ui.common;
using static ProtoC.UNIT_TYPE;

namespace game.ui.uidata.battle;

// Which unit gets which HUD, and on which level it competes for the button.
public sealed partial class BattlePickUIComponent
{
    private const int HUD_POOL_SIZE = 12;
    private const int ITEM_HUD_POOL_SIZE = 8;
    private const int ZONGZI_HUD_POOL_SIZE = 8;
    private const int EVENT_HUD_POOL_SIZE = 8;

    /// <summary>Indexed by level.</summary>
    private readonly HandleGroup[] m_handleGroup =
        [.. Enumerable.Range(0, (int)HandleLevel.Count).Select(level => new HandleGroup((HandleLevel)level))];

    private readonly List<BattleUnit> m_topHpUnitList = [];
    private readonly NamePlaces m_names = new();
    private readonly CreatureHUDPool m_creatureHudPool;
    private readonly ItemHUDPool m_itemHudPool;
    private readonly ZongZiHudPool m_zongZiHudPool;
    private readonly EventHudPool m_eventHudPool;
    private readonly EventHUD m_eventHUD;
    private readonly FriendHUD m_friendHUD;
    private readonly MechanismHUD m_mechanismHUD;

    /// <summary>
    /// Living units pass whatever their type, dead ones only if their type is listed. A dead
    /// HT_ITEM, for example, is not visited.
    /// </summary>
    private static bool isHudType(BattleUnit unit) =>
        !unit.isDead() || (UNIT_TYPE)unit.type is (HT_HERO or HT_WILDLING or HT_CORPSE or HT_NPC or HT_PET or HT_ZONGZI);

    /// <summary>Whether the hero, or its team, wants an item of this quality.</summary>
    public static bool checkPick(BattleUnit hero, Item item)
    {
        // The team's answer decides if there is one. Otherwise anything but equipment passes, and
        // equipment passes unless its quality is ignored.
        var team = hero.asHero().team;
        return team.getTeam()?.checkPick(item) ?? (item.type != (byte)ITEM_TYPE.IT_EQUIP || !team.isIgnoreItemQuality(item));
    }

    private void beginPass()
    {
        m_creatureHudPool.reset();
        m_itemHudPool.reset();
        m_eventHudPool.reset();
        m_zongZiHudPool.reset();
        m_names.clear();
        // Also turns off the notice on the last pass's HUDs, which could otherwise stay marked
        // after moving to another unit.
        foreach (var group in m_handleGroup)
            group.reset();
        m_topHpUnitList.Clear();
    }

    private void hideUnusedHuds()
    {
        // SaveFriend is filled only with m_friendHUD, and the mechanism level only with
        // m_mechanismHUD, so an empty group proves that the HUD was not dealt.
        if (groupOf(HandleLevel.SaveFriend).isEmpty)
            m_friendHUD.setActive(false);
        if (groupOf(HandleLevel.EventTwoSideMechanism).isEmpty)
            m_mechanismHUD.setActive(false);
        if (!isEventHudDealt())
            m_eventHUD.setActive(false);
        m_itemHudPool.hideInactive();
        m_eventHudPool.hideInactive();
        m_zongZiHudPool.hideInactive();
        m_creatureHudPool.hideInactive();
    }

    private bool isEventHudDealt()
    {
        // The event HUD may sit on several levels, and EventHero holds pooled HUDs instead, so
        // this searches for the HUD itself rather than for a filled group.
        foreach (var group in m_handleGroup)
            if (group.contains(m_eventHUD))
                return true;
        return false;
    }

    private void visit(BattleUnit unit, BattleUnit hero)
    {
        switch ((UNIT_TYPE)unit.type)
        {
            case HT_HERO:
                visitHero(unit, hero);
                break;
            case HT_WILDLING:
                visitMonster(unit, hero);
                break;
            case HT_NPC or HT_PET or HT_ENERGY_FOUNTAIN:
                offer(m_creatureHudPool, unit, hero, HandleLevel.ActiveNpc);
                break;
            case HT_ZONGZI:
                offer(m_zongZiHudPool, unit, hero, HandleLevel.BoPi);
                break;
            case HT_ITEM:
                // The pool handles the item before checkPick is asked, so an unwanted item still
                // goes through the pool but stays out of the button's group.
                if (m_itemHudPool.handle(unit, hero, out var tag) && checkPick(hero, unit.asItem().item))
                    groupOf(HandleLevel.PickItem).add(unit.handle, tag);
                break;
            case HT_TWO_SIDE_MECHANISM:
                if (!hasGreaterEventPriority(HandleLevel.EventTwoSideMechanism) && m_mechanismHUD.handle(unit, hero))
                    groupOf(HandleLevel.EventTwoSideMechanism).add(unit.handle, m_mechanismHUD);
                break;
            default:
                if (tryDealEventHud(unit, hero) is { } level)
                    groupOf(level).add(unit.handle, m_eventHUD);
                break;
        }
    }

    private void visitHero(BattleUnit unit, BattleUnit hero)
    {
        var isOther = unit != hero && unit.location.getCell() != null;
        // A dead teammate ends here even if the friend HUD refuses it, so it never takes a
        // creature HUD as well.
        if (isOther && unit.isDead() && hero.asHero().team.isTeamMate(unit))
        {
            if (m_friendHUD.handle(unit, hero))
                groupOf(HandleLevel.SaveFriend).add(unit.handle, m_friendHUD);
            return;
        }

        var hasInvitationHud = false;
        if (isOther && !unit.isDead())
            hasInvitationHud = offer(m_eventHudPool, unit, hero, HandleLevel.EventHero);
        // The invitation HUD replaces the creature HUD. The creature HUD's notice is dropped, so a
        // hero handled here is no candidate for the button.
        if (!hasInvitationHud)
            m_creatureHudPool.handle(unit, hero, out _);
    }

    private void visitMonster(BattleUnit unit, BattleUnit hero)
    {
        var isBoss = BattleUIUtils.useTopStatusBar(unit);
        if (isBoss && unit.camp.type != (byte)CAMP_TYPE.CT_PLAYER)
            m_topHpUnitList.Add(unit);
        // A boss keeps its place in the pool after death; other monsters lose theirs.
        if (isBoss || !unit.isDead())
            m_creatureHudPool.handle(unit, hero, out _);
    }

    /// <summary>Gives the single event HUD to a unit, unless one of its level or above has it. Returns the unit's level.</summary>
    private HandleLevel? tryDealEventHud(BattleUnit unit, BattleUnit hero)
    {
        var level = (UNIT_TYPE)unit.type switch
        {
            HT_EVENT => HandleLevel.EventExit,
            HT_ALTAR_TAOISMCOMPASS when unit.access?.canUse(hero.handle) == true => HandleLevel.EventTaoismcompass,
            HT_ALTAR_SOUL when unit.access?.canUse(hero.handle) == true => HandleLevel.EventSoul,
            HT_ALTAR_CURSE => HandleLevel.EventCurse,
            HT_CORPSE when unit.location.getCell() != null => HandleLevel.EventCorpse,
            _ => HandleLevel.Less,
        };
        // Units without an event level stop here, such as an altar that the hero can't use. If a
        // higher event comes later in the pass, the HUD is added on that level too; the lower
        // entry stays, but the button reads only the highest group.
        if (level == HandleLevel.Less || hasGreaterEventPriority(level))
            return null;

        var isInReach = level == HandleLevel.EventTaoismcompass
            ? m_eventHUD.handleFoward(unit, hero)
            : m_eventHUD.handle(unit, hero);
        if (!isInReach)
            return null;
        return level == HandleLevel.EventExit && !unit.isExit() ? HandleLevel.EventNormal : level;
    }

    private bool offer<T>(HUDPool<T> pool, BattleUnit unit, BattleUnit hero, HandleLevel level) where T : HUD<T>
    {
        if (!pool.handle(unit, hero, out var notice))
            return false;
        groupOf(level).add(unit.handle, notice);
        return true;
    }

    private HandleGroup groupOf(HandleLevel level) => m_handleGroup[(int)level];

    /// <summary>Whether an event of this level or a higher one is in reach.</summary>
    private bool hasGreaterEventPriority(HandleLevel level)
    {
        // Scans upwards and stops at EventNormal, so items, NPCs and dead friends don't count. For
        // a mechanism (2) it checks levels 2 to 9, which include BoPi (3) and EventHero (6).
        for (; level <= HandleLevel.EventNormal; level++)
            if (!groupOf(level).isEmpty)
                return true;
        return false;
    }

    /// <summary>
    /// The array is in level order, so the last filled group is the highest. Null means that
    /// nothing is in reach.
    /// </summary>
    private HandleGroup? getPriorityHandleGroup() => Array.FindLast(m_handleGroup, static group => !group.isEmpty);
}
