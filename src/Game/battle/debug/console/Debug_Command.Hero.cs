using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.skill.etc;
using static ProtoC.TUTORIAL_FLAG;

namespace brav.vrk.battle.logic;

// Words that change the sender's hero.
public sealed partial class Debug_Command
{
    private const int DEFAULT_GAS = 100;
    private const int ENDLESS = -1;
    private const int COMPASS_LAYERS = 3;
    private const int GEMS_PER_LAYER = 4;

    private static readonly TUTORIAL_FLAG[] m_noviceFlags =
    [
        TF_STICK_GUIDE, TF_PICK_WEAPON_1, TF_PICK_WEAPON_2, TF_EQUIP_WEAPON, TF_EXCHANGE_WEAPON, TF_EQUIP_SHOES,
        TF_EXCHANGE_SKILL, TF_USE_SKILLSLOT, TF_BIND_EQUIPMENT, TF_NOVICE,
    ];

    private void registerHeroWords()
    {
        registerOnFloor("lvup", onLevelUp, "主城不能lvup");
        registerCommand("addexp", onAddExp);
        registerCommand("ability", onAbility);
        registerCommand("cs", onChangeSkill);
        registerCommand("clear", onClear);
        registerCommand("ghost", onGhost);
        registerCommand("addmg", static line => changeGas(line, line.hero.asHero().magicGas.addGas));
        registerCommand("reducemg", static line => changeGas(line, line.hero.asHero().magicGas.reduceGas));
        registerCommand("rmoney", onRMoney);
        registerCommand("fp", onSetFaPan);
        registerCommand("addbuff", onAddBuff);
        registerCommand("removebuff", onRemoveBuff);
        registerCommand("buff", onBuff);
        registerCommand("revive", static line => Cmd_Frame.revive(line.battle, line.hero));
        registerCommand("killself", static line => kill(line.hero));
        registerCommand("bullettime", static line => line.hero.skill.useSelfCombine("skill/common/bullettime/bullettime", level: 1));
        registerCommand("finishTutorial", onFinishTutorial);
        registerCommand("ft", onFinishTutorial);
        registerCommand("passnovice", onPassNovice);
        registerRetired("autosearchtarget", "cm", "passRaid");
    }

    private static void onLevelUp(DebugLine line)
    {
        var levels = 1;
        if (line.count > 0 && !line.tryGet(1, out levels))
            return;
        if (levels >= 1)
        {
            line.hero.attribute.levelUp((ushort)levels);
            return;
        }
        line.hero.asHero().attributeIncrease.clearIncrease();
        line.hero.attribute.setLevel(1);
    }

    private static void onAddExp(DebugLine line)
    {
        if (line.tryGet(1, out uint exp))
            line.hero.attribute.addExp(exp);
    }

    private static void onAbility(DebugLine line)
    {
        if (trySwitchInfo(line, ref AbilityControl.showAbilityInfo, "ability"))
            return;
        if (line[1] == "clear")
            line.hero.ability.clearAbility();
        else if (!line.tryGet(2, out uint id))
            logLines("useage:", "ability show", "ability hide", line.count == 0 ? "ability add [abilityID]" : "ability add [buffID]");
        else if (AbilityReader.getInstance().getItem(id) == null)
            debuger.log("Can't find ability:" + line[2]);
        else if (line[1] == "add")
            line.hero.ability.addAbilityByGm(id);
        else
            logLines("useage:", "ability show", "ability hide", "ability add [buffID]", "ability remove [buffID]");
    }

    private static void onChangeSkill(DebugLine line)
    {
        if (line.tryMatch(out byte slot, out int skillID))
            line.hero.skill.setSlot(slot, (ushort)skillID, level: 1, SkillSlot.INVALID_INDEX, canReduplicate: false);
    }

    private static void onClear(DebugLine line)
    {
        if (line.count == 0)
            line.hero.asHero().attributeIncrease.clearIncrease();
        else if (line[1] == "log" && line.isOwn)
            request(new ClearLogCommand(block: false, includeToday: false));
    }

    private static void onGhost(DebugLine line)
    {
        if (line.cmdParams is [_, "on" or "off"])
            line.hero.location.setBlockCell(line[1] == "off");
    }

    private static void changeGas(DebugLine line, Action<int> change)
    {
        var amount = DEFAULT_GAS;
        if (line.count == 0 || line.tryGet(1, out amount))
            change(amount);
    }

    private static void onRMoney(DebugLine line)
    {
        var detail = line.hero.asHero().charDetailData;
        detail.gcash = (int)Math.Clamp(detail.gcash + (long)line.getOr(1, 0), 0, int.MaxValue);
    }

    private static void onSetFaPan(DebugLine line)
    {
        var compass = line.hero.asHero().taoismCompass;
        if (line.tryMatch(out int layer, out int pos, out int gem) && isValidGem(layer, pos, gem))
            compass.setupGem(layer, pos, (GEM_TYPE)gem);
        else if (line.count == 1)
            changeCompass(compass, line[1], line.battle.randomGenerator);
        else
            return;
        line.hero.attribute.setDuty();
    }

    private static bool isValidGem(int layer, int pos, int gem) =>
        layer is >= 1 and <= COMPASS_LAYERS && pos is >= 0 and < GEMS_PER_LAYER && gem is >= 0 and < (int)GEM_TYPE.GT_COUNT;

    private static void changeCompass(TaoismCompassControl compass, string how, RandomGenerator random)
    {
        switch (how)
        {
            case "right":
                compass.turnRight();
                break;
            case "left":
                compass.turnLeft();
                break;
            case "revert":
                compass.revert();
                break;
            case "full":
                for (var i = 0; i < COMPASS_LAYERS * GEMS_PER_LAYER; i++)
                {
                    var gem = (GEM_TYPE)random.getNextRandomNumber((int)GEM_TYPE.GT_YELLOW, (int)GEM_TYPE.GT_DARK);
                    compass.setupGem(1 + i / GEMS_PER_LAYER, i % GEMS_PER_LAYER, gem);
                }
                break;
        }
    }

    private static void onAddBuff(DebugLine line)
    {
        var lifeTime = ENDLESS;
        if ((!line.tryMatch(out uint id) && !line.tryMatch(out id, out lifeTime)) || BuffReader.getInstance().getItem(id) is not { } buff)
            return;

        using var _ = Pooled.take(out SkillUseContext context);
        context.setSelf(line.hero, line.hero);
        var skill = SkillReader.getInstance().getSkillInfoByBuff(buff);
        line.hero.buff.tryAdd((int)id, level: 1, lifeTime, context, skill, buffLayerCount: 1, skillOriginID: 0, resetTime: true);
    }

    private static void onRemoveBuff(DebugLine line)
    {
        if (line.count <= 2 && line.tryGet(1, out uint id) && BuffReader.getInstance().getItem(id) != null)
            line.hero.buff.removeBuff(id);
    }

    private static void onBuff(DebugLine line)
    {
        if (line[1] == "add" && line.count > 1)
            onAddBuff(line.rest);
        else if (line[1] == "remove" && line.count > 1)
            onRemoveBuff(line.rest);
        else if (!trySwitchInfo(line, ref BuffControl.showDebugInfo, "buff"))
            logLines("useage:", "buff show", "buff hide", "buff add [buffID]", "buff remove [buffID]");
    }

    private static void kill(BattleUnit unit)
    {
        unit.attribute.hp = 0;
        using var _ = Pooled.take(out ActionUseContext dead);
        dead.setDead(ENDLESS, Handle.INVALID);
        unit.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, dead, byTemplate: false, originator: null);
    }

    private static void onFinishTutorial(DebugLine line)
    {
        if (line.tryGet(1, out byte flag) && Enum.IsDefined((TUTORIAL_FLAG)flag))
            line.hero.asHero().tutorialControl.setFlag((TUTORIAL_FLAG)flag);
    }

    private static void onPassNovice(DebugLine line)
    {
        foreach (var flag in m_noviceFlags)
            line.hero.asHero().tutorialControl.setFlag(flag);
        if (line.isOwn)
            Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
    }
}
