/*
 * Decides which units offer an interaction by name, and labels them. A single EventHUD is driven
 * through handle or handleFoward, which check the range and then let tryShowOver place, fill and
 * show it; EventHudPool does the same with one pooled HUD for each unit. A click comes in through
 * onClick and goes on to onClickFunc, the step that subclasses replace to do something other than
 * use the unit.
 */
using System.Diagnostics.CodeAnalysis;
using Engine;
using Engine.Graphics;

namespace game.ui.uidata.battle;

/// <summary>The name of an event, an altar, a corpse or another hero in reach; touching it uses the unit.</summary>
public class EventHUD(Node go, BattleUIdata battleUI) : NameHUD<EventHUD>(go, battleUI)
{
    /// <summary>
    /// Squared, so names of other heroes show up to a distance of 5.
    /// </summary>
    private const int NAME_DISTANCE_SQ = 25;

    private static readonly LangText s_unnamedCorpse = StringTable.getText("无名尸");

    /// <summary>Whether the unit is close enough to the hero, and can be used by it.</summary>
    public static bool isInRange(BattleUnit unit, BattleUnit hero)
    {
        var team = hero.asHero().team;
        if (unit.isHero())
        {
            var battle = hero.getBattle();
            var distanceSq = battle.floor.isGuildBattle()
                ? GlobalConfigReader.getInstance().guild_battle_name_distance
                : NAME_DISTANCE_SQ;
            // Only a hero whose team id is 0 qualifies, and only while the battle allows teams and
            // the local hero's team can invite.
            return battle.team.canCreate && unit.asHero().team.id == 0 && team.canInvite()
                && HUDCommonUtils.isWithin(unit, hero, distanceSq);
        }
        if (!unit.isOfType(UNIT_TYPE.HT_EVENT))
            return HUDCommonUtils.isWithin(unit, hero, HUDCommonUtils.ReachSq);

        var info = unit.asEvent();
        // Storehouses are never offered, and exits only until the team has picked one. Each event
        // brings its own squared radius.
        var isOffered = info.eventType != (ushort)RANDOM_EVENT_TYPE.RET_STOREHOUSE
            && (!unit.isExit() || team.pickedExitHandle == Handle.INVALID);
        return isOffered && HUDCommonUtils.isWithin(unit, hero, info.triggerRaidusSq);
    }

    public override EventHUD clone() => new(copyWidgets(), getBattleUI());

    /// <summary>Shows the HUD over the unit if that is in range and on screen. Returns whether it does.</summary>
    public virtual bool handle(BattleUnit unit, BattleUnit hero) => isInRange(unit, hero) && tryShowOver(unit);

    /// <summary>Like <see cref="handle"/>, for an altar that can only be used from the cells in front of it.</summary>
    public bool handleFoward(BattleUnit altar, BattleUnit hero) => standsInFront(hero, altar) && tryShowOver(altar);

    public virtual void setData(BattleUnit unit)
    {
        // The label is kept while the HUD stays on the same unit.
        if (unit.handle == m_handle)
            return;
        if (unit.isHero())
            showHeroName(unit);
        else if (unit.isOfType(UNIT_TYPE.HT_CORPSE))
            showName(unit, orUnnamed(unit.asCorpse().nickname), Color.White);
        else
            showName(unit, unit.displayName(), Color.White);
    }

    protected bool tryShowOver(BattleUnit unit)
    {
        // Off screen, this returns before anything changes, so a HUD still visible from earlier
        // has to be hidden by the caller.
        if (!HUDCommonUtils.getHUDPosition(getBattleUI(), unit, out var position))
            return false;
        setPosition(position);
        setData(unit);
        setActive(true);
        return true;
    }

    protected sealed override void onClick(BattleUnit hero)
    {
        if (m_itemUnit is { } unit)
            onClickFunc(hero, unit);
    }

    protected virtual void onClickFunc(BattleUnit hero, BattleUnit unit) => EventHUDUtils.use(hero, unit);

    private static string? orUnnamed(string? nickname) => string.IsNullOrEmpty(nickname) ? s_unnamedCorpse : nickname;

    /// <summary>
    /// The cells come from the altar's volume and facing. With a volume of 4 and facing +x, they
    /// are (2,0) and (2,1) from the origin cell; facing -x, they are (-1,0) and (-1,1). A facing
    /// off the axes yields no cells and thus false.
    /// </summary>
    private static bool standsInFront(BattleUnit hero, BattleUnit altar)
    {
        if (altar.location.getCell() is not { } origin || altar.getInfo() is not { } info)
            return false;

        var map = hero.getBattle().mapControl.getMap();
        foreach (var offset in HUDCommonUtils.updateOffsetArray(info.volume, altar.location.forward.ToVInt2_xz()))
        {
            var cell = map.getCell(origin.getX() + offset.x.AsInt(), origin.getY() + offset.y.AsInt());
            // A unit that occupies the cell decides alone; the list of units without collision
            // counts only when there is none. A cell outside the map gives null, which counts as
            // not holding the hero.
            var holdsHero = cell?.getCellUnit() is { } occupant
                ? occupant == hero
                : cell?.getNoCollideList()?.Contains(hero.handle);
            if (holdsHero == true)
                return true;
        }
        return false;
    }

    private void showHeroName(BattleUnit other)
    {
        // Only a dead hero gets the placeholder for an empty nickname.
        var nickname = other.isDead() ? orUnnamed(other.nickname()) : other.nickname();
        if (!other.getBattle().floor.isGuildBattle())
        {
            showName(other, nickname, Color.White);
            return;
        }

        string guild = other.asHero().guild.realName;
        // Guilds are compared by name, and without a local hero the colour stays white. Nickname
        // Li in guild Sun reads Li[Sun].
        var isSameGuild = LocalPlayer.hero is { } hero && guild == hero.asHero().guild.realName;
        var color = isSameGuild ? GlobalConfigReader.getInstance().guild_battle_same_guild_name_color : Color.White;
        showName(other, WidgetExtensions.formatted("{0}[{1}]", nickname, guild), color);
    }
}

/// <summary>For other heroes, who can be invited.</summary>
public sealed class EventHudPool(EventHUD template, int size) : HUDPool<EventHUD>(template, size)
{
    public override bool handle(BattleUnit unit, BattleUnit hero, [NotNullWhen(true)] out IHudNotice? hudNotice)
    {
        // The range is checked first because placeOver uses up a HUD of the pool, which a unit out
        // of range must not do.
        var hud = EventHUD.isInRange(unit, hero) ? placeOver(unit) : null;
        hud?.setData(unit);
        hudNotice = hud;
        return hudNotice != null;
    }
}
