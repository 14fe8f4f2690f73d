using brav.vrk.battle.logic.framesynchr.command;
using game.ui.samples;
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using Body = ProtoC.Action.BODY;

/// <summary>
/// Plays like a beginner, through the actions that a player sends: it walks to the nearest monster, attacks with whatever is
/// ready, drinks when it is hurt, collects what drops and wears what is better. It never steps out of the way.
/// </summary>
public sealed class HeroBot(Battle battle, BattleUnit hero)
{
    private const uint HEALTH_POTION = 2101;
    private const int SKILL_SLOTS = 4;
    private const float REACH = 1.7f;

    /// <summary>A pick is refused while a skill is still running, and for good when the bag is full.</summary>
    private const int PICK_ATTEMPTS = 15;

    private readonly Dictionary<Handle, int> m_pickAttempts = [];
    private readonly HashSet<int> m_rejectedRules = [];
    private int m_pointsSpent;
    private bool m_isWalking;

    public bool hasDrunk { get; private set; }

    public IEnumerable<BattleUnit> monsters => units.Where(unit =>
        unit.type == (byte)UNIT_TYPE.HT_WILDLING && !unit.isDead() && hero.camp.getCampRelation(unit) == CAMP_RELATION_TYPE.CRT_ENEMY);

    public IEnumerable<BattleUnit> units
    {
        get
        {
            foreach (BattleUnit unit in battle.unitPool)
            {
                if (unit.location is { isInMap: true })
                    yield return unit;
            }
        }
    }

    private BagControl bag => hero.body.hero.bag;

    public static SkillCastContext aim(BattleUnit hero, SkillSlot slot, BattleUnit target)
    {
        var context = new SkillCastContext();
        context.type = (SKILL_CAST_TYPE)slot.getInfo()!.getInfo().skillCastType switch
        {
            SKILL_CAST_TYPE.SCT_DIRECTION => context.body.setDirection((target.location.position - hero.location.position).normalized),
            SKILL_CAST_TYPE.SCT_POSITION => context.body.setPosition(target.location.position),
            SKILL_CAST_TYPE.SCT_TARGET => context.body.setTarget(target.handle),
            _ => context.body.setSelf(hero.handle),
        };
        return context;
    }

    /// <summary>Returns the nearest angle that the stick can send.</summary>
    public static short toDegree(VInt3 direction) =>
        (short)Enumerable.Range(0, 72).Select(step => step * 5).MaxBy(angle => VInt3.Dot(LocationControl.getDirFromAngle(angle), direction));

    /// <summary>Sends the next action. Returns false once nothing is left to fight or to collect.</summary>
    public bool play()
    {
        drinkIfHurt();
        spendPoints();
        bool isBusy = fightNearby() || collectLoot() || fight(monsters.MinBy(distanceTo));
        return sortEquipment() || isBusy;
    }

    /// <summary>Returns false if no monster is near.</summary>
    public bool fightNearby() => fight(monsters.Where(monster => distanceTo(monster) < 7).MinBy(distanceTo));

    /// <summary>Takes a step towards a unit. Returns true, and stands still, once it is within reach.</summary>
    public bool approach(BattleUnit unit, float reach = REACH)
    {
        bool hasArrived = distanceTo(unit) <= reach;
        if (!hasArrived)
            send(ActionType.AT_MOVE, new() { move = new() { degree = toDegree(Wayfinder.findWay(hero, unit)) } });
        else if (m_isWalking)
            send(ActionType.AT_STOP_MOVE, new() { stopMove = new() });
        m_isWalking = !hasArrived;
        return hasArrived;
    }

    private static void send(ActionType type, Body body) => FrameCommandUtils.sendAction(new ProtoC.Action { type = (byte)type, body = body });

    private float distanceTo(BattleUnit unit) => (unit.location.position - hero.location.position).magnitude.AsFloat();

    private void drinkIfHurt()
    {
        if (hero.attribute.hp * 2 > hero.attribute.getTotalHp()
            || bag.findItem(out int bagIndex, out int pos, HEALTH_POTION) != BagControl.UseItemErrorCode.IsReady)
            return;
        hasDrunk = true;
        send(ActionType.AT_USE_ITEM, new() { useItem = new() { bagIndex = bagIndex, pos = pos } });
    }

    private bool fight(BattleUnit? monster)
    {
        if (monster == null || !approach(monster, monster.getInfo()!.volume > 1 ? REACH + 0.9f : REACH + 0.4f))
            return monster != null;
        int slot = Enumerable.Range(1, SKILL_SLOTS).FirstOrDefault(isWorthCasting);
        send(ActionType.AT_USE_SKILL, new() { useSkill = new() { skillId = (byte)slot, context = aim(hero, hero.skill.getSlot(slot)!, monster) } });
        return true;
    }

    private bool isWorthCasting(int slot) =>
        hero.skill.canUseSkill(slot) == SkillControl.UseSkillErrorCode.OK && hero.skill.getSlot(slot)!.getInfo()!.getInfo().templateOnEnemy is { Length: > 0 };

    private bool isNewLoot(BattleUnit unit) =>
        unit.type == (byte)UNIT_TYPE.HT_ITEM && m_pickAttempts.GetValueOrDefault(unit.handle) < PICK_ATTEMPTS
        && !m_rejectedRules.Contains(unit.body.itemInfo.item.body.equip?.generateID ?? 0);

    private bool collectLoot()
    {
        BattleUnit? loot = units.Where(isNewLoot).MinBy(distanceTo);
        if (loot == null || !approach(loot))
            return loot != null;
        m_pickAttempts[loot.handle] = m_pickAttempts.GetValueOrDefault(loot.handle) + 1;
        if (loot.body.itemInfo.item.getInfo().autoPickUp == 0)
            send(ActionType.AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [loot.handle] } });
        return true;
    }

    private void spendPoints()
    {
        if (hero.body.hero.attributeIncrease.point == 0)
            return;
        LEVEL_UP_ATTRIBUTE attribute = m_pointsSpent++ % 5 < 3 ? LEVEL_UP_ATTRIBUTE.STRENGTH : LEVEL_UP_ATTRIBUTE.PHYSIQUE;
        send(ActionType.AT_ADD_ATTRIBUTE, new() { addAttribute = new() { type = (byte)attribute } });
    }

    /// <summary>Wears or discards one piece from the bag; returns false if there is none. Wearing fails during a cooldown.</summary>
    private bool sortEquipment()
    {
        if (bag.findFirstItemByType(ITEM_TYPE.IT_EQUIP) is not { } item)
            return false;
        EQUIP_SLOT_TYPE slot = hero.equip.getEquipSlotTypeList(item)![0];
        if (worth(item) > worth(hero.equip.getEquip(slot)) && suitsBuild(item.getGenerateInfo()) && item.body.equip.checkWearCondition(hero))
            send(ActionType.AT_WEAR_EQUIP, new() { wearEquip = new() { bagIndex = item.bagIndex, itemPos = item.pos, slot = (byte)slot } });
        else
            getRidOf(item);
        return true;
    }

    private void getRidOf(Item item)
    {
        m_rejectedRules.Add(item.body.equip.generateID);
        if (item.isBind)
            send(ActionType.AT_DISCARD_ITEM, new() { discardItem = new() { bagIndex = item.bagIndex, pos = item.pos } });
        else
            send(ActionType.AT_THROW_ITEM, new() { throwItem = new() { bagIndex = item.bagIndex, pos = item.pos, count = 1 } });
    }

    /// <summary>The bot trains strength and keeps its shield, so wands and two-handed weapons are of no use to it.</summary>
    private static bool suitsBuild(EquipGenerateRuleInfo rule) =>
        rule.damageList.Count == 0 || rule.slot1.Contains((int)EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON);

    private static int worth(Item? item) => item?.getGenerateInfo() is { } rule ? rule.level + rule.armor + rule.damageList.Sum() : 0;
}
