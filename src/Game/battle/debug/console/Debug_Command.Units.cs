/*
 * Registers the console words that spawn altars, corpses, shadows and portals, and those that try
 * out teams, path finding and the random generator. The constructor calls registerUnitWords once,
 * and parseCommand later hands the chosen handler a line with the typing player's hero. Units come
 * either from a config row through spawn or from a hand-made row through spawnBare. Both return a
 * unit that is neither opened nor on the map, so the caller must open it and let it enter.
 */
using System.Globalization;
using brav.vrk.battle.logic.map.pathfinder;
using brav.vrk.battle.logic.team;
using brav.vrk.friend;

namespace brav.vrk.battle.logic;

// Words that place test units, form teams and probe the battle's own services.
public sealed partial class Debug_Command
{
    [RowOf<UnitInfo>] private const uint SOUL_ALTAR_ID = 25;
    [RowOf<UnitInfo>] private const uint COMPASS_ALTAR_ID = 26;
    [RowOf<UnitInfo>] private const uint MERCHANT_ID = 32;
    [RowOf<UnitInfo>] private const uint CURSE_ALTAR_ID = 4113;
    [RowOf<ItemInfo>] private const int PRACTICE_SWORD_ID = 21;
    private const int FREE_CELL_DISTANCE = 40;

    /// <summary>
    /// Read anew at each use. onInvite spawns by this ID and withPortal searches by it, so both
    /// must keep using the same value.
    /// </summary>
    private static uint portalID => GlobalConfigReader.getInstance().friend_teleport;

    /// <summary>
    /// The first registration of a word wins, so a word that the hero or item group has already
    /// taken keeps its earlier handler. Words are matched with exact case. "alt" and "curse" do
    /// nothing in the lobby.
    /// </summary>
    private void registerUnitWords()
    {
        registerCommand("ai", onSwitchAI);
        registerOnFloor("alt", onAlt);
        registerOnFloor("curse", static line => placeOnFreeCell(line.hero, spawn(line.battle, CURSE_ALTAR_ID)));
        registerCommand("mech", static line => placeOnFreeCell(line.hero, spawn(line.battle, MERCHANT_ID)));
        registerCommand("soul", onSoulBind);
        registerCommand("shadow", onShadow);
        registerCommand("corpse", onCorpse);
        registerCommand("hero", onHero);
        registerCommand("invite", onInvite);
        registerCommand("fcf", static line => withPortal(line, FriendInviteUtils.setTeleportExpired));
        registerCommand("fpu", static line => withPortal(line, portal => FriendInviteUtils.finishTeleport(portal, line.hero)));
        registerCommand("team", onTeam);
        registerCommand("teamself", static line => line.battle.team.createTeam(line.hero, line.hero));
        registerCommand("findpath", onFindPath);
        registerCommand("roll", onRoll);
        registerCommand("testRandom", onTestRandom);
    }

    private static void onSwitchAI(DebugLine line) => setSwitch(line, ref line.battle.aiWorkingFlag);

    /// <summary>
    /// Without a parameter the flag keeps its value. Any first parameter other than exactly "on"
    /// clears it, so "ai ON" switches the AI off.
    /// </summary>
    private static void setSwitch(DebugLine line, ref bool flag)
    {
        if (line.count > 0)
            flag = line[1] == "on";
    }

    /// <summary>
    /// Returns null for an ID without a config row. placeOnFreeCell accepts that null, so callers
    /// can pass the result on unchecked.
    /// </summary>
    private static BattleUnit? spawn(Battle battle, uint unitID) =>
        UnitReader.getInstance().getItem(unitID) is { } info ? battle.unitPool.spawnObject(info) : null;

    /// <summary>Opens a unit and puts it beside the hero. Without a free cell it stays off the map.</summary>
    private static bool placeOnFreeCell(BattleUnit hero, BattleUnit? unit)
    {
        unit?.open();
        if (unit == null || hero.getBattle().mapControl.getMap().getCell(hero.location.position) is not { } start)
            return false;

        // The finder is borrowed from a pool and goes back when the method returns, so it must not
        // be kept.
        using var _ = Pooled.take(out AvailableCellFinder_AStar finder);
        finder.init(unit, start, FREE_CELL_DISTANCE);
        // The search starts from the cell under the hero, which is why the start cell is to be
        // skipped.
        finder.checkNoCollideUnit = finder.skipStartCell = true;
        if (finder.doFindPath() is not { } cell)
            return false;
        unit.location.bornPosition = cell.getCenterPos3();
        return unit.location.enterMap(cell.getCenterPos3(), minDistance: 0, autoPadding: false);
    }

    /// <summary>
    /// The row is looked up before the altar is spawned, so an unknown ID leaves no stray unit in
    /// the pool. The offers are set before the altar is opened and placed.
    /// </summary>
    private static void onAlt(DebugLine line)
    {
        if (!line.tryMatch(out uint id) || TaoismCompassSpawnReader.getInstance().getItem(id) is not { } offers
            || spawn(line.battle, COMPASS_ALTAR_ID) is not { } altar)
            return;
        offers.init(altar, tryCount: 0);
        placeOnFreeCell(line.hero, altar);
    }

    private static void onSoulBind(DebugLine line)
    {
        // The note is added only if the altar really entered the map. Each success appends another
        // one, so two give "soul bind;soul bind;".
        if (placeOnFreeCell(line.hero, spawn(line.battle, SOUL_ALTAR_ID)))
            line.hero.asHero().useDebugCommand += "soul bind;";
    }

    /// <summary>
    /// "create" changes the battle on every client, while "show" and "hide" set the flag only for
    /// the sender. The count is tested before trySwitchInfo reads the first parameter; all other
    /// lines print the usage.
    /// </summary>
    private static void onShadow(DebugLine line)
    {
        if (line.cmdParams is [_, "create"])
            createShadow(line.hero);
        else if (line.count != 1 || !trySwitchInfo(line, ref AbilityControl.showShadowInfo, "Shadow"))
            logLines("useage:", "shadow show", "shadow hide", "shadow create");
    }

    private static void createShadow(BattleUnit hero)
    {
        var shadow = spawnBare(hero, id: 1, UNIT_TYPE.HT_SHADOW);
        // The owner's handle is set before open, so it is already there while the unit opens.
        shadow.asShadow().control.owner = hero.handle;
        shadow.open();
        shadow.camp.join(CAMP_TYPE.CT_PLAYER, (uint)hero.getPlayerID(), notChangeMaterial: false);
        shadow.camp.setCreater(hero);
        shadow.location.enterMap(hero.location.position, minDistance: 0, autoPadding: false);
    }

    /// <summary>
    /// The corpse is placed even if the generator yields no item; it is then left without one.
    /// </summary>
    private static void onCorpse(DebugLine line)
    {
        var corpse = placeNeutral(line.hero, MapControl.CORPSE_ID, UNIT_TYPE.HT_CORPSE);
        if (generateItem(line.battle, generatorID: 1) is { } item)
            corpse.asCorpse().items.Add(item);
    }

    /// <summary>Tests the conversion of a hero to corpse text and back.</summary>
    private static void onHero(DebugLine line)
    {
        const EQUIP_SLOT_TYPE SLOT = (EQUIP_SLOT_TYPE)4;

        var unit = placeNeutral(line.hero, id: 1, UNIT_TYPE.HT_HERO);
        // If the sword can't be added or isn't equipment, the test goes on with the slot as it
        // was.
        if (getAddItem(unit, PRACTICE_SWORD_ID, count: 1) is { } item && item.isType(ITEM_TYPE.IT_EQUIP))
            unit.equip.equips[(int)SLOT] = item;
        unit.attribute.hp = 0;
        var text = CorpseControl.heroToCorpse(unit);
        // Emptying the slot and attaching a corpse without items means that a sword found there
        // afterwards came from the text.
        unit.equip.equips[(int)SLOT] = null;
        unit.body.corpse = new() { items = [] };
        CorpseControl.corpseToHero(unit, text);
        kill(unit);
    }

    /// <summary>
    /// Only the ID and the type are filled in; the other fields of the row keep their defaults.
    /// </summary>
    private static BattleUnit spawnBare(BattleUnit hero, uint id, UNIT_TYPE type) =>
        hero.getBattle().unitPool.spawnObject(new UnitInfo { id = id, heroType = (byte)type });

    private static BattleUnit placeNeutral(BattleUnit hero, uint id, UNIT_TYPE type)
    {
        var unit = spawnBare(hero, id, type);
        unit.open();
        unit.camp.join(CAMP_TYPE.CT_NEUTRAL, characterID: 0, notChangeMaterial: false);
        unit.location.enterMap(hero.location.position, minDistance: 0, autoPadding: false);
        return unit;
    }

    private static void onInvite(DebugLine line)
    {
        const int DISTANCE = 3;
        if (spawn(line.battle, portalID) is not { } portal)
            return;

        var (from, location) = (line.hero.location, portal.location);
        portal.open();
        // The portal goes three units ahead of the hero, with x and z kept from falling below
        // zero. From x = 1, facing -1 along x, 1 - 3 = -2 becomes 0.
        var position = from.position + from.forward * DISTANCE;
        (position.x, position.z) = (TSMath.Max(position.x, 0), TSMath.Max(position.z, 0));
        location.bornPosition = position;
        location.enterMap(position, minDistance: 0, autoPadding: true);
        location.forward = location.moveDirection = from.forward;
        portal.collider?.param.maxDistance = -1;

        // Only the player camp is joined with a player ID; other camps get 0.
        var camp = (CAMP_TYPE)line.hero.camp.type;
        portal.camp.join(camp, camp == CAMP_TYPE.CT_PLAYER ? (uint)line.hero.getPlayerID() : 0, notChangeMaterial: false);
        portal.camp.setCreater(line.hero);
    }

    private static void withPortal(DebugLine line, Action<BattleUnit> change)
    {
        if (line.battle.unitPool.findUnitByID(portalID) is { } portal)
            change(portal);
    }

    /// <summary>
    /// "team 1" joins the first two heroes found and does nothing with fewer than two. Any other
    /// single parameter disbands all teams, walking a copy of the list because disbanding may
    /// change the list itself.
    /// </summary>
    private static void onTeam(DebugLine line)
    {
        var control = line.battle.team;
        if (line.count != 1)
            return;
        if (line[1] != "1")
            control.teams.ToList().ForEach(team => control.disbandTeam(team.id));
        else if (line.battle.unitPool.findUnits(static unit => unit.isHero()) is [var inviter, var invitee, ..])
            control.createTeam(inviter, invitee);
    }

    private static void onFindPath(DebugLine line)
    {
        if (line.count != 2 || parseCell(line.battle, line[1]) is not { } start || parseCell(line.battle, line[2]) is not { } target)
            return;
        // The finder is given a unit, not a start cell, so the hero is moved to the start and
        // stays there.
        line.hero.location.setPosition(start.getCenterPos3());
        var finder = AStarFinderEx.getInstance();
        finder.setParameter(line.hero, target, minDistance: 0, maxDistance: 0);
        // Arguments are evaluated from left to right, so the search has run before its cells are
        // counted.
        debuger.log("find path:{0} cells:{1}", finder.doFindPath(), finder.pathReturn.Count);
    }

    /// <summary>
    /// Expects "column,row": "3,4" is column 3, row 4. "3", "3,4,5" and "a,4" give null.
    /// </summary>
    private static Cell? parseCell(Battle battle, string text) =>
        text.Split(',') is [var x, var y] && int.TryParse(x, CultureInfo.InvariantCulture, out var column)
        && int.TryParse(y, CultureInfo.InvariantCulture, out var row)
            ? battle.mapControl.getMap().getCell(column, row)
            : null;

    /// <summary>
    /// The subtraction is done in long because int could wrap: int.MinValue - int.MaxValue would
    /// become 1 and pass as a small range. A range that passes holds at most 100,001 values.
    /// </summary>
    private static bool isSmallRange(int min, int max) => (long)max - min is >= 0 and <= MAX_REPEATS && max < int.MaxValue;

    /// <summary>
    /// The numbers are thrown away; the effect is that the battle's generator advances by count
    /// draws. A count of zero or less draws nothing.
    /// </summary>
    private static void onRoll(DebugLine line)
    {
        if (!line.tryMatch(out int min, out int max, out int count) || !isSmallRange(min, max) || count > MAX_REPEATS)
            return;
        for (var i = 0; i < count; i++)
            line.battle.randomGenerator.getNextRandomNumber(min, max);
    }

    /// <summary>Draws from a weighted distribution and logs how often each value was drawn.</summary>
    private static void onTestRandom(DebugLine line)
    {
        const int FIRST_WEIGHT = 4;
        // Weights start at the fourth parameter. "testRandom 1 3 1000 5 3 2" has six parameters,
        // so 6 + 1 - 4 = 3 weights are read: 5, 3 and 2. An unreadable one becomes -1, which the
        // check below rejects.
        int[] weights = [.. Enumerable.Range(FIRST_WEIGHT, Math.Max(line.count + 1 - FIRST_WEIGHT, 0)).Select(index => line.getOr(index, -1))];
        if (!line.tryGet(1, out int min) || !line.tryGet(2, out int max) || !line.tryGet(3, out int count) || !isSmallRange(min, max)
            || count > MAX_REPEATS || weights.Any(static weight => weight < 0) || weights.Sum(static weight => (long)weight) is 0 or > MAX_REPEATS)
        {
            debuger.log("test min max hitcount p1 p2 p3 ...");
            return;
        }

        // One counter for each value from min to max, with min at index 0. For 1 to 3 that is
        // three counters.
        var (distribution, hits) = (new RandomDistribution(), new int[max - min + 1]);
        distribution.init(weights);
        for (var i = 0; i < count; i++)
            hits[distribution.random(line.battle.randomGenerator, min, max) - min]++;
        foreach (var (index, times) in hits.Index())
            debuger.log("number {0} : {1}", min + index, times);
    }
}
