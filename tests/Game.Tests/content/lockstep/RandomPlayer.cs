/*
 * Produces at most one random action per call of play for the hero of one player, drawn from the
 * supplied Random and the present state of the battle. play rolls a number and passes it to fight,
 * useSomething, handleItems or sendNonsense, which build their action with create; play then adds
 * the player's ID. The action is only returned, so carrying it out is up to the caller. How many
 * numbers are drawn depends on the battle, so a seed repeats its actions only if the battle
 * repeats too.
 */
using game.ui.samples;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.ActionType;
using Action = ProtoC.Action;

/// <summary>Plays a hero at random: fights, loots, uses what the floor offers, and sends nonsense in between.</summary>
public sealed class RandomPlayer(Battle battle, int playerID, Random random)
{
    private const int SKILL_SLOTS = 11;

    /// <summary>The pit of the camp, through which a hero falls to the first floor.</summary>
    private const uint PIT = 99;

    /// <summary>The local player jumps so late because his client leaves the battle at the end of the fall.</summary>
    private const int LOCAL_JUMP = LockstepRun.FRAMES - 30;

    /// <summary>Until then, no other player sends an action that may take his hero out of the battle.</summary>
    private const int FIRST_DEPARTURE = LockstepRun.FRAMES / 2;

    private static readonly ActionType[] DEPARTURES = [AT_ENTER_SUMMATION, AT_UNIT_LEAVE_BATTLE];

    /// <summary>
    /// Looked up anew at each access, so it turns null once the battle no longer finds a unit for
    /// the player.
    /// </summary>
    private BattleUnit? found => battle.playerControl.findPlayerBattleUnit((uint)playerID);

    /// <summary>
    /// Relies on the null check at the start of play, which every path to the helper methods passes
    /// first.
    /// </summary>
    private BattleUnit hero => found!;

    // Nonsense of the local player would open screens.
    private bool isLocal => playerID == LockstepRun.FIRST_PLAYER;

    /// <summary>
    /// Guards both ways out: the pit in useSomething and the DEPARTURES in sendNonsense.
    /// </summary>
    private bool mayDepart => !isLocal && battle.frame.currentFrame >= FIRST_DEPARTURE;

    /// <summary>Returns null for a frame without input.</summary>
    public Action? play()
    {
        if (found == null)
            return null; // He has left.
        // From LOCAL_JUMP on this replaces the random choice in each frame, as long as the battle
        // has a pit; without one the roll below goes on.
        if (isLocal && battle.frame.currentFrame >= LOCAL_JUMP && battle.units().Find(isPit) is { } pit)
            return jumpInto(pit);

        // Of 20 rolls, 0 and 1 revive a dead hero but fight for a living one, because a failed
        // guard falls through to the next arm. So a living hero fights on 7 rolls (0 to 6), uses
        // something on 2, handles items on 1, sends nonsense on 3 unless he is local, and idles on
        // the other 7.
        Action? action = random.Next(20) switch
        {
            < 2 when hero.isDead() => create(AT_DIAMOND_REVIVE, new() { diamondRevive = new() { unitHandle = hero.handle } }),
            < 7 => fight(),
            < 9 => useSomething(),
            < 10 => handleItems(),
            < 13 when !isLocal => sendNonsense(),
            _ => null,
        };
        action?.PlayerID = (uint)playerID;
        return action;
    }

    private static bool isPit(BattleUnit unit) => unit.isExit() && unit.id == PIT;

    private static Action create(ActionType type, Action.BODY body) => new() { type = (byte)type, body = body };

    private Action? fight()
    {
        // The nearest living enemy monster on the map, or null if there is none.
        BattleUnit? enemy = battle.units()
            .Where(unit => unit.getMonsterInfo() != null && unit.location.isInMap && !unit.isDead()
                && hero.camp.getCampRelation(unit) == CAMP_RELATION_TYPE.CRT_ENEMY)
            .MinBy(distanceTo);
        if (enemy == null || !hero.location.isInMap)
            return null;
        if (distanceTo(enemy) > 3)
            return create(AT_MOVE, new() { move = new() { degree = HeroBot.toDegree(Wayfinder.findWay(hero, enemy)) } });
        // The first factor is 0 or 1, so slot 0 comes up in 6 of 11 cases (1/2 + 1/2 · 1/11) and
        // each other slot in 1 of 22.
        int index = random.Next(2) * random.Next(SKILL_SLOTS);
        if (hero.skill.getSlot(index) is not { } slot || slot.getInfo() == null)
            return create(AT_STOP_MOVE, new() { stopMove = new() });
        SkillCastContext aim = HeroBot.aim(hero, slot, enemy);
        // While a cast is about to end, the next skill goes out as a cached one instead of a
        // direct use.
        return hero.skill.isCastAboutToEnd(SkillControl.CACHE_TIME)
            ? create(AT_CACHE_SKILL, new() { cacheSkill = new() { skillId = (short)index, context = aim } })
            : create(AT_USE_SKILL, new() { useSkill = new() { skillId = (short)index, context = aim } });
    }

    private Action? useSomething()
    {
        // Any unit may come up, however far away; neither distance nor reach is checked before the
        // action is built.
        BattleUnit unit = battle.pickUnit(random);
        Handle handle = unit.handle;
        // The order of the arms matters: an item on the map is picked up, any other item is
        // answered with a choice. An exit that isn't the pit gives no action, while an event that
        // is no exit falls through to trigger.
        return (UNIT_TYPE)unit.type switch
        {
            UNIT_TYPE.HT_ITEM when unit.location.isInMap => create(AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [handle] } }),
            UNIT_TYPE.HT_ITEM => create(AT_PICK_CHOOSE,
                new() { pickChoose = new() { unitHandle = hero.handle, itemUnitHandle = handle, isGiveUp = random.Next(3) == 0 } }),
            UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS =>
                create(AT_SELECT_GEMPLAN, new() { selectGemPlan = new() { altarUnitHandle = handle, index = random.Next(3) } }),
            UNIT_TYPE.HT_ALTAR_CURSE =>
                create(AT_SELECT_CURSE, new() { selectCurseOption = new() { altar = handle, index = (byte)random.Next(4) } }),
            UNIT_TYPE.HT_ZONGZI => create(AT_BOPI, new() { boPi = new() { zongzi = handle } }),
            UNIT_TYPE.HT_NPC => buyFrom(unit),
            UNIT_TYPE.HT_EVENT when unit.isExit() => isPit(unit) && mayDepart ? jumpInto(unit) : null,
            _ => trigger(unit),
        };
    }

    private Action? jumpInto(BattleUnit pit)
    {
        // A hero who already falls must not trigger the pit again, though play keeps asking in
        // every frame.
        bool isFalling = hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, UNIT_ACTION_TYPE.UAT_FALL_DOWN);
        return isFalling ? null : trigger(pit);
    }

    private static Action trigger(BattleUnit unit) =>
        create(AT_TRIGGER_EVENT, new() { triggerEvent = new() { eventUnitHandle = unit.handle } });

    private Action? sendNonsense()
    {
        ActionType kind = NonsenseAction.KINDS[random.Next(NonsenseAction.KINDS.Length)];
        // A departure that comes too early is dropped, not drawn again, so the frame stays without
        // input.
        return DEPARTURES.Contains(kind) && !mayDepart ? null : new NonsenseAction(battle, random).create(kind);
    }

    private Action? buyFrom(BattleUnit merchant)
    {
        if (battle.battleShopControl.findUnitShopObjects(merchant.id)?.Find(shop => shop.body.random != null) is not { } shop)
            return null;
        List<RandomShopCommodity> goods = shop.body.random.comodities;
        int goodsID = goods[random.Next(goods.Count)].randomShopItem.id;
        return create(AT_BUY_RANDOMGOODS,
            new() { buyRandomGoods = new() { merchant = merchant.handle, shopID = (int)shop.id, goodsID = goodsID, buyCount = 1 } });
    }

    private Action? handleItems()
    {
        // The random sort keys shuffle the skills and the pattern takes the first. If no equipment
        // has a skill, the method goes on to the bag as in the other two of three cases.
        if (random.Next(3) == 0 && hero.equip.getEquipSkills().Values.SelectMany(skills => skills).OrderBy(_ => random.Next()).ToArray() is [var skill, ..])
        {
            var equip = new Action.BODY.EquipSkill { slotIndex = (byte)random.Next(1, 5), skillID = skill.id, equipSlotIndex = skill.equipSlotIndex };
            return create(AT_EQUIP_SKILL, new() { equipSkill = equip });
        }

        // Tries one position from 0 to 15; an empty one means no action.
        if (hero.asHero().bag.findItem(0, random.Next(16)) is not { } item)
            return null;
        if (!item.isType(ITEM_TYPE.IT_EQUIP))
            return create(AT_USE_ITEM, new() { useItem = new() { pos = item.pos } });
        return create(AT_WEAR_EQUIP, new() { wearEquip = new() { itemPos = item.pos, slot = (byte)hero.equip.getEquipSlotTypeList(item)![0] } });
    }

    private float distanceTo(BattleUnit unit) => (unit.location.position - hero.location.position).magnitude.AsFloat();
}
